import type { KestrixEvents } from '@korvel/blockchain-link/testing';
import { now } from '@velto-simulators/chains';
import { type Misdeeds, Refusal } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';
import type { Index, IndexEvents, Method } from './indexed';

/** The price is that of the chain's coin, or of a token if a contract is named. */
export type GetPrice = (
  symbol: string,
  currency: string,
  unixSeconds: number,
  contract?: string,
) => number;

type RatesQuestion = { currencies?: string[]; token?: string };

export const CURRENCIES = ['usd', 'eur', 'gbp', 'czk', 'btc'];

type Message = { id: string; method: string; params?: Record<string, unknown> };
type Subscription = { id: string; params: Record<string, unknown> };

const kinds: Record<string, keyof KestrixEvents> = {
  subscribeBlock: 'block',
  subscribeAddresses: 'notification',
  subscribeFiatRates: 'fiatRates',
  subscribeMempool: 'mempool',
};

/** A session belongs to one client and one chain. */
export class Session {
  private readonly subscriptions = new Map<keyof KestrixEvents, Subscription>();
  private readonly methods: Record<string, Method>;

  constructor(
    private readonly socket: WebSocket,
    private readonly index: Index,
    private readonly getPrice: GetPrice,
    private readonly latency: number,
    private readonly misdeeds: Misdeeds,
  ) {
    this.methods = { ...index.methods, ...this.fiatMethods(), ping: () => ({}) };
    index.events.on('block', this.onBlock).on('transaction', this.onTransaction);
    socket.on('message', (raw) => this.onMessage(String(raw)));
    socket.on('close', () => {
      index.events.off('block', this.onBlock).off('transaction', this.onTransaction);
    });
  }

  private say(id: string, data: unknown): void {
    const speak = () => this.socket.send(JSON.stringify({ id, data }));
    if (this.latency) setTimeout(speak, this.latency);
    else speak();
  }

  private onBlock = (block: IndexEvents['block']): void => {
    const subscription = this.subscriptions.get('block');
    if (subscription) this.say(subscription.id, block);
  };

  watches(address: string): boolean {
    const { addresses } = this.subscriptions.get('notification')?.params ?? {};
    return ((addresses ?? []) as string[]).includes(address);
  }

  private onTransaction = ({ address, tx }: IndexEvents['transaction']): void => {
    if (this.watches(address))
      this.say(this.subscriptions.get('notification')!.id, { address, tx });
    const mempool = this.subscriptions.get('mempool');
    if (mempool) this.say(mempool.id, tx);
  };

  private getRates({ currencies = CURRENCIES, token }: RatesQuestion, time = now()) {
    const { symbol } = this.index;
    const rates = currencies.map((code) => [code, this.getPrice(symbol, code, time, token)]);
    return { ts: time, rates: Object.fromEntries(rates) };
  }

  /** The client hears the price in the currency that it has asked for. */
  tellRates(): void {
    const subscription = this.subscriptions.get('fiatRates');
    if (!subscription) return;
    const { currency } = subscription.params;
    const { rates } = this.getRates({ currencies: currency ? [String(currency)] : undefined });
    this.say(subscription.id, { rates });
  }

  private fiatMethods(): Record<string, Method> {
    return {
      getCurrentFiatRates: (question: RatesQuestion) => this.getRates(question),
      getFiatRatesForTimestamps: (params: RatesQuestion & { timestamps: number[] }) => ({
        tickers: params.timestamps.map((time) => this.getRates(params, time)),
      }),
      getFiatRatesTickersList: ({ timestamp = now() }: { timestamp?: number }) => ({
        ts: timestamp,
        available_currencies: CURRENCIES,
      }),
    };
  }

  private answer({ id, method, params = {} }: Message): unknown {
    const kind = kinds[method] ?? kinds[method.replace(/^uns/, 's')];
    if (kind && method.startsWith('subscribe')) {
      this.subscriptions.set(kind, { id, params });
      return { subscribed: true };
    }
    if (kind) {
      this.subscriptions.delete(kind);
      return { subscribed: false };
    }
    const handle = Object.hasOwn(this.methods, method) ? this.methods[method] : undefined;
    if (!handle) throw new Refusal(`Unknown method ${method}`);
    return handle(params as never);
  }

  private async onMessage(raw: string): Promise<void> {
    const message: Message = JSON.parse(raw);
    try {
      const outcome = await this.misdeeds.commit(message.method, () => this.answer(message));
      if ('answer' in outcome) this.say(message.id, outcome.answer);
      else if (outcome.silence === 'closed') this.socket.terminate();
    } catch (error) {
      if (!(error instanceof Refusal)) console.error(error);
      this.say(message.id, { error: { message: (error as Error).message } });
    }
  }
}
