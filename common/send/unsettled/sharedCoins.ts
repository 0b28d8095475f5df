import type { LinkUtxo } from '@korvel/blockchain-link-types';
import type { RootState } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { getUtxoOutpoint } from '@velto-common/wallet-utils';
import { selectUnsettledSignings } from '../selectors';
import { getSpentCoins } from './conflicts';

type Owner = Pick<Account, 'key' | 'utxo'>;

const selectSpentOutpoints = (state: RootState, { key }: Owner) =>
  selectUnsettledSignings(state, key)
    .filter(({ hasArrived }) => !hasArrived)
    .map(getSpentCoins);

/** The account's coins that payments of unknown fate spend. */
export function selectSpentCoins(state: RootState, account: Owner): LinkUtxo[] {
  const spent = new Set(selectSpentOutpoints(state, account).flat());
  return spent.size ? (account.utxo ?? []).filter((coin) => spent.has(getUtxoOutpoint(coin))) : [];
}

/**
 * One coin of each such payment: whoever spends it as well makes sure that only one of both comes true.
 */
export function selectSharedOutpoints(state: RootState, account: Owner): ReadonlySet<string> {
  const there = new Set(selectSpentCoins(state, account).map(getUtxoOutpoint));
  return new Set(
    selectSpentOutpoints(state, account).flatMap(
      (coins) => coins.find((outpoint) => there.has(outpoint)) ?? [],
    ),
  );
}

/**
 * For a payment that another app asks for. The user's own may be signed and yet to be sent: nobody else knows that its coins
 * are taken, and one of the two would wipe out the other.
 */
export function withoutSignedCoins({ send }: RootState, account: Account): Account {
  const { own } = send.signings;
  if (!own?.signed || own.sentAs !== undefined || own.accountKey !== account.key) return account;
  const taken = new Set(getSpentCoins(own));
  if (!taken.size) return account;
  const utxo = account.utxo?.filter((coin) => !taken.has(getUtxoOutpoint(coin)));
  return { ...account, utxo };
}
