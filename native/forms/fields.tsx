import {
  AnimatedView,
  Button,
  type ButtonProps,
  Input,
  type InputProps,
  InputWrapper,
  PressableOpacity,
  Select,
  type SelectProps,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { useTranslate } from '@velto-native/intl';
import { useState } from 'react';
import { SlideInDown, SlideOutDown } from 'react-native-reanimated';
import { CopyButton } from './clipboard';
import { useField } from './form';

export type TextInputFieldProps = Omit<InputProps, 'value' | 'hasError'> & {
  name: string;
  hint?: string;
  /** Where the field shows its value in another notation than it is kept in. */
  writeValue?: (value: string) => string;
};

export function TextInputField({
  name,
  hint,
  writeValue = (value) => value,
  label,
  onChangeText,
  onBlur,
  ...props
}: TextInputFieldProps) {
  const { value, onChange, onBlur: markVisited, hasError, errorMessage } = useField({ name });
  return (
    <InputWrapper error={errorMessage} hint={hint}>
      <Input
        {...props}
        label={label}
        value={writeValue(value ?? '')}
        hasError={hasError}
        onChangeText={onChangeText ?? onChange}
        onBlur={(event) => {
          markVisited();
          onBlur?.(event);
        }}
      />
    </InputWrapper>
  );
}

/** For secrets: hidden until the eye is pressed, and kept away from autofill. */
export function SecureTextInputField(props: TextInputFieldProps) {
  const [isTextHidden, setIsTextHidden] = useState(true);
  const { translate } = useTranslate();
  return (
    <TextInputField
      {...props}
      rightIcon={
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={translate(isTextHidden ? 'forms.showText' : 'forms.hideText')}
          hitSlop={10}
          onPress={() => setIsTextHidden(!isTextHidden)}
        >
          <Icon name={isTextHidden ? 'eye' : 'eyeSlash'} size="large" color="contentSecondary" />
        </PressableOpacity>
      }
      secureTextEntry={isTextHidden}
      importantForAutofill="noExcludeDescendants"
      autoComplete="off"
      textContentType="oneTimeCode"
      style={{ marginRight: 0 }}
    />
  );
}

type LabelType = 'outsideLabel' | 'innerLabel' | 'noLabel';

export type SelectFieldProps<Value extends string | number> = Omit<
  SelectProps<Value>,
  'value' | 'labelType' | 'hasError' | 'rightIcon'
> & { name: string; labelType?: LabelType; showCopyButton?: boolean };

/** Writing the choice into the field is up to `onSelectItem`. */
export function SelectField<Value extends string | number>({
  name,
  title,
  labelType = 'noLabel',
  showCopyButton = false,
  ...props
}: SelectFieldProps<Value>) {
  const { value, hasError, errorMessage } = useField({ name });
  return (
    <InputWrapper error={errorMessage} label={labelType === 'outsideLabel' ? title : undefined}>
      <Select
        {...props}
        title={title}
        value={value}
        labelType={labelType === 'innerLabel' ? 'innerLabel' : 'noLabel'}
        hasError={hasError}
        rightIcon={showCopyButton ? <CopyButton value={String(value ?? '')} /> : undefined}
      />
    </InputWrapper>
  );
}

type FormSubmitButtonProps = ButtonProps & { isVisible: boolean };

/** Comes up when there is something to submit; its `onPress` is the submitting. */
export const FormSubmitButton = ({ isVisible, ...props }: FormSubmitButtonProps) =>
  isVisible && (
    <AnimatedView entering={SlideInDown.duration(250)} exiting={SlideOutDown.duration(200)}>
      <Button {...props} />
    </AnimatedView>
  );
