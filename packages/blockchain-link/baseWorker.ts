import {
  CustomError,
  type LinkMessage,
  type LinkWorkerSettings,
  MESSAGES,
  type ProxySettings,
  RESPONSES,
} from '@korvel/blockchain-link-types';
import { LinkWorkerState } from './workerState';

/** "worker" when this code runs in a thread of its own. */
export const CONTEXT: 'worker' | 'main' = 'WorkerGlobalScope' in globalThis ? 'worker' : 'main';

export type WorkerEvent = { data: LinkMessage & { settings?: LinkWorkerSettings } };

/** What the main side sees of a worker: as much as of a platform's thread. */
export type LinkWorker = {
  postMessage: (message: unknown) => void;
  onmessage: ((event: { data: LinkMessage }) => void) | null;
  onerror: ((event: unknown) => void) | null;
  terminate?: () => void;
};

/** Whoever asked for a proxy must not be connected without one, and no platform here has any. */
function createProxyAgent(proxy: ProxySettings | undefined): undefined {
  if (proxy) throw new CustomError('This platform cannot connect through a proxy');
}

export abstract class BaseWorker<Api> implements LinkWorker {
  onmessage: LinkWorker['onmessage'] = null;
  onerror: LinkWorker['onerror'] = null;
  settings: LinkWorkerSettings = { name: '', server: [] };
  api: Api | undefined;
  proxyAgent: unknown;
  readonly state = new LinkWorkerState();
  private connecting: Promise<Api> | undefined;
  private isTerminated = false;

  constructor() {
    // Once the main side has had time to listen.
    setTimeout(() => this.post({ type: MESSAGES.HANDSHAKE }), 0);
  }

  protected abstract tryConnect(url: string): Promise<Api>;
  protected abstract isConnected(api: Api | undefined): boolean;
  abstract disconnect(): void;

  /** Requests that come together share one connection. */
  connect = async (): Promise<Api> => {
    if (this.api && this.isConnected(this.api)) return this.api;
    // Its close may not have been told yet; it must not be taken for the next connection's.
    if (this.api) this.disconnect();
    this.connecting ??= this.connectAny().finally(() => {
      this.connecting = undefined;
    });
    return this.connecting;
  };

  /** Tries the servers in turn, beginning with the one that worked last. */
  private async connectAny(): Promise<Api> {
    const { server, proxy } = this.settings;
    const last = Math.max(0, server.indexOf(this.state.url));
    let failure: unknown = new CustomError('No backend is configured');
    for (const url of [...server.slice(last), ...server.slice(0, last)]) {
      try {
        this.proxyAgent = createProxyAgent(proxy);
        const api = await this.tryConnect(url);
        this.api = api;
        this.state.url = url;
        if (this.isTerminated) {
          this.cleanup();
          throw new CustomError('The link was closed');
        }
        return api;
      } catch (error) {
        failure = error;
        if (this.isTerminated) break;
      }
    }
    throw failure;
  }

  post(message: LinkMessage): void {
    if (CONTEXT === 'worker') globalThis.postMessage(message);
    else this.onmessage?.({ data: message });
  }

  errorResponse(id: number | undefined, error: unknown): void {
    const { code = '', message = String(error) } = error as Partial<CustomError>;
    this.post({ id, type: RESPONSES.ERROR, payload: { code: String(code), message } });
  }

  /** Answers whether the message was the base's own business. */
  async messageHandler({ data }: WorkerEvent): Promise<boolean> {
    const { id, type, payload } = data;
    const answer = (name: keyof typeof RESPONSES, result: unknown) =>
      this.post({ id, type: RESPONSES[name], payload: result });
    try {
      switch (type) {
        case MESSAGES.HANDSHAKE:
          this.settings = data.settings ?? this.settings;
          return true;
        case MESSAGES.CONNECT:
          await this.connect();
          answer('CONNECT', true);
          return true;
        case MESSAGES.DISCONNECT:
          this.disconnect();
          answer('DISCONNECT', true);
          return true;
        case MESSAGES.SET_PROXY:
          this.settings = { ...this.settings, proxy: payload as ProxySettings | undefined };
          answer('SET_PROXY', true);
          return true;
        default:
          return false;
      }
    } catch (error) {
      this.errorResponse(id, error);
      return true;
    }
  }

  postMessage = (message: unknown): void => {
    void this.messageHandler({ data: message as LinkMessage });
  };

  cleanup(): void {
    this.api = undefined;
    // They were listeners on the connection that is gone.
    this.state.clearSubscriptions();
  }

  terminate(): void {
    this.isTerminated = true;
    this.onmessage = null;
    this.cleanup();
  }
}
