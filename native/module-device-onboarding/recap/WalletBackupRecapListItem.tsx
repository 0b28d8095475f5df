import { Box, HStack, IconCircle, Text } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { type ColorToken, useNativeStyles } from '@velto-native/theme';
import { LinearGradient } from 'expo-linear-gradient';

type Intent = 'neutral' | 'warning' | 'brand';

const connectorColorsMap: Record<Intent, [ColorToken, ColorToken]> = {
  neutral: ['elementFillNeutralSofter', 'elementFillNeutralSofter'],
  warning: ['elementFillWarningSofter', 'elementFillNeutralSofter'],
  brand: ['elementFillNeutralSofter', 'elementFillBrandSoft'],
};

export type SecurityStep = {
  icon: IconName;
  label: TranslationKey;
  iconIntent: Intent;
  connectorIntent: Intent;
};

const GAP = 32;

/** A line leads on to the next one. */
export function WalletBackupRecapListItem({
  icon,
  label,
  iconIntent,
  connectorIntent,
  isLast,
}: SecurityStep & { isLast: boolean }) {
  const { colors } = useNativeStyles().utils;
  const [from, to] = connectorColorsMap[connectorIntent];
  return (
    <HStack alignItems="center" spacing="sp16">
      <Box>
        <IconCircle name={icon} intent={iconIntent} />
        {!isLast && (
          <LinearGradient
            colors={[colors[from], colors[to]]}
            style={{
              position: 'absolute',
              top: '100%',
              left: '50%',
              marginLeft: -2,
              width: 4,
              height: GAP,
            }}
          />
        )}
      </Box>
      <Text variant="body-md-strong" style={{ flex: 1 }}>
        <Translation id={label} />
      </Text>
    </HStack>
  );
}
