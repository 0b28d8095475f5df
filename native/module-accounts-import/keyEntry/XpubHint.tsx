import { isAddressBasedNetwork } from '@velto-common/wallet-utils';
import { Box, TextButton } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useNativeStyles } from '@velto-native/theme';
import type { NetworkType } from '@velto-networks/core';

type XpubHintProps = { networkType: NetworkType; handleOpen: () => void };

export function XpubHint({ networkType, handleOpen }: XpubHintProps) {
  const { colors } = useNativeStyles().utils;
  const kind = isAddressBasedNetwork(networkType) ? 'address' : 'xpub';
  return (
    <Box
      alignItems="center"
      paddingVertical="sp12"
      style={{ borderTopWidth: 1, borderColor: colors.borderNeutral }}
    >
      <TextButton
        iconLeft="question"
        onPress={handleOpen}
        testID="@accounts-import/sync-coins/xpub-help-link"
      >
        <Translation id={`moduleAccountImport.xpubScanScreen.hintBottomSheet.title.${kind}`} />
      </TextButton>
    </Box>
  );
}
