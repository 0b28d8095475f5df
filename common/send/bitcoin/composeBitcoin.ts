import type { LinkUtxo } from '@korvel/blockchain-link-types';
import { asCoinSymbol, DEFAULT_SORTING_STRATEGY, getKorvelConnect } from '@korvel/connect';
import { selectBlockchainHeightBySymbol } from '@velto-common/backends';
import { createThunk } from '@velto-common/redux-utils';
import { selectAccountTransactions } from '@velto-common/transactions';
import { BTC_LOCKTIME_SEQUENCE, BTC_RBF_SEQUENCE } from '@velto-common/wallet-constants';
import { selectIsAmountInSats } from '@velto-common/wallet-settings';
import type {
  Account,
  ComposeContext,
  FormState,
  PrecomposedLevels,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import { getUtxoOutpoint, hasNetworkFeatures } from '@velto-common/wallet-utils';
import { getUnusedChangeAddress } from '../changeAddress';
import { type ComposeArguments, getCommandType, type SendFailure } from '../commands';
import { getBitcoinComposeOutputs } from '../composeOutputs';
import { getLevelsToCompose, labelLevels } from '../feeLevels';
import { selectSharedOutpoints } from '../unsettled/sharedCoins';
import { getBumpedRequest, nameReplaced, selectReplaced } from './bumpBitcoin';
import { withoutResting } from './restingCoins';

export function getSequence(
  account: Account,
  { bitcoinLocktimeBlockHeight, bitcoinLocktimeDatetime }: FormState,
): number | undefined {
  if (hasNetworkFeatures(account, 'rbf')) return BTC_RBF_SEQUENCE;
  const isLocked = bitcoinLocktimeBlockHeight || bitcoinLocktimeDatetime;
  return isLocked ? BTC_LOCKTIME_SEQUENCE : undefined;
}

/** Always the account's own list, or a part of it: a coin picked earlier may have been spent since. */
function getCoins(
  { utxo = [] }: Account,
  { isCoinControlEnabled, selectedUtxos }: FormState,
  excludedUtxos: ComposeContext['excludedUtxos'] = {},
) {
  const selected = isCoinControlEnabled && new Set(selectedUtxos.map(getUtxoOutpoint));
  // The composer remembers what it learnt about a list, so the same one is worth passing on.
  if (!selected && Object.keys(excludedUtxos).length === 0) return utxo;
  return utxo.filter((coin) => {
    const outpoint = getUtxoOutpoint(coin);
    return !excludedUtxos[outpoint] && (!selected || selected.has(outpoint));
  });
}

/** Made to spend what a payment of unknown fate spends, as far as the user lets it. */
const withShared = <Coin extends LinkUtxo>(coins: readonly Coin[], shared: ReadonlySet<string>) =>
  shared.size
    ? coins.map((coin) => (shared.has(getUtxoOutpoint(coin)) ? { ...coin, required: true } : coin))
    : coins;

export const composeBitcoinTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments,
  SendFailure
>(
  getCommandType('composeBitcoinTransactionFeeLevelsThunk'),
  async ({ formState, composeContext }, { getState, rejectWithValue }) => {
    const { account, feeInfo, excludedUtxos } = composeContext;
    const { symbol, path, addresses } = account;
    const outputs = getBitcoinComposeOutputs(
      formState,
      symbol,
      selectIsAmountInSats(getState(), symbol),
    );
    const levels = getLevelsToCompose(feeInfo.levels, formState);
    if (!outputs.length || !levels.length) return {};
    const replaced = selectReplaced(getState(), account, formState);
    const answer = await getKorvelConnect().composeTransaction({
      coin: asCoinSymbol(symbol),
      path,
      utxo: withShared(
        withoutResting(
          getCoins(account, formState, excludedUtxos),
          account,
          selectBlockchainHeightBySymbol(getState(), symbol) ?? 0,
          () => selectAccountTransactions(getState(), account.key),
        ),
        selectSharedOutpoints(getState(), account),
      ),
      changeAddress: getUnusedChangeAddress(addresses?.change ?? [], {
        utxo: account.utxo,
        transactions: selectAccountTransactions(getState(), account.key),
      }),
      outputs,
      feeLevels: levels.map(({ feePerUnit }) => ({ feePerUnit })),
      sortingStrategy: DEFAULT_SORTING_STRATEGY,
      sequence: getSequence(account, formState),
      ...(replaced && getBumpedRequest(account, replaced)),
    });
    if (!answer.success)
      return rejectWithValue({
        error: 'fee-levels-compose-failed',
        errorCode: answer.error.code,
        message: answer.error.message,
      });
    const composed = answer.payload as PrecomposedTransaction[];
    return labelLevels(
      levels,
      replaced ? composed.map((level) => nameReplaced(level, account, replaced)) : composed,
    );
  },
);
