import type { ProxySettings } from '@korvel/blockchain-link-types';
import type { BackendSettings, CoinInfo } from '../data/coinInfo';
import { TypedError } from '../errors';
import { Blockchain, type BlockchainOptions, type ConnectOptions } from './Blockchain';
import { findWorker } from './workers';

type Request = Pick<BlockchainOptions, 'coinInfo' | 'identity' | 'postMessage'>;

/** The live backends, one for each coin and identity, and the servers that the user chose. */
export class BackendManager {
  private readonly backends = new Map<string, Blockchain>();
  private readonly custom = new Map<string, BackendSettings | undefined>();
  private proxy: ProxySettings | undefined;

  private getKey(shortcut: string, identity = ''): string {
    return `${shortcut}/${identity}`;
  }

  private getAll(shortcut: string): Blockchain[] {
    return [...this.backends.values()].filter(({ coinInfo }) => coinInfo.shortcut === shortcut);
  }

  get(shortcut: string, identity?: string): Blockchain | undefined {
    return this.backends.get(this.getKey(shortcut, identity));
  }

  setCustom(shortcut: string, settings: BackendSettings | undefined): void {
    this.custom.set(shortcut, settings);
  }

  /** The user's choice, else the coin's own. */
  getSettings({ shortcut, blockchainLink }: CoinInfo): BackendSettings | undefined {
    return this.custom.get(shortcut) ?? blockchainLink;
  }

  isSupported(coinInfo: CoinInfo): boolean {
    const settings = this.getSettings(coinInfo);
    return !!settings?.url.length && !!findWorker(settings.type);
  }

  private getUsableSettings(coinInfo: CoinInfo): BackendSettings {
    const settings = this.getSettings(coinInfo);
    if (!settings || !this.isSupported(coinInfo)) throw TypedError('Backend_NotSupported');
    return settings;
  }

  async getOrConnect(request: Request, options?: ConnectOptions): Promise<Blockchain> {
    const { coinInfo, identity } = request;
    const backend = this.get(coinInfo.shortcut, identity) ?? this.add(request);
    await backend.connect(options);
    return backend;
  }

  private add(request: Request): Blockchain {
    const { coinInfo, identity } = request;
    const key = this.getKey(coinInfo.shortcut, identity);
    const backend = new Blockchain({
      ...request,
      settings: this.getUsableSettings(coinInfo),
      proxy: this.proxy,
      onDisconnect: () => this.backends.delete(key),
    });
    this.backends.set(key, backend);
    return backend;
  }

  /** All try, also when one of them fails. */
  async reconnectAll(coinInfo: CoinInfo): Promise<void> {
    const backends = this.getAll(coinInfo.shortcut);
    if (!backends.length) return;
    if (!this.isSupported(coinInfo)) for (const backend of backends) backend.disconnect();
    const settings = this.getUsableSettings(coinInfo);
    await Promise.all(backends.map((backend) => backend.reconnect(settings, this.proxy)));
  }

  /** Holds for connections that are made from now on. */
  async updateProxy(proxy: ProxySettings | undefined): Promise<void> {
    this.proxy = proxy;
    await Promise.all([...this.backends.values()].map((backend) => backend.setProxy(proxy)));
  }

  dispose(): void {
    for (const backend of this.backends.values()) backend.dispose();
    this.backends.clear();
  }
}
