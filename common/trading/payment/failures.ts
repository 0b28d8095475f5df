import type { ReceiveObstacle } from '../buy/obstacles';
import type { TradeApiError } from '../service/tradeApi';
import type { TradeFault } from './faults';
import type { AddressRefusal } from './ownAddress';

/** Such a trade didn't come about: nothing was signed and nothing paid. */
export type TradeFailure =
  | { type: 'fault'; fault: TradeFault }
  | { type: 'address'; refusal: AddressRefusal }
  /** The message is the provider's own, for those who look into it. */
  | { type: 'refused'; message?: string }
  | { type: 'service'; code: TradeApiError['code'] }
  /** The provider doesn't stand by the offer any more. */
  | { type: 'expired' }
  | { type: 'incomplete' }
  /** The chosen account can't take what comes back, or there is none. */
  | { type: 'receiver'; obstacle?: ReceiveObstacle }
  | { type: 'paid' };

/** Error reports get this text; the user reads of it in their own language. */
export function describeFailure(failure: TradeFailure): string {
  if (failure.type === 'fault') return `The order has another ${failure.fault}`;
  return (failure.type === 'refused' && failure.message) || 'No response from the server';
}

const SILENT = ['sign-transaction-timeout', 'sign-cancelled'];

/** The user knows already why the device didn't sign. */
export const isSilentSendRejection = (type: string | undefined): boolean =>
  type !== undefined && SILENT.includes(type);
