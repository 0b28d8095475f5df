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
