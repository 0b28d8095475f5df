import type { SubscribedAccount } from '@korvel/blockchain-link-types';

class TimedCache {
  private readonly entries = new Map<string, { value: unknown; end: number }>();

  set(key: string, value: unknown, ttl: number): void {
    this.entries.set(key, { value, end: Date.now() + ttl });
  }

  get<T>(key: string): T | undefined {
    const entry = this.entries.get(key);
    if (entry && entry.end > Date.now()) return entry.value as T;
    this.entries.delete(key);
    return undefined;
  }

  delete(key: string): void {
    this.entries.delete(key);
  }
}

const addressesOf = ({ descriptor, addresses }: SubscribedAccount): string[] => {
  if (!addresses) return [descriptor];
  const { change, used, unused } = addresses;
  return [...change, ...used, ...unused].map(({ address }) => address);
};

/** What a worker's owner wants to hear about. */
export class LinkWorkerState {
  private accounts: SubscribedAccount[] = [];
  private readonly plainAddresses = new Set<string>();
  /** Each address of the accounts, with its account. */
  private owners = new Map<string, SubscribedAccount>();
  private readonly flags = new Map<string, unknown>();
  readonly cache = new TimedCache();
  url = '';

  private setAccounts(accounts: SubscribedAccount[]): void {
    this.accounts = accounts;
    this.owners = new Map(
      accounts.flatMap((account) => addressesOf(account).map((address) => [address, account])),
    );
  }

  addAccounts(added: readonly SubscribedAccount[]): void {
    this.removeAccounts(added);
    this.setAccounts([...this.accounts, ...added]);
  }

  getAccounts(): SubscribedAccount[] {
    return this.accounts;
  }

  removeAccounts(removed: readonly SubscribedAccount[]): void {
    const gone = new Set(removed.map(({ descriptor }) => descriptor));
    this.setAccounts(this.accounts.filter(({ descriptor }) => !gone.has(descriptor)));
  }

  getAccount(descriptorOrAddress: string): SubscribedAccount | undefined {
    return (
      this.accounts.find(({ descriptor }) => descriptor === descriptorOrAddress) ??
      this.owners.get(descriptorOrAddress)
    );
  }

  /** Answers those that were not subscribed yet. */
  addAddresses(addresses: readonly string[]): string[] {
    const known = new Set(this.getAddresses());
    for (const address of addresses) this.plainAddresses.add(address);
    return [...new Set(addresses)].filter((address) => !known.has(address));
  }

  /** Those of all accounts and the plain ones, each once. */
  getAddresses(): string[] {
    return [...new Set([...this.plainAddresses, ...this.owners.keys()])];
  }

  /** Answers those that are still subscribed. */
  removeAddresses(addresses: readonly string[]): string[] {
    for (const address of addresses) this.plainAddresses.delete(address);
    return this.getAddresses();
  }

  addSubscription(name: string, handle: unknown = true): void {
    this.flags.set(name, handle);
  }

  getSubscription<T = true>(name: string): T | undefined {
    return this.flags.get(name) as T | undefined;
  }

  removeSubscription(name: string): void {
    this.flags.delete(name);
  }

  /** A connection took its listeners along; the accounts and addresses are still wanted. */
  clearSubscriptions(): void {
    this.flags.clear();
  }
}
