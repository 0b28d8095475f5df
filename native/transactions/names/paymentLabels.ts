// What the user has written about payments, or about the addresses that they went to.
import type { RootState } from '@velto-common/redux-utils';
import { createTokenTargetId } from '@velto-common/transactions';
import { selectVeltoSyncOutputLabel } from '@velto-common/velto-sync';
import type {
  AccountTransaction,
  TokenTransfer,
  TransactionTarget,
} from '@velto-common/wallet-types';
import {
  selectVeltoSyncOutputLabel as selectByIndex,
  selectIsLabellingAllowed,
  selectVeltoSyncAddressLabel,
} from '@velto-native/accounts';

type Payment = Pick<AccountTransaction, 'txid' | 'deviceState' | 'targets'>;

/** A payment's own label says more than that of the address, which others may use as well. */
const selectTargetLabel = (
  state: RootState,
  { txid, deviceState }: Payment,
  { n, addresses }: TransactionTarget,
): string | null =>
  selectByIndex(state, txid, n, deviceState) ??
  (addresses[0] ? selectVeltoSyncAddressLabel(state, deviceState, addresses[0]) : null);

const join = (labels: readonly (string | null)[]) =>
  [...new Set(labels.filter((label) => label))].join(', ');

/** All that there is about one payment, or empty text. */
export function selectPaymentLabel(
  state: RootState,
  payment: Payment,
  transfer?: TokenTransfer,
): string {
  if (!selectIsLabellingAllowed(state)) return '';
  const { txid, deviceState, targets } = payment;
  if (transfer) {
    const targetId = createTokenTargetId(transfer);
    // A payment of tokens that this app has sent is labelled as its form's first output.
    return (
      selectVeltoSyncOutputLabel(state, txid, targetId, deviceState) ??
      selectByIndex(state, txid, 0, deviceState) ??
      ''
    );
  }
  const others = targets.filter(({ isAccountTarget }) => !isAccountTarget);
  return join(
    (others.length ? others : targets).map((target) => selectTargetLabel(state, payment, target)),
  );
}

/** The same for one of the addresses that a payment went to. */
export const selectPaidAddressLabel = (
  state: RootState,
  payment: Payment,
  address: string,
): string =>
  selectIsLabellingAllowed(state)
    ? join([
        ...payment.targets
          .filter(({ addresses }) => addresses.includes(address))
          .map((target) => selectTargetLabel(state, payment, target)),
        selectVeltoSyncAddressLabel(state, payment.deviceState, address),
      ])
    : '';
