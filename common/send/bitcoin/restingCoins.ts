import type { LinkUtxo } from '@korvel/blockchain-link-types';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';

/** Litecoin's private part pays out in a transaction that begins with such an output. */
const PRIVATE_PART = /^5820/;
/** Blocks that coins out of it rest before the network lets them go on. */
const REST = 6;

/** Without coins that no node would take yet. The same list, where there are none. */
export function withoutResting<Coin extends LinkUtxo>(
  coins: readonly Coin[],
  { symbol }: Account,
  /** The chain's height: the list of coins may be older. */
  height: number,
  getTransactions: () => readonly AccountTransaction[],
): readonly Coin[] {
  const hasRested = ({ blockHeight, confirmations }: LinkUtxo) =>
    confirmations >= REST || (blockHeight > 0 && height - blockHeight + 1 >= REST);
  if (symbol !== 'ltc' || coins.every(hasRested)) return coins;
  const brought = new Set(
    getTransactions().flatMap(({ txid, details }) =>
      PRIVATE_PART.test(details.vout[0]?.hex ?? '') ? txid : [],
    ),
  );
  const rested = coins.filter((coin) => hasRested(coin) || !brought.has(coin.txid));
  return rested.length < coins.length ? rested : coins;
}
