import { Icon, type IconName } from '@velto-native/icons';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { Box, type BoxProps, VStack } from './Box';
import { Button, type ButtonProps } from './Button';
import type { UiIntent } from './buttonColors';
import { intentToColorMap, intentToIconName } from './intents';
import { Text } from './Text';

const bannerStyle = prepareNativeStyle<{ intent: UiIntent }>(
  ({ colors, borders, spacings }, { intent }) => ({
    flexDirection: 'row',
    gap: spacings.sp12,
    padding: spacings.sp12,
    borderRadius: borders.radii.r12,
    borderWidth: borders.widths.small,
    backgroundColor: colors[intentToColorMap[intent].backgroundColor],
    borderColor: colors[intentToColorMap[intent].borderColor],
  }),
);

type BannerButtonProps = Partial<Omit<ButtonProps, 'children' | 'onPress'>>;

export type BannerInlineProps = Omit<BoxProps, 'children'> & {
  intent: UiIntent;
  title: ReactNode;
  iconName?: IconName;
  buttonLabel?: ReactNode;
  onButtonPress?: () => void;
  buttonProps?: BannerButtonProps;
};

export function BannerInline({
  intent,
  title,
  iconName = intentToIconName[intent],
  buttonLabel,
  onButtonPress,
  buttonProps,
  style,
  ...props
}: BannerInlineProps) {
  const { applyStyle } = useNativeStyles();
  const { textColor } = intentToColorMap[intent];
  return (
    <Box {...props} style={[applyStyle(bannerStyle, { intent }), style]}>
      <Icon name={iconName} size="mediumLarge" color={textColor} />
      <VStack flex={1} spacing="sp12" alignItems="flex-start">
        <Text variant="body-sm" color={textColor}>
          {title}
        </Text>
        {buttonLabel !== undefined && (
          <Button size="small" intent={intent} {...buttonProps} onPress={() => onButtonPress?.()}>
            {buttonLabel}
          </Button>
        )}
      </VStack>
    </Box>
  );
}

export type BannerFullProps = BoxProps & {
  intent: UiIntent;
  title?: ReactNode;
  description?: ReactNode;
  iconName?: IconName;
  primaryButtonLabel?: ReactNode;
  onPressPrimaryButton?: () => void;
  primaryButtonProps?: BannerButtonProps;
};

export function BannerFull({
  intent,
  title,
  description,
  iconName = intentToIconName[intent],
  primaryButtonLabel,
  onPressPrimaryButton,
  primaryButtonProps,
  children,
  style,
  ...props
}: BannerFullProps) {
  const { applyStyle, utils } = useNativeStyles();
  const { textColor } = intentToColorMap[intent];
  return (
    <VStack
      padding="sp16"
      {...props}
      spacing="sp16"
      style={[
        applyStyle(bannerStyle, { intent }),
        { flexDirection: 'column', borderRadius: utils.borders.radii.r16, padding: 16 },
        style,
      ]}
    >
      <Box flexDirection="row" style={{ gap: utils.spacings.sp12 }}>
        <Icon name={iconName} color={textColor} />
        <VStack flex={1} spacing="sp4">
          {title !== undefined && (
            <Text variant="body-md-strong" color={textColor}>
              {title}
            </Text>
          )}
          {description !== undefined && <Text variant="body-sm">{description}</Text>}
        </VStack>
      </Box>
      {children}
      {primaryButtonLabel !== undefined && (
        <Button
          size="medium"
          intent={intent}
          {...primaryButtonProps}
          onPress={() => onPressPrimaryButton?.()}
        >
          {primaryButtonLabel}
        </Button>
      )}
    </VStack>
  );
}
