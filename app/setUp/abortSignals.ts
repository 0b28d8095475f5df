type Controller = { prototype: AbortController };
type Signal = { prototype: AbortSignal };

/** The phone's own signals neither keep the reason of an abort nor throw it. */
export function completeAbortSignals({ prototype: controller }: Controller, { prototype }: Signal) {
  const { abort } = controller;
  controller.abort = function (reason = new DOMException('Aborted', 'AbortError')) {
    // Before the listeners run: they ask for it.
    if (!this.signal.aborted) Object.defineProperty(this.signal, 'reason', { value: reason });
    abort.call(this);
  };
  prototype.throwIfAborted = function () {
    if (this.aborted) throw this.reason;
  };
}
