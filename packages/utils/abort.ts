/** The phone's AbortController may drop the reason of an abort. This one's signal always has it. */
export function createAbortController(): AbortController {
  const controller = new AbortController();
  const abort = controller.abort.bind(controller);
  controller.abort = (reason?: unknown) => {
    if (!controller.signal.aborted && reason !== undefined)
      Object.defineProperty(controller.signal, 'reason', { value: reason, configurable: true });
    abort(reason);
  };
  return controller;
}
