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
  getTransactions: () => readonly AccountTransaction[],
): readonly Coin[] {
  if (symbol !== 'ltc' || coins.every(({ confirmations }) => confirmations >= REST)) return coins;
  const brought = new Set(
    getTransactions().flatMap(({ txid, details }) =>
      PRIVATE_PART.test(details.vout[0]?.hex ?? '') ? txid : [],
    ),
  );
  const rested = coins.filter(
    ({ txid, confirmations }) => confirmations >= REST || !brought.has(txid),
  );
  return rested.length < coins.length ? rested : coins;
}
