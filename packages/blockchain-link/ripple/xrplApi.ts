// A client of XRP Ledger servers, as small as what is asked of them. The public library would connect again
// by itself, behind the back of whoever counts connections.
import { CustomError } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import { openWebsocket, WebsocketClient, type WebsocketOptions } from '../websocketClient';

/** The second version of the interface tells transactions and their surroundings apart. */
const API_VERSION = 2;
const DROPS = 1_000_000;

export const xrpToDrops = (xrp: string | number): string =>
  new BigNumber(xrp).times(DROPS).toFixed(0);

/** What a server refused; `reason` is its own word for it, like "actNotFound". */
export class XrplError extends CustomError {
  constructor(
    readonly reason: string,
    message: string,
  ) {
    super('websocket_error_message', message);
  }
}
export const asXrplError = (error: unknown): XrplError | undefined =>
  error instanceof XrplError ? error : undefined;

/** As a server writes it; the fields depend on its type. */
export type XrplTransaction = {
  TransactionType?: string;
  Account?: string;
  Destination?: string;
  DestinationTag?: number;
  /** Drops, or a record for issued currencies. */
  DeliverMax?: unknown;
  Amount?: unknown;
  Fee?: string;
  Flags?: number;
  Sequence?: number;
  /** Seconds since the beginning of the year 2000. */
  date?: number;
  ledger_index?: number;
};
export type XrplMetadata = { TransactionResult?: string; delivered_amount?: unknown };

/** A transaction among others, or alone. */
export type XrplEntry = {
  hash?: string;
  tx_json?: XrplTransaction;
  meta?: XrplMetadata | string;
  ledger_index?: number;
};

export type XrplEvents = {
  ledgerClosed: { ledger_index: number; ledger_hash: string };
  transaction: XrplEntry & { type: string; engine_result?: string };
};

type Message = {
  id?: string | number;
  type?: string;
  status?: string;
  result?: unknown;
  error?: string;
  error_message?: string;
};

function parse(raw: string): Message {
  try {
    return JSON.parse(raw) ?? {};
  } catch {
    return {};
  }
}

export class XrplApi extends WebsocketClient<XrplEvents> {
  /** Whether somebody waits for events: without any, an idle connection ends. */
  isFollowed = false;

  protected override createWebsocket(): WebSocket {
    return openWebsocket(this.options);
  }

  request<T>(command: string, fields: object = {}): Promise<T> {
    return this.send({ command, api_version: API_VERSION, ...fields }) as Promise<T>;
  }

  protected override ping(): Promise<unknown> {
    return this.request('ping');
  }

  protected override async onPing(): Promise<void> {
    if (this.isFollowed || this.options.keepAlive) await this.ping();
    else this.disconnect();
  }

  protected override onMessage(raw: string): void {
    const message = parse(raw);
    const { id, type, status, result, error = '', error_message } = message;
    if (type === 'ledgerClosed') this.emit(type, message as XrplEvents['ledgerClosed']);
    else if (type === 'transaction') this.emit(type, message as XrplEvents['transaction']);
    else if (id === undefined) return;
    else if (status === 'success') this.resolveRequest(Number(id), result);
    else this.rejectRequest(Number(id), new XrplError(error, error_message || error));
  }
}

export const getXrplApi = (url: string, options: Omit<WebsocketOptions, 'url'>): XrplApi =>
  new XrplApi({ url, ...options });
