type Events = Record<string, unknown>;
type Listener<T> = (payload: T) => void;

/** Events with typed payloads. One listener that throws does not keep the others from hearing. */
export class TypedEmitter<E extends object = Events> {
  private readonly listeners = new Map<keyof E, Set<Listener<never>>>();

  on<K extends keyof E>(event: K, listener: Listener<E[K]>): this {
    const known = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, known.add(listener as Listener<never>));
    return this;
  }

  once<K extends keyof E>(event: K, listener: Listener<E[K]>): this {
    const onEvent: Listener<E[K]> = (payload) => {
      this.off(event, onEvent);
      listener(payload);
    };
    return this.on(event, onEvent);
  }

  off<K extends keyof E>(event: K, listener: Listener<E[K]>): this {
    this.listeners.get(event)?.delete(listener as Listener<never>);
    return this;
  }

  emit<K extends keyof E>(
    event: K,
    ...[payload]: undefined extends E[K] ? [payload?: E[K]] : [payload: E[K]]
  ): boolean {
    const known = [...(this.listeners.get(event) ?? [])];
    for (const listener of known) {
      try {
        (listener as Listener<E[K] | undefined>)(payload);
      } catch (error) {
        // Report it where unhandled errors are reported, and go on.
        queueMicrotask(() => {
          throw error;
        });
      }
    }
    return known.length > 0;
  }

  listenerCount(event: keyof E): number {
    return this.listeners.get(event)?.size ?? 0;
  }

  removeAllListeners(event?: keyof E): this {
    if (event === undefined) this.listeners.clear();
    else this.listeners.delete(event);
    return this;
  }
}
