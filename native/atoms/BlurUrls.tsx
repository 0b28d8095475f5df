import { extractUrlsFromText } from '@korvel/utils';
import {
  type ColorToken,
  type TypographyVariant,
  useNativeStyles,
  useReadingScale,
} from '@velto-native/theme';
import { Fragment } from 'react';
import { Text, type TextProps } from './Text';

type BlurTextProps = Pick<TextProps, 'children'> & {
  variant: TypographyVariant;
  color: ColorToken;
};

/** Shows that something stands here, and not what: only the shadow of its letters is drawn. */
function BlurText({ variant, color, ...props }: BlurTextProps) {
  const { colors, typography } = useNativeStyles().utils;
  const size = typography[variant].fontSize * useReadingScale();
  return (
    <Text
      {...props}
      variant={variant}
      aria-hidden
      style={{
        color: 'transparent',
        textShadowColor: colors[color],
        textShadowOffset: { width: 0, height: 0 },
        textShadowRadius: size * 1.2,
        userSelect: 'none',
      }}
    />
  );
}

type BlurUrlsProps = Omit<TextProps, 'children'> & { text: string };

/** A name made of a link can neither be read nor followed: not by eyes, not by a screen reader. */
export function BlurUrls({
  text,
  variant = 'body-md',
  color = 'contentPrimary',
  ...props
}: BlurUrlsProps) {
  const { textParts, urls } = extractUrlsFromText(text);
  const label = textParts.map((part, index) => (urls[index] ? `${part}…` : part)).join('');
  return (
    <Text accessibilityLabel={label} {...props} variant={variant} color={color}>
      {textParts.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: parts of a text have no other name
        <Fragment key={index}>
          {part}
          {urls[index] && (
            <BlurText variant={variant} color={color}>
              {urls[index]}
            </BlurText>
          )}
        </Fragment>
      ))}
    </Text>
  );
}
