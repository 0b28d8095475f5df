import { getNetwork } from '@velto-common/wallet-config';
import { HStack, Text } from '@velto-native/atoms';
import { TokenIcon } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReactNode } from 'react';

type AccountDetailSettingsRowProps = { title: ReactNode; children?: ReactNode };

export const AccountDetailSettingsRow = ({ title, children }: AccountDetailSettingsRowProps) => (
  <HStack alignItems="center" flexWrap="wrap" padding="sp16" style={{ columnGap: 16, rowGap: 4 }}>
    <Text variant="body-sm" color="contentSecondary">
      {title}
    </Text>
    <HStack alignItems="center" spacing="sp8" flexShrink={1} style={{ marginLeft: 'auto' }}>
      {children}
    </HStack>
  </HStack>
);

export const CryptoNameWithIcon = ({ symbol }: { symbol: NetworkSymbol }) => (
  <HStack alignItems="center" justifyContent="flex-end" spacing="sp8">
    <Text variant="body-sm">{getNetwork(symbol).name}</Text>
    <TokenIcon networkSymbol={symbol} size="extraSmall" />
  </HStack>
);
