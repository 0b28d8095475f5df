// What was paid for links: an app that hears of a failure has its user pay once more.
import { type ConnectResponse, serializeError, TypedError } from '@korvel/connect';
import { selectDeviceStatesNotRemembered } from '@velto-common/device';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { selectUnsettledSignings } from '@velto-common/send';
import { selectTransactionByAccountKeyAndTxid } from '@velto-common/transactions';
import type { AccountKey } from '@velto-common/wallet-types';
import { parseAccountKey } from '@velto-common/wallet-utils';

/** Bytes that have left the phone for an app, unless every server refused them. */
export type LinkPayment = {
  /** The link's fingerprint. */
  link: string;
  txid?: string;
  /** Missing where the bytes are of an account that isn't known here, or not to be remembered. */
  accountKey?: AccountKey;
};

const PREFIX = 'link/';
/** Under which a payment for this link is found again. */
export const getLinkPurpose = (link: string): string => PREFIX + link;
export const readLinkPurpose = (purpose = ''): string | undefined =>
  purpose.startsWith(PREFIX) ? purpose.slice(PREFIX.length) : undefined;

type Fate = 'made' | 'failed' | 'open';

function selectFate(state: RootState, { accountKey, txid }: LinkPayment): Fate {
  if (!accountKey) return 'open';
  const isUnsettled = selectUnsettledSignings(state, accountKey).some(
    ({ signed, hasArrived }) => signed.txid === txid && !hasArrived,
  );
  const row = selectTransactionByAccountKeyAndTxid(state, accountKey, txid);
  // With a higher fee it has another name, and stands no longer in the history.
  if (isUnsettled || !row) return 'open';
  return row.type === 'failed' ? 'failed' : 'made';
}

/** The answer for the link's app: no failure, whoever refuses it now, as long as an earlier press may have paid. */
export function selectLinkAnswer(
  state: RootState,
  link: string,
  given: ConnectResponse,
): ConnectResponse {
  if (given.success) return given;
  const payments = state.connectPopup.payments.filter((one) => one.link === link);
  const made = payments.filter((one) => selectFate(state, one) === 'made').at(-1);
  if (made) return { success: true, payload: { txid: made.txid } };
  return payments.some((one) => selectFate(state, one) === 'open')
    ? { success: false, error: serializeError(TypedError('Backend_PushUncertain')) }
    : given;
}

/** What outlives the app: of a wallet that is not to be remembered only that something was paid. */
export const selectStoredLinkPayments = createWeakMapSelector.withTypes<RootState>()(
  [({ connectPopup }) => connectPopup.payments, selectDeviceStatesNotRemembered],
  (payments, notRemembered) =>
    payments.map(({ link, ...paid }): LinkPayment => {
      const wallet = paid.accountKey && parseAccountKey(paid.accountKey).deviceStaticSessionId;
      return wallet && notRemembered.includes(wallet) ? { link } : { link, ...paid };
    }),
);
