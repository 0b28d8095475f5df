import { createAbortController, resolveAfter } from '@korvel/utils';
import { TRANSPORT_ERROR } from './results';

export type ActionOptions = {
  signal?: AbortSignal;
  /** Milliseconds. */
  timeout?: number;
  /** After an abort, let the action put its link in order before the next one may start. */
  graceful?: boolean;
};

/** How long a graceful end may take before we stop believing in it. */
const GRACE = 3000;

/**
 * Runs an action that is told by its signal when to give up. Rejects with the text of the transport
 * error: aborted by the caller, or by the time limit.
 */
export async function runAction<T>(
  action: (signal: AbortSignal) => Promise<T>,
  { signal, timeout, graceful }: ActionOptions,
): Promise<T> {
  const controller = createAbortController();
  let stop!: (text: string) => void;
  const stopped = new Promise<string>((resolve) => {
    stop = resolve;
  });
  const onAbort = () => stop(TRANSPORT_ERROR.ABORTED_BY_SIGNAL);
  if (signal?.aborted) throw new Error(TRANSPORT_ERROR.ABORTED_BY_SIGNAL);
  signal?.addEventListener('abort', onAbort, { once: true });
  const timer =
    timeout === undefined
      ? undefined
      : setTimeout(() => stop(TRANSPORT_ERROR.ABORTED_BY_TIMEOUT), timeout);
  try {
    const running = action(controller.signal);
    const ended = running.then(
      () => undefined,
      () => undefined,
    );
    const reason = await Promise.race([ended, stopped]);
    if (reason === undefined) return await running;
    controller.abort(new Error(reason));
    if (graceful) await Promise.race([ended, resolveAfter(GRACE)]);
    throw new Error(reason);
  } finally {
    clearTimeout(timer);
    signal?.removeEventListener('abort', onAbort);
  }
}
