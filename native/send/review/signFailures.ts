import { TRANSPORT_ERROR } from '@korvel/transport';
import { isUserCancelledSignErrorCode } from '@velto-common/send';
import type { SendFormError } from '@velto-common/wallet-types';

export type SignFailure = Partial<Pick<SendFormError, 'errorCode' | 'message'>>;

const LOST_CODES = ['Device_Disconnected', 'Device_NotFound'];
const LOST_MESSAGES: string[] = [
  TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION,
  TRANSPORT_ERROR.UNEXPECTED_ERROR,
];
/** The device answers, but with another wallet than the account's. */
const OTHER_WALLET_CODES = ['Device_InvalidState', 'Method_Interrupted'];

type SignOutcome = 'cancelled' | 'otherWallet' | 'deviceLost' | 'failed';

export function getSignOutcome({ errorCode = '', message = '' }: SignFailure): SignOutcome {
  if (isUserCancelledSignErrorCode(errorCode)) return 'cancelled';
  if (OTHER_WALLET_CODES.includes(errorCode)) return 'otherWallet';
  const isLost = LOST_CODES.includes(errorCode) || LOST_MESSAGES.includes(message);
  return isLost ? 'deviceLost' : 'failed';
}

/** What came back is not what the device was asked for: a fault, or a device that somebody changed. */
export const hasUnexpectedAnswer = ({ errorCode }: SignFailure): boolean => errorCode === 'Runtime';
