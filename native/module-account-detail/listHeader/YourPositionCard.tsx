import { BigNumber, writeDecimal } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import { HStack, Text, VStack } from '@velto-native/atoms';
import {
  AmountHeadline,
  BaseCurrencyAmountFormatter,
  CoinHeadline,
  CoinToFiatAmountFormatter,
  useFormatters,
} from '@velto-native/formatters';
import { accountDetailGraphAtoms, PriceChangeIndicator } from '@velto-native/graph';
import { selectLocale } from '@velto-native/intl';
import {
  getTokenSymbolLabel,
  selectAccountTokenInfo,
  useTokenMetadata,
} from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { useAtomValue } from 'jotai';
import { type AssetProps, selectHasGraph } from './graph';

type TokenHeadlineProps = { networkSymbol: NetworkSymbol; contract: string; balance: string };

function TokenHeadline({ networkSymbol, contract, balance }: TokenHeadlineProps) {
  const locale = useSelector(selectLocale);
  const token = useTokenMetadata(networkSymbol, contract);
  const amount = writeDecimal(new BigNumber(balance || 0).toFixed(), { locale });
  return <AmountHeadline text={`${amount} ${getTokenSymbolLabel(token, true)}`} />;
}

/** While a finger is on the line: when that was, and what was owned then. */
function MomentOnGraph() {
  const value = useAtomValue(accountDetailGraphAtoms.selectedPointFiatValueAtom);
  const timestamp = useAtomValue(accountDetailGraphAtoms.selectedPointTimestampAtom);
  const { DateTimeFormatter } = useFormatters();
  return (
    <>
      <BaseCurrencyAmountFormatter value={asBaseCurrencyAmount(new BigNumber(value))} />
      <Text variant="body-sm" color="contentSecondary">
        <DateTimeFormatter value={timestamp} />
      </Text>
    </>
  );
}

function ValueLine({ accountKey, tokenContract, balance }: AssetProps & { balance: string }) {
  const isGestureActive = useAtomValue(accountDetailGraphAtoms.isGestureActiveAtom);
  const change = useAtomValue(accountDetailGraphAtoms.percentageChangeAtom);
  const hasGraph = useSelector((state) => selectHasGraph(state, accountKey, tokenContract));
  return (
    <HStack
      alignItems="center"
      justifyContent="center"
      flexWrap="wrap"
      spacing="sp8"
      style={{ minHeight: 28 }}
    >
      {isGestureActive ? (
        <MomentOnGraph />
      ) : (
        <>
          <CoinToFiatAmountFormatter
            accountKey={accountKey}
            tokenContract={tokenContract}
            value={balance}
            isBalance
            color="contentSecondary"
          />
          {hasGraph && change !== null && (
            <PriceChangeIndicator
              percentageChangeAtom={accountDetailGraphAtoms.percentageChangeAtom}
            />
          )}
        </>
      )}
    </HStack>
  );
}

/** What the account holds of the coin or the token. */
export function YourPositionCard({ accountKey, tokenContract }: AssetProps) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const token = useSelector((state) => selectAccountTokenInfo(state, accountKey, tokenContract));
  if (!account) return null;
  const balance = tokenContract ? (token?.balance ?? '0') : account.formattedBalance;
  return (
    <VStack alignItems="center" spacing="sp4" testID="@account-detail/balance">
      {tokenContract ? (
        <TokenHeadline networkSymbol={account.symbol} contract={tokenContract} balance={balance} />
      ) : (
        <CoinHeadline value={balance} symbol={account.symbol} />
      )}
      {!isTestnet(account.symbol) && (
        <ValueLine accountKey={accountKey} tokenContract={tokenContract} balance={balance} />
      )}
    </VStack>
  );
}
