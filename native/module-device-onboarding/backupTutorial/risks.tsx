import { AnimatedView, Box, EdgeFades, HStack, Text } from '@velto-native/atoms';
import { Icon, type IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

type RiskVariant = 'stolen' | 'lost' | 'damaged';
type Colors = { background: ColorToken; border: ColorToken; content: ColorToken };

const variantToColorMap: Record<RiskVariant, Colors> = {
  damaged: {
    background: 'elementFillWarningSofter',
    border: 'elementBorderWarningSofter',
    content: 'contentWarning',
  },
  lost: {
    background: 'elementFillInfoSofter',
    border: 'elementBorderInfoSofter',
    content: 'contentInfo',
  },
  stolen: {
    background: 'elementFillCriticalSofter',
    border: 'elementBorderCriticalSofter',
    content: 'contentCritical',
  },
};
const variantToIconName: Record<RiskVariant, IconName> = {
  damaged: 'surfaceProtection',
  lost: 'questionSimple',
  stolen: 'detective',
};

export function MarqueeTile({ variant }: { variant: RiskVariant }) {
  const { colors, borders } = useNativeStyles().utils;
  const { background, border, content } = variantToColorMap[variant];
  return (
    <HStack
      alignItems="center"
      justifyContent="center"
      spacing="sp8"
      padding="sp16"
      style={{
        minWidth: 167,
        borderRadius: borders.radii.r16,
        borderWidth: 1,
        borderColor: colors[border],
        backgroundColor: colors[background],
      }}
    >
      <Icon name={variantToIconName[variant]} size="large" color={content} />
      <Text variant="headline-sm" color={content} textAlign="center" numberOfLines={1}>
        <Translation
          id={`moduleDeviceOnboarding.walletBackupTutorialScreen.step2.risks.${variant}`}
        />
      </Text>
    </HStack>
  );
}

const RISKS = ['stolen', 'lost', 'damaged'] as const;
const ROUND_MS = 12_000;
const GAP = 12;

/** The tiles pass by without end: behind the last one comes the first again. */
export function BackupRiskCardsAnimation() {
  const [rowWidth, setRowWidth] = useState(0);
  const shift = useSharedValue(0);
  useEffect(() => {
    shift.value = 0;
    if (rowWidth)
      shift.value = withRepeat(
        withTiming(-rowWidth - GAP, { duration: ROUND_MS, easing: Easing.linear }),
        -1,
      );
  }, [rowWidth, shift]);
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));
  const row = (
    <HStack
      style={{ gap: GAP }}
      onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
    >
      {RISKS.map((variant) => (
        <MarqueeTile key={variant} variant={variant} />
      ))}
    </HStack>
  );
  return (
    <Box style={{ width: '100%', overflow: 'hidden' }}>
      <AnimatedView style={[{ flexDirection: 'row', alignSelf: 'flex-start', gap: GAP }, style]}>
        {row}
        <View aria-hidden>{row}</View>
      </AnimatedView>
      <EdgeFades startSize={40} />
    </Box>
  );
}
