import { BigNumber } from '@korvel/utils';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { getUtxoOutpoint } from '@velto-common/wallet-utils';
import { selectVeltoSyncOutputLabel } from '@velto-native/accounts';
import { BannerInline, Box, Button, HStack, SearchInput, Text, VStack } from '@velto-native/atoms';
import { ExactCryptoAmountFormatter } from '@velto-native/formatters';
import { Translation, type TranslationKey, useTranslate } from '@velto-native/intl';
import { Screen, type SendStackParamList, type SendStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useMemo, useState } from 'react';
import { useExcludedUtxos } from './excludedUtxos';
import { SendUtxoScreenHeader } from './SendUtxoScreenHeader';
import { type Utxo, useUtxoSelection } from './selection';
import { UtxoList } from './UtxoList';
import { type OutputLabels, useFilteredUtxos } from './utxoSearch';

const NONE: Utxo[] = [];

function useOutputLabels(utxos: readonly Utxo[], { deviceState }: Account): OutputLabels {
  const labels = useSelector((state) =>
    utxos.map(({ txid, vout }) => selectVeltoSyncOutputLabel(state, txid, vout, deviceState)),
  );
  return useMemo(() => {
    const byTxid: Record<string, Record<string, unknown>> = {};
    for (const [index, { txid, vout }] of utxos.entries())
      byTxid[txid] = { ...byTxid[txid], [String(vout)]: labels[index] };
    return byTxid;
  }, [utxos, labels]);
}

type SumProps = { id: TranslationKey; value: string; symbol: NetworkSymbol; testID?: string };

const Sum = ({ id, value, symbol, testID }: SumProps) => (
  <HStack justifyContent="space-between" flexWrap="wrap" spacing="sp8" testID={testID}>
    <Text color="contentSecondary">
      <Translation id={id} />
    </Text>
    <ExactCryptoAmountFormatter
      value={value}
      symbol={symbol}
      isBalance={false}
      variant="body-md-strong"
    />
  </HStack>
);

/** What can be spent first, and of that the newest. */
function useSortedUtxos({ utxo = NONE }: Account, excluded: ReturnType<typeof useExcludedUtxos>) {
  return useMemo(() => {
    const isExcluded = (one: Utxo) => Number(getUtxoOutpoint(one) in excluded);
    const heightOf = ({ blockHeight }: Utxo) =>
      blockHeight > 0 ? blockHeight : Number.POSITIVE_INFINITY;
    const compare = (a: number, b: number) => (a === b ? 0 : b - a);
    return [...utxo].sort(
      (a, b) => isExcluded(a) - isExcluded(b) || compare(heightOf(a), heightOf(b)),
    );
  }, [utxo, excluded]);
}

function CoinChoice({ account, amount }: { account: Account; amount: string }) {
  const { key: accountKey, symbol, deviceState } = account;
  const { translate } = useTranslate();
  const navigation = useNavigation();
  const [search, setSearch] = useState('');
  const dustLimit = useSelector((state) => selectConvertedNetworkFeeInfo(state, symbol)?.dustLimit);
  const excludedUtxos = useExcludedUtxos({ account, dustLimit });
  const utxos = useSortedUtxos(account, excludedUtxos);
  const found = useFilteredUtxos(utxos, search, useOutputLabels(utxos, account));
  const { selectedUtxos, totalSelectedAmount, isCoinControlEnabled, handleUtxoSelection } =
    useUtxoSelection(accountKey);
  const isShort = isCoinControlEnabled && new BigNumber(amount || 0).gt(totalSelectedAmount);
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      header={<SendUtxoScreenHeader accountKey={accountKey} onDelete={navigation.goBack} />}
      footer={
        isCoinControlEnabled && (
          <VStack spacing="sp8">
            <Sum
              id="moduleSend.coinControl.chosen"
              value={totalSelectedAmount.toFixed()}
              symbol={symbol}
              testID="@send/utxo/chosen"
            />
            {Number(amount) > 0 && (
              <Sum id="moduleSend.coinControl.needed" value={amount} symbol={symbol} />
            )}
            {isShort && (
              <BannerInline
                intent="warning"
                title={<Translation id="moduleSend.coinControl.tooFew" />}
              />
            )}
            <Button onPress={navigation.goBack} testID="@send/utxo/use">
              <Translation id="moduleSend.coinControl.use" />
            </Button>
          </VStack>
        )
      }
    >
      <UtxoList
        deviceStaticSessionId={deviceState}
        accountKey={accountKey}
        symbol={symbol}
        utxos={found}
        selectedUtxos={selectedUtxos}
        excludedUtxos={excludedUtxos}
        onUtxoToggle={handleUtxoSelection}
        ListHeaderComponent={
          <Box paddingHorizontal="sp16" paddingBottom="sp16">
            <SearchInput
              value={search}
              onChange={setSearch}
              placeholder={translate('moduleSend.coinControl.search')}
              testId="@send/utxo/search"
            />
          </Box>
        }
        ListEmptyComponent={
          <Text color="contentSecondary" textAlign="center">
            <Translation
              id={utxos.length ? 'moduleSend.coinControl.notFound' : 'moduleSend.coinControl.none'}
            />
          </Text>
        }
      />
    </Screen>
  );
}

/** Where the user picks the coins that a payment spends. */
export function SendUtxoScreen() {
  const { accountKey, amount } =
    useRoute<RouteProp<SendStackParamList, SendStackRoutes.SendUtxo>>().params;
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  return account ? <CoinChoice account={account} amount={amount} /> : null;
}
