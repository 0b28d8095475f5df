import { useNavigation } from '@react-navigation/native';
import { selectIsCustomBackendConfigured } from '@velto-common/backends';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { Box, IconButton } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { RootStackRoutes, SettingsStackRoutes } from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import type { NetworkSymbol } from '@velto-networks/core';

const DOT_SIZE = 14;
const DOT_OVERHANG = 6;

/** Tells that the network is read from a server of the user's own. */
function CustomBackendDot() {
  const { colors } = useNativeStyles().utils;
  return (
    <Box
      pointerEvents="none"
      testID="@coin-enabling/custom-backend"
      style={{
        position: 'absolute',
        top: -DOT_OVERHANG,
        right: -DOT_OVERHANG,
        width: DOT_SIZE,
        height: DOT_SIZE,
        borderRadius: DOT_SIZE / 2,
        borderWidth: 2,
        borderColor: colors.surfaceFillRaised,
        backgroundColor: colors.elementFillBrandBold,
      }}
    />
  );
}

export function NetworkBackendsButton({ symbol }: { symbol: NetworkSymbol }) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const hasCustomBackend = useSelector((state) => selectIsCustomBackendConfigured(state, symbol));
  return (
    <Box>
      <IconButton
        iconName="sliders"
        intent="neutral"
        priority="secondary"
        size="small"
        hitSlop={8}
        accessibilityLabel={translate('moduleSettings.networks.backendsOf', {
          network: getNetwork(symbol).name,
        })}
        onPress={() =>
          navigation.navigate(RootStackRoutes.SettingsScreenStack, {
            screen: SettingsStackRoutes.SettingsNetworkBackends,
            params: { networkSymbol: symbol },
          })
        }
        testID={`@coin-enabling/backends/${symbol}`}
      />
      {hasCustomBackend && <CustomBackendDot />}
    </Box>
  );
}
