import { prepareNativeStyle, useNativeStyles, useTextScale } from '@velto-native/theme';
import { type ReactNode, type Ref, useState } from 'react';
import {
  type LayoutChangeEvent,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
} from 'react-native';
import { useSheetTextInput } from './sheetTextInput';
import { FIGURE_WIDTH, Text } from './Text';

const fieldStyle = prepareNativeStyle<{ isFocused: boolean; hasError: boolean }>(
  ({ colors, borders, spacings }, { isFocused, hasError }) => {
    // The line grows inwards, so that nothing moves when a field is touched.
    const width = isFocused || hasError ? borders.widths.large : borders.widths.small;
    return {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacings.sp8,
      minHeight: 52,
      paddingHorizontal: spacings.sp16 - width,
      paddingVertical: spacings.sp4 - width,
      borderRadius: borders.radii.r12,
      borderWidth: width,
      borderColor: colors.elementBorderField,
      backgroundColor: colors.elementFillField,
      extend: [
        { condition: isFocused, style: { borderColor: colors.elementBorderFieldFocused } },
        { condition: hasError, style: { borderColor: colors.elementBorderFieldError } },
      ],
    };
  },
);

/** The frame shows the focus; a browser would draw a second one inside of it. */
export const withoutOutline = { outlineStyle: 'none' } as unknown as Pick<
  TextStyle,
  'outlineStyle'
>;

const sizeToVariant = { medium: 'body-md', large: 'headline-sm' } as const;
type InputSize = keyof typeof sizeToVariant;

/** Below that nobody reads them. */
const SMALLEST_LARGE_SIZE = 0.7;

/** How much the figures of a large field may grow, or have to shrink, to be seen at once. */
function useMostGrowth(size: InputSize, value: string | undefined) {
  const { typography } = useNativeStyles().utils;
  const [width, setWidth] = useState(0);
  const onLayout = (event: LayoutChangeEvent) => setWidth(event.nativeEvent.layout.width);
  if (size !== 'large') return { most: undefined, onLayout: undefined };
  const needed = (value?.length ?? 0) * FIGURE_WIDTH * typography[sizeToVariant.large].fontSize;
  const most = width && needed ? Math.max(SMALLEST_LARGE_SIZE, width / needed) : undefined;
  return { most, onLayout };
}

const inputStyle = prepareNativeStyle<{ scale: number; size: InputSize }>(
  ({ colors, typography }, { scale, size }) => ({
    ...typography[sizeToVariant[size]],
    fontSize: typography[sizeToVariant[size]].fontSize * scale,
    // A line height moves the text off the middle of a field of one line.
    lineHeight: undefined,
    fontVariant: ['no-contextual'], // see Text
    flex: 1,
    minWidth: 0,
    paddingVertical: 10,
    paddingHorizontal: 0,
    color: colors.contentPrimary,
    ...withoutOutline,
  }),
);

type FieldFrameProps = {
  isFocused: boolean;
  hasError?: boolean;
  children: ReactNode;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
};

export function FieldFrame({
  isFocused,
  hasError = false,
  children,
  leftIcon,
  rightIcon,
}: FieldFrameProps) {
  const { applyStyle } = useNativeStyles();
  return (
    <View style={applyStyle(fieldStyle, { isFocused, hasError })}>
      {leftIcon}
      {children}
      {rightIcon}
    </View>
  );
}

export type InputProps = TextInputProps & {
  label?: string;
  /** Large for the amount that a screen is about. */
  size?: InputSize;
  hasError?: boolean;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  ref?: Ref<TextInput>;
};

export function Input({
  label,
  size = 'medium',
  hasError = false,
  leftIcon,
  rightIcon,
  style,
  onFocus,
  onBlur,
  ...props
}: InputProps) {
  const { applyStyle, utils } = useNativeStyles();
  const [isFocused, setIsFocused] = useState(false);
  const { most, onLayout } = useMostGrowth(size, props.value);
  const scale = useTextScale(most);
  const Field = useSheetTextInput();
  return (
    <View style={{ gap: utils.spacings.sp6 }}>
      {label ? <Text aria-hidden>{label}</Text> : null}
      <FieldFrame
        isFocused={isFocused}
        hasError={hasError}
        leftIcon={leftIcon}
        rightIcon={rightIcon}
      >
        <Field
          accessibilityLabel={label}
          aria-invalid={hasError}
          placeholderTextColor={utils.colors.contentTertiary}
          selectionColor={utils.colors.contentBrand}
          maxFontSizeMultiplier={most && Math.max(1, most)}
          onLayout={onLayout}
          {...props}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[applyStyle(inputStyle, { scale, size }), style]}
        />
      </FieldFrame>
    </View>
  );
}
