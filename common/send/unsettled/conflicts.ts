import type { Account, FinalTransaction } from '@velto-common/wallet-types';
import type { UnsettledSigning } from '../signing';

const coinsOf = ({ inputs }: Pick<FinalTransaction, 'inputs'>) =>
  inputs.map(({ prev_hash, prev_index }) => `${prev_hash}:${prev_index}`);

/** The coins that a payment of unknown fate spends. */
export const getSpentCoins = ({ what }: UnsettledSigning): string[] =>
  what.kind === 'transaction' ? coinsOf(what.transaction) : [];

export function sharesCoins(earlier: UnsettledSigning, next: FinalTransaction): boolean {
  const spent = new Set(getSpentCoins(earlier));
  return coinsOf(next).some((coin) => spent.has(coin));
}

const recipientsOf = ({ outputs }: Pick<FinalTransaction, 'outputs'>) =>
  outputs.flatMap(({ address }) => address ?? []);

/** Whether somebody would be paid a second time. */
export function hasSameRecipient({ what }: UnsettledSigning, next: FinalTransaction): boolean {
  if (what.kind !== 'transaction') return false;
  const paid = new Set(recipientsOf(what.transaction));
  return recipientsOf(next).some((address) => paid.has(address));
}

/** Whether only one of the two can come true, as the next one is going to be signed. */
export function excludesEachOther(
  earlier: UnsettledSigning,
  next: FinalTransaction,
  { networkType }: Account,
  others: readonly UnsettledSigning[],
): boolean {
  const { what } = earlier;
  if (what.kind !== 'transaction') return false;
  switch (networkType) {
    // Both take the number that the network expects next.
    case 'ripple':
    case 'stellar':
      return true;
    case 'ethereum':
      // The next one gets the lowest nonce that is free.
      return others.every(
        (one) => one.what.kind !== 'transaction' || Number(one.what.nonce) >= Number(what.nonce),
      );
    case 'bitcoin':
    case 'cardano':
      return sharesCoins(earlier, next);
    default:
      return false;
  }
}
