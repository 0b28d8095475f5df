import { selectDevices } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { parseAccountKey } from '@velto-common/wallet-utils';
import type { UnsettledSigning } from '../signing';
import { getCalledFunction } from './conflicts';

const walletOf = ({ accountKey }: UnsettledSigning) =>
  parseAccountKey(accountKey).deviceStaticSessionId;

/**
 * Enough to ask a network for the payment, and to notice a second one: neither amounts nor words. Without the function
 * that it calls, a withdrawal from a vault would be taken for a deposit into it.
 */
function reduceToTrace(signing: UnsettledSigning): UnsettledSigning {
  const { flow, accountKey, validUntil, sentAt, signed, what } = signing;
  const trace = {
    flow,
    accountKey,
    validUntil,
    sentAt,
    signed: { symbol: signed.symbol, tx: '', txid: signed.txid },
  };
  if (what.kind !== 'transaction') return { ...trace, what: { kind: 'message', text: '' } };
  const { inputs, outputs, prevTxid } = what.transaction;
  const transaction = {
    prevTxid,
    inputs: inputs.map(({ prev_hash, prev_index }) => ({ prev_hash, prev_index })),
    outputs: outputs.flatMap(({ address }) => (address ? [{ address }] : [])),
  };
  const { stakeType, transactionData } = what.form;
  const form = { stakeType, transactionData: getCalledFunction(transactionData) };
  return {
    ...trace,
    what: { kind: 'transaction', nonce: what.nonce, transaction, form },
  } as UnsettledSigning;
}

/** Whether its result was read is known only while the app runs. */
const toUnread = ({ isShown: _, ...signing }: UnsettledSigning): UnsettledSigning => signing;

/**
 * What outlives the app. Of a wallet that the user doesn't want remembered a trace has to stay while a payment
 * of it may still come true: without it the same would be paid twice. It goes as soon as its fate is known.
 */
export function selectStoredUnsettled(
  state: RootState,
  unsettled: readonly UnsettledSigning[],
): readonly UnsettledSigning[] {
  const remembered = new Set(
    selectDevices(state).flatMap((device) =>
      device.remember && device.state ? [device.state.staticSessionId] : [],
    ),
  );
  if (unsettled.every((one) => remembered.has(walletOf(one)) && !one.isShown)) return unsettled;
  return unsettled.flatMap((one) => {
    if (remembered.has(walletOf(one))) return [one.isShown ? toUnread(one) : one];
    return one.hasArrived ? [] : [reduceToTrace(one)];
  });
}
