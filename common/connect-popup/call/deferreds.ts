import { createDeferred, type Deferred } from '@korvel/utils';

/** One place that holds at most one promise to be kept; it is empty again once that is settled. */
function createSlot<Result>(id: string) {
  let held: Deferred<Result, string> | undefined;
  const fill = (): Deferred<Result, string> => {
    const deferred = createDeferred<Result, string>(id);
    const settle =
      <Value>(act: (value: Value) => void) =>
      (value: Value) => {
        if (held === made) held = undefined;
        act(value);
      };
    const made: Deferred<Result, string> = {
      ...deferred,
      resolve: settle(deferred.resolve),
      reject: settle(deferred.reject),
    };
    deferred.promise.catch(() => {}); // whoever awaits it hears of it all the same
    held = made;
    return made;
  };
  return {
    get: (recreate = false) => (recreate || !held ? fill() : held),
    peek: () => held,
  };
}

const call = createSlot<unknown>('popup-call');
const permission = createSlot<void>('popup-permission');

/** Settled with the answer of the call in the popup. Each call makes its own, and settles only that. */
export const getPopupCallDeferred = call.get;
/** Settled when the user approves or refuses what a running flow waits for. */
export const getPermissionDeferred = permission.get;

export const isPopupCallPending = (): boolean => call.peek() !== undefined;

/** Waits for the call in the popup to have its answer. */
export const queuePopupCall = async (): Promise<void> => {
  await call.peek()?.promise.catch(() => {});
};
