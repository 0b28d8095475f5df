import { Box } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { useNativeStyles } from '@velto-native/theme';

type BiometricsIconProps = { iconSize?: number; showShadow?: boolean };

export function BiometricsIcon({ iconSize = 64, showShadow = false }: BiometricsIconProps) {
  const { colors, borders, boxShadows } = useNativeStyles().utils;
  return (
    <Box
      padding="sp12"
      alignSelf="center"
      style={[
        { borderRadius: borders.radii.round, backgroundColor: colors.surfaceFillSunken },
        showShadow && boxShadows.small,
      ]}
    >
      <Icon name="fingerprint" size={iconSize} color="contentBrand" />
    </Box>
  );
}
