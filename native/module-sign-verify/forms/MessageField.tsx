import { TextInputField, type TextInputFieldProps } from '@velto-native/forms';

/** For texts of several lines. */
export const MessageField = (props: TextInputFieldProps) => (
  <TextInputField
    autoCapitalize="none"
    autoCorrect={false}
    autoComplete="off"
    numberOfLines={3}
    {...props}
    multiline
  />
);
