import type { DecodedMessage, MessageRecord } from '@korvel/messages';
import type { Handlers } from './call';
import { Unplugged } from './failure';
import { after } from './timers';

export type Request = DecodedMessage & {
  /** The encrypted protocol can hold several wallets open, and this number tells which one is meant. */
  walletSession?: number;
};

/** An inbox holds what a host has said and the device has not taken up yet. */
export class Inbox {
  private readonly requests: Request[] = [];
  private waiting: { resolve: () => void; reject: (error: Error) => void }[] = [];
  private readonly closing = new AbortController();

  private get isClosed() {
    return this.closing.signal.aborted;
  }

  put(request: Request) {
    this.requests.push(request);
    for (const { resolve } of this.waiting.splice(0)) resolve();
  }

  /** Resolves when there is something to take, and leaves it there. */
  arrival(): Promise<void> {
    if (this.isClosed) return Promise.reject(new Unplugged());
    if (this.requests.length) return Promise.resolve();
    return new Promise((resolve, reject) => this.waiting.push({ resolve, reject }));
  }

  async next(): Promise<Request> {
    await this.arrival();
    return this.requests.shift() as Request;
  }

  /** Puts back a request that has ended another one and is to be served itself. */
  putBack(request: Request) {
    this.requests.unshift(request);
  }

  /** Lets time pass in which nothing is taken, unless the cable is pulled. */
  pause(milliseconds: number): Promise<void> {
    if (milliseconds <= 0) return Promise.resolve();
    return new Promise((resolve, reject) => {
      const { signal } = this.closing;
      const stop = after(milliseconds, () => {
        signal.removeEventListener('abort', leave);
        resolve();
      });
      const leave = () => {
        stop();
        reject(new Unplugged());
      };
      if (this.isClosed) leave();
      else signal.addEventListener('abort', leave, { once: true });
    });
  }

  close() {
    this.closing.abort();
    for (const { reject } of this.waiting.splice(0)) reject(new Unplugged());
  }
}

/** A host sits at the other end, whatever protocol it speaks. */
export type Host = {
  protocol: 'v1' | 'khp';
  inbox: Inbox;
  answer: (type: string, message: MessageRecord) => void;
  /** A host may ask for everything, unless it has to make itself known first. */
  handlers?: (usual: Handlers) => Handlers;
};
