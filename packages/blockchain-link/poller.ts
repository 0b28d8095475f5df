import type { SubscriptionAnswer } from '@korvel/blockchain-link-types';
import type { Context } from './baseWorker';
import { Requester } from './requester';

/** A backend that tells nothing unasked: it is asked again and again, as long as it is in use. */
export class Poller extends Requester {
  private readonly timers = new Map<string, ReturnType<typeof setInterval>>();

  /** Asks at once and then regularly. A question that fails is asked again the next time. */
  poll(name: string, interval: number, ask: () => Promise<void>): void {
    this.stopPolling(name);
    const attempt = () => void ask().catch(() => {});
    this.timers.set(name, setInterval(attempt, interval));
    attempt();
  }

  stopPolling(name: string): void {
    clearInterval(this.timers.get(name));
    this.timers.delete(name);
  }

  override disconnect(): void {
    for (const name of [...this.timers.keys()]) this.stopPolling(name);
    super.disconnect();
  }
}

/** Subscribes to what is found by asking. Whoever asks for it again gets the same. */
export async function startPolling<Api extends Poller>(
  { connect, state }: Context<Api>,
  name: string,
  interval: number,
  ask: (api: Api) => Promise<void>,
): Promise<SubscriptionAnswer> {
  if (state.getSubscription(name)) return { subscribed: true };
  state.addSubscription(name);
  try {
    const api = await connect();
    // The flags of a lost connection are cleared, also while a new one opens.
    state.addSubscription(name);
    api.poll(name, interval, () => ask(api));
    return { subscribed: true };
  } catch (error) {
    state.removeSubscription(name);
    throw error;
  }
}

export async function stopPolling<Api extends Poller>(
  { connect, state }: Context<Api>,
  name: string,
): Promise<void> {
  if (!state.getSubscription(name)) return;
  state.removeSubscription(name);
  (await connect()).stopPolling(name);
}
