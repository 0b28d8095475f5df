import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import { Text } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { ScreenHeader } from '@velto-native/navigation';
import { TokenSymbol } from '@velto-native/tokens';

type AccountBalanceScreenHeaderProps = { accountKey: AccountKey; tokenContract?: string };

export function AccountBalanceScreenHeader({
  accountKey,
  tokenContract,
}: AccountBalanceScreenHeaderProps) {
  const symbol = useSelector((state) => selectAccountByKey(state, accountKey)?.symbol);
  if (!symbol) return null;
  const assetName = tokenContract ? (
    <TokenSymbol
      key="token"
      variant="body-md-strong"
      networkSymbol={symbol}
      contractAddress={tokenContract}
    />
  ) : (
    getNetworkDisplaySymbol(symbol)
  );
  return (
    <ScreenHeader
      closeActionType="close"
      customContent={
        <Text variant="body-md-strong" textAlign="center" role="heading">
          <Translation id="moduleSend.outputs.title" values={{ assetName }} />
        </Text>
      }
    />
  );
}
