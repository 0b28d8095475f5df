import { getNetwork, isTestnet } from '@velto-common/wallet-config';
import type {
  Account,
  AccountBackendType,
  AccountKey,
  AccountTransaction,
  KorvelDevice,
  StaticSessionId,
} from '@velto-common/wallet-types';
import type { NetworkFeature, NetworkSymbol, NetworkType } from '@velto-networks/core';

export { isTestnet };

type AccountKeyParts = {
  accountDescriptor: string;
  networkSymbol: NetworkSymbol;
  deviceStaticSessionId: StaticSessionId;
};

export const createAccountKey = ({
  accountDescriptor,
  networkSymbol,
  deviceStaticSessionId,
}: AccountKeyParts): AccountKey => `${accountDescriptor}-${networkSymbol}-${deviceStaticSessionId}`;

export function parseAccountKey(key: AccountKey): AccountKeyParts {
  const [accountDescriptor = '', networkSymbol = '', ...wallet] = key.split('-');
  return {
    accountDescriptor,
    networkSymbol: networkSymbol as NetworkSymbol,
    deviceStaticSessionId: wallet.join('-') as StaticSessionId,
  };
}

/**
 * On EVM networks each wallet asks over a connection of its own, so that a server can't tell that a
 * hidden wallet belongs to the same person. Other networks share one, which needs no name.
 */
export const tryGetAccountIdentity = ({
  networkType,
  deviceState,
}: {
  networkType: NetworkType;
  deviceState?: StaticSessionId;
}): string | undefined => (networkType === 'ethereum' ? deviceState : undefined);

export const getAccountIdentity = (account: Account): string | undefined =>
  tryGetAccountIdentity(account);

export const isEvmNetwork = (symbol: NetworkSymbol): boolean =>
  getNetwork(symbol).networkType === 'ethereum';

/** Watch-only accounts of these networks are imported by their address, others by an extended key. */
export const isAddressBasedNetwork = (networkType: NetworkType): boolean =>
  networkType !== 'bitcoin' && networkType !== 'cardano';

/** Backends that the device-connect library asks. */
export const isKorvelConnectBackendType = (backendType?: AccountBackendType): boolean =>
  backendType !== 'coinjoin';

/** Nodes without an indexer behind them: they know an account's history for a recent window only. */
export const isDirectRpcBackendType = (backendType?: AccountBackendType): boolean =>
  backendType === 'evm-rpc';

export const hasNetworkFeatures = (account: Account, feature: NetworkFeature): boolean =>
  getNetwork(account.symbol).features.includes(feature);

export const isAccountFailed = (account: Pick<Account, 'failed'>): boolean =>
  account.failed === true;

export const findAccountsByNetwork = (symbol: NetworkSymbol, accounts: readonly Account[]) =>
  accounts.filter((account) => account.symbol === symbol);

export const findAccountDevice = <Device extends Pick<KorvelDevice, 'state'>>(
  account: Account,
  devices: readonly Device[],
): Device | undefined =>
  devices.find((device) => device.state?.staticSessionId === account.deviceState);

export const getAccountAddresses = ({ addresses }: Pick<Account, 'addresses'>) =>
  addresses ? [...addresses.unused, ...addresses.used, ...addresses.change] : [];

// An account has hundreds of addresses and a history thousands of inputs to look up in them.
const addressSets = new WeakMap<NonNullable<Account['addresses']>, Set<string>>();

function getAddressSet(addresses: NonNullable<Account['addresses']>): Set<string> {
  let set = addressSets.get(addresses);
  if (!set) {
    set = new Set(getAccountAddresses({ addresses }).map(({ address }) => address));
    addressSets.set(addresses, set);
  }
  return set;
}

function ownsAddress({ addresses, descriptor, networkType }: Account, address: string): boolean {
  if (addresses) return getAddressSet(addresses).has(address);
  return networkType === 'ethereum'
    ? descriptor.toLowerCase() === address.toLowerCase()
    : descriptor === address;
}

export const findAccountsByAddress = (
  symbol: NetworkSymbol,
  address: string,
  accounts: readonly Account[],
) => accounts.filter((account) => account.symbol === symbol && ownsAddress(account, address));

/** The one account that every input belongs to. */
export function findTransactionSenderAccount(
  { symbol, details }: Pick<AccountTransaction, 'symbol' | 'details'>,
  accounts: readonly Account[],
): Account | undefined {
  let sender: Account | undefined;
  for (const { addresses } of details.vin) {
    if (!addresses?.length) return undefined;
    for (const address of addresses) {
      const [owner] = findAccountsByAddress(symbol, address, accounts);
      if (!owner || (sender && sender.key !== owner.key)) return undefined;
      sender = owner;
    }
  }
  return sender;
}

/** By network in the order of `symbols`, then by type in the network's own order, then by index. */
export function compareAccountsByCoin(
  a: Account,
  b: Account,
  symbols: readonly NetworkSymbol[],
): number {
  const byNetwork = symbols.indexOf(a.symbol) - symbols.indexOf(b.symbol);
  if (byNetwork) return byNetwork;
  // The normal type isn't listed: its position is -1, before all others.
  const types = Object.keys(getNetwork(a.symbol).accountTypes);
  return types.indexOf(a.accountType) - types.indexOf(b.accountType) || a.index - b.index;
}

export const sortByCoin = (accounts: readonly Account[], symbols: readonly NetworkSymbol[]) =>
  [...accounts].sort((a, b) => compareAccountsByCoin(a, b, symbols));

/** Why an account that a node without an indexer serves shows no history. */
export function getDirectRpcHistoryState(
  account: Account,
): 'unscanned' | 'recentWindowEmpty' | undefined {
  if (account.networkType !== 'ethereum' || !isDirectRpcBackendType(account.backendType))
    return undefined;
  if (account.history.total === -1) return 'unscanned';
  const hasOlderHistory = account.misc.olderHistoryFrom !== undefined;
  return account.history.total === 0 && hasOlderHistory ? 'recentWindowEmpty' : undefined;
}
