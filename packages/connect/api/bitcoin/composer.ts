import {
  type ComposeChangeAddress,
  type ComposeCoin,
  type ComposeOutput,
  type ComposeResult,
  type ComposeSortingStrategy,
  composeTx,
  type FeePolicy,
  isNetworkType,
  type PaymentType,
} from '@korvel/utxo';
import type { BitcoinNetworkInfo } from '../../data/coinInfo';
import { DEFAULT_BITCOIN_LONGTERM_FEE_RATE } from '../../data/feeDefaults';

export type ComposerRequest<Coin extends ComposeCoin, Change extends ComposeChangeAddress> = {
  /** What is learnt about the coins is remembered for the list: give the same one for the same coins. */
  utxos: readonly Coin[];
  outputs: readonly ComposeOutput[];
  changeAddress?: Change;
  coinInfo: Pick<BitcoinNetworkInfo, 'network' | 'dustLimit'>;
  txType?: PaymentType;
  /** Paid on top: what the replaced transaction paid. */
  baseFee?: number;
  /** More than the replaced transaction paid for a byte. */
  leastFeeRate?: number;
  sortingStrategy?: ComposeSortingStrategy;
};

type ComposerError = { type: 'error'; error: 'MISSING-UTXOS' | 'ADDRESSES-NOT-SET' };

export type ComposerResult<Coin extends ComposeCoin, Change extends ComposeChangeAddress> =
  ComposeResult<Coin, Change> | ComposerError;

const fail = (error: ComposerError['error']): ComposerError => ({ type: 'error', error });

type Kept = { dustLimit: number; coins: ComposeCoin[] };
const kept = new WeakMap<readonly ComposeCoin[], Kept>();

/** Coins that are worth spending at all. Filtered once for a list, which may be long. */
function keepSpendable<Coin extends ComposeCoin>(
  utxos: readonly Coin[],
  dustLimit: number,
): Coin[] {
  const known = kept.get(utxos);
  if (known?.dustLimit === dustLimit) return known.coins as Coin[];
  const coins = utxos
    .filter(({ required, amount }) => required || Number(amount) > dustLimit)
    .map((coin) => ({ ...coin, coinbase: coin.coinbase ?? false, own: coin.own ?? true }));
  kept.set(utxos, { dustLimit, coins });
  return coins;
}

function getFeePolicy({ network }: ComposerRequest<never, never>['coinInfo']) {
  const policies: FeePolicy[] = ['doge', 'zcash'];
  return policies.find((policy) => isNetworkType(policy, network));
}

/** Composes the same payment at any fee rate. Shortfalls are answers, not exceptions. */
export function createComposer<Coin extends ComposeCoin, Change extends ComposeChangeAddress>({
  utxos,
  outputs,
  changeAddress,
  coinInfo,
  txType,
  baseFee = 0,
  leastFeeRate,
  sortingStrategy,
}: ComposerRequest<Coin, Change>) {
  const { network, dustLimit } = coinInfo;
  const coins = keepSpendable(utxos, dustLimit);
  const feePolicy = getFeePolicy(coinInfo);

  return (feeRate: string | number): ComposerResult<Coin, Change> => {
    if (!coins.length) return fail('MISSING-UTXOS');
    if (!changeAddress) return fail('ADDRESSES-NOT-SET');
    return composeTx({
      txType,
      utxos: coins,
      outputs,
      feeRate,
      longTermFeeRate: DEFAULT_BITCOIN_LONGTERM_FEE_RATE,
      sortingStrategy,
      network,
      changeAddress,
      dustThreshold: dustLimit,
      baseFee,
      leastFeeRate,
      feePolicy,
    });
  };
}
