import type { RootState } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { selectPendingPayments } from '../evm';
import { selectUnsettledSignings } from '../selectors';
import { isOneOfTwo } from './conflicts';

/**
 * Whether another payment that waits has taken the number or a coin of one whose fate is unknown. Whoever called the
 * first back, or sent it again, might end the second.
 */
export function selectHasLostPlace(
  state: RootState,
  accountKey: AccountKey,
  txid: string,
): boolean {
  const signing = selectUnsettledSignings(state, accountKey).find(
    ({ signed, hasArrived }) => signed.txid === txid && !hasArrived,
  );
  return signing !== undefined && isOneOfTwo(signing, selectPendingPayments(state, accountKey));
}
