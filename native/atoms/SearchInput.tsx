import { Icon } from '@velto-native/icons';
import { useTranslate } from '@velto-native/intl';
import { useIsTextLarge, useNativeStyles, useTextScale } from '@velto-native/theme';
import {
  type ComponentType,
  type Ref,
  type RefObject,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { FadeIn, FadeInRight, FadeOut, FadeOutRight } from 'react-native-reanimated';
import { AnimatedView } from './animated';
import { Box, HStack } from './Box';
import { IconButton } from './Button';
import { FieldFrame, withoutOutline } from './Input';
import { PressableOpacity } from './PressableOpacity';
import { useSheetTextInput } from './sheetTextInput';
import { TextButton } from './TextButton';

export function useSearchInputCallbacks(
  inputRef: RefObject<TextInput | null>,
  onChange: (text: string) => void,
) {
  const [isFocused, setIsFocused] = useState(false);
  const [isClearButtonVisible, setIsClearButtonVisible] = useState(false);
  const handleOnChangeText = (text: string) => {
    setIsClearButtonVisible(text.length > 0);
    onChange(text);
  };
  const handleClear = () => {
    setIsClearButtonVisible(false);
    inputRef.current?.clear();
    onChange('');
  };
  const handleInputFocus = () => inputRef.current?.focus();
  return {
    isFocused,
    setIsFocused,
    isClearButtonVisible,
    handleOnChangeText,
    handleClear,
    handleInputFocus,
  };
}

export const SearchInputMagnifyingGlass = () => (
  <Icon name="magnifyingGlass" size="large" color="contentSecondary" />
);

type SearchInputClearButtonProps = { isVisible: boolean; onPress: () => void };

export function SearchInputClearButton({ isVisible, onPress }: SearchInputClearButtonProps) {
  const { translate } = useTranslate();
  if (!isVisible) return null;
  return (
    <AnimatedView entering={FadeIn} exiting={FadeOut}>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={translate('search.clear')}
        hitSlop={10}
        onPress={onPress}
      >
        <Icon name="xCircle" size="large" color="contentSecondary" />
      </PressableOpacity>
    </AnimatedView>
  );
}

export type SearchInputProps = Omit<TextInputProps, 'onChange' | 'onChangeText' | 'testID'> & {
  onChange: (text: string) => void;
  size?: 'medium' | 'large';
  testId?: string;
  isBottomSheetInput?: boolean;
  ref?: Ref<TextInput>;
};

export function SearchInput({
  onChange,
  value,
  placeholder,
  size = 'medium',
  testId,
  isBottomSheetInput,
  onFocus,
  onBlur,
  ref,
  ...props
}: SearchInputProps) {
  const { colors, typography } = useNativeStyles().utils;
  const inputRef = useRef<TextInput>(null);
  useImperativeHandle(ref, () => inputRef.current as TextInput);
  const search = useSearchInputCallbacks(inputRef, onChange);
  const scale = useTextScale();
  const isTextLarge = useIsTextLarge();
  const Field = useSheetTextInput(isBottomSheetInput);
  return (
    <FieldFrame
      isFocused={search.isFocused}
      leftIcon={!isTextLarge && <SearchInputMagnifyingGlass />}
      rightIcon={
        <SearchInputClearButton
          isVisible={value === undefined ? search.isClearButtonVisible : value.length > 0}
          onPress={search.handleClear}
        />
      }
    >
      <Field
        ref={inputRef}
        role="searchbox"
        inputMode="search"
        autoCorrect={false}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.contentTertiary}
        selectionColor={colors.contentBrand}
        {...props}
        value={value}
        testID={testId}
        onChangeText={search.handleOnChangeText}
        onFocus={(event) => {
          search.setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          search.setIsFocused(false);
          onBlur?.(event);
        }}
        style={{
          ...typography['body-md'],
          fontSize: typography['body-md'].fontSize * scale,
          lineHeight: undefined,
          flex: 1,
          minWidth: 0,
          paddingHorizontal: 0,
          paddingVertical: size === 'large' ? 12 : 8,
          color: colors.contentPrimary,
          ...withoutOutline,
        }}
      />
    </FieldFrame>
  );
}

export const BottomSheetSearchInput = (props: SearchInputProps) => (
  <SearchInput {...props} isBottomSheetInput />
);

type CancelSearchButtonProps = { onPress: () => void; testID?: string };

/** A word beside the field leaves no room for what is typed once text is large. */
export function CancelSearchButton(props: CancelSearchButtonProps) {
  const { translate } = useTranslate();
  const label = translate('generic.buttons.cancel');
  if (!useIsTextLarge()) return <TextButton {...props}>{label}</TextButton>;
  return (
    <IconButton
      {...props}
      iconName="x"
      intent="neutral"
      priority="secondary"
      size="medium"
      accessibilityLabel={label}
    />
  );
}

type SearchInputWithCancelProps = Omit<SearchInputProps, 'ref'> & {
  SearchComponent?: ComponentType<SearchInputProps>;
  searchRef?: RefObject<TextInput | null>;
};

/** While somebody searches, a way out stands beside the field. */
export function SearchInputWithCancel({
  SearchComponent = SearchInput,
  searchRef,
  onFocus,
  onBlur,
  onChange,
  ...props
}: SearchInputWithCancelProps) {
  const ownRef = useRef<TextInput>(null);
  const inputRef = searchRef ?? ownRef;
  const [isSearching, setIsSearching] = useState(false);
  const cancel = () => {
    inputRef.current?.clear();
    inputRef.current?.blur();
    setIsSearching(false);
    onChange('');
  };
  return (
    <HStack spacing="sp12" alignItems="center">
      <Box flex={1}>
        <SearchComponent
          {...props}
          ref={inputRef}
          onChange={onChange}
          onFocus={(event) => {
            setIsSearching(true);
            onFocus?.(event);
          }}
          onBlur={onBlur}
        />
      </Box>
      {isSearching && (
        <AnimatedView entering={FadeInRight.duration(200)} exiting={FadeOutRight.duration(150)}>
          <CancelSearchButton onPress={cancel} />
        </AnimatedView>
      )}
    </HStack>
  );
}
