/** What a holder unlocks with: a new one each time the mutex is given. */
export type Grant = { readonly isGranted: true };

/**
 * Lets one operation on the device run at a time. Clearing the queue frees the mutex under an operation
 * that still runs; its grant is worth nothing then, so that it can't free what somebody else holds.
 */
export class DeviceAccessMutex {
  private holder: Grant | undefined;
  private taskQueue: ((grant: Grant | false) => void)[] = [];
  /** The prioritized request that came last, as long as it waits. */
  private lastPrioritized: ((grant: Grant | false) => void) | undefined;

  get isLocked(): boolean {
    return this.holder !== undefined;
  }

  isHeldWith(grant: Grant): boolean {
    return this.holder === grant;
  }

  /** Resolves with false when the queue was cleared. */
  lock(): Promise<Grant | false> {
    return this.wait(this.taskQueue.length);
  }

  /** At most one waiter goes before. */
  prioritizedLock(): Promise<Grant | false> {
    const place = Math.min(1, this.taskQueue.length);
    const grant = this.wait(place);
    this.lastPrioritized = this.taskQueue[place];
    return grant;
  }

  /** Takes back what the user asked for last, and answers whether that was still waiting. */
  withdrawPrioritized(): boolean {
    const waiting = this.lastPrioritized;
    const place = waiting ? this.taskQueue.indexOf(waiting) : -1;
    if (!waiting || place < 0) return false;
    this.taskQueue.splice(place, 1);
    waiting(false);
    return true;
  }

  private wait(position: number): Promise<Grant | false> {
    if (!this.isLocked) return Promise.resolve(this.give());
    return new Promise((resolve) => this.taskQueue.splice(position, 0, resolve));
  }

  private give(): Grant {
    this.holder = { isGranted: true };
    return this.holder;
  }

  unlock(grant: Grant): void {
    if (!this.isHeldWith(grant)) return;
    const next = this.taskQueue.shift();
    // Straight on to the next in line: a request that comes now can't slip in between.
    if (next) next(this.give());
    else this.holder = undefined;
  }

  clearQueue(): void {
    const waiting = this.taskQueue;
    this.taskQueue = [];
    this.holder = undefined;
    for (const resume of waiting) resume(false);
  }
}

export const deviceAccessMutex = new DeviceAccessMutex();
