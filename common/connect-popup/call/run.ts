import { getKorvelConnect, TypedError } from '@korvel/connect';
import { createAbortController, getRandomUuid } from '@korvel/utils';

/** Why a call is left and begun anew: the user has chosen another device or wallet. */
export const SWITCHING_DEVICE = { error: 'switching-device' } as const;

/** One attempt to answer a call. */
export type PopupRun = { callId: string; signal: AbortSignal };

let current: (PopupRun & { abort: (reason: unknown) => void }) | undefined;

export function startRun(): PopupRun {
  const controller = createAbortController();
  const callId = getRandomUuid();
  current = { callId, signal: controller.signal, abort: (reason) => controller.abort(reason) };
  return current;
}

export const endRun = ({ callId }: PopupRun): void => {
  if (current?.callId === callId) current = undefined;
};

/** Ends what the call waits for, on the device too. */
function leave(reason: unknown): void {
  if (!current) return;
  current.abort(reason);
  getKorvelConnect().cancel({ callId: current.callId });
}

export const expireRun = () => leave(TypedError('Method_Interrupted', 'The request is over.'));
export const cancelRun = () => leave(TypedError('Method_Cancel'));
export const restartRun = () => leave(SWITCHING_DEVICE);
