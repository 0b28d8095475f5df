import { getKorvelConnect, TypedError } from '@korvel/connect';
import { createAbortController, getRandomUuid } from '@korvel/utils';

/** Why a call is left and begun anew: the user has chosen another device or wallet. */
export const SWITCHING_DEVICE = { error: 'switching-device' } as const;

/** One attempt to answer a call. */
export type PopupRun = { callId: string; signal: AbortSignal };

type Current = PopupRun & { abort: (reason: unknown) => void; isSending?: boolean };
let current: Current | undefined;

export function startRun(): PopupRun {
  const controller = createAbortController();
  const callId = getRandomUuid();
  current = { callId, signal: controller.signal, abort: (reason) => controller.abort(reason) };
  return current;
}

export const endRun = ({ callId }: PopupRun): void => {
  if (current?.callId === callId) current = undefined;
};

/** A server may have the payment from now on: begun anew with another device, the call would pay again. */
export const noteSending = ({ callId }: PopupRun): void => {
  if (current?.callId === callId) current.isSending = true;
};

/** Ends what the call waits for, on the device too. */
function leave(reason: unknown): void {
  if (!current) return;
  current.abort(reason);
  getKorvelConnect().cancel({ callId: current.callId });
}

export const expireRun = () => leave(TypedError('Method_Interrupted', 'The request is over.'));
export const cancelRun = () => leave(TypedError('Method_Cancel'));
export const restartRun = () => {
  if (!current?.isSending) leave(SWITCHING_DEVICE);
};
