import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { HStack, Text, VStack } from '@velto-native/atoms';
import { TokenIcon } from '@velto-native/icons';
import { AccountLabel } from './accountLabel';

const oneLine = { numberOfLines: 1, ellipsizeMode: 'tail' } as const;

export const AccountDetailScreenHeaderContent = ({ account }: { account: Account }) => (
  <HStack alignItems="center" flexShrink={1} spacing="sp8">
    <TokenIcon
      tokenSymbol={account.symbol}
      networkSymbol={account.symbol}
      size="small"
      showNetworkIcon
    />
    <VStack flexShrink={1} spacing={0}>
      <Text variant="body-md-strong" {...oneLine}>
        {getNetworkDisplaySymbolName(account.symbol)}
      </Text>
      <AccountLabel
        account={account}
        variant="body-xs"
        color="contentSecondary"
        showAccountTypeBadge
        {...oneLine}
      />
    </VStack>
  </HStack>
);
