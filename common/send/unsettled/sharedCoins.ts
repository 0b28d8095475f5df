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
