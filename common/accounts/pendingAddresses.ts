import type { AccountAddresses, LinkAccountInfo } from '@korvel/blockchain-link-types';
import type { Account } from '@velto-common/wallet-types';
import { isPending, substituteBip43Path } from '@velto-common/wallet-utils';

/** In how many pending transactions each address occurs. */
function countPendingTransfers(transactions: LinkAccountInfo['history']['transactions'] = []) {
  const counts = new Map<string, number>();
  for (const { details } of transactions.filter(isPending)) {
    const addresses = [...details.vin, ...details.vout].flatMap((side) => side.addresses ?? []);
    for (const address of new Set(addresses)) counts.set(address, (counts.get(address) ?? 0) + 1);
  }
  return counts;
}

export function enhanceAddresses(
  { addresses, history, page }: Pick<LinkAccountInfo, 'addresses' | 'history' | 'page'>,
  account: Pick<Account, 'networkType' | 'addresses'> & { index?: number },
): AccountAddresses | undefined {
  if (!addresses) return undefined;
  if (account.networkType === 'cardano') {
    const withIndex = (list: AccountAddresses['used']) =>
      list.map((address) => ({
        ...address,
        path: substituteBip43Path(address.path, account.index),
      }));
    return {
      used: withIndex(addresses.used),
      unused: withIndex(addresses.unused),
      change: withIndex(addresses.change),
    };
  }
  if (account.networkType !== 'bitcoin') return addresses;
  // Only the first page shows which transactions are pending.
  if (page?.index !== 1) return account.addresses ?? addresses;

  const pending = countPendingTransfers(history.transactions);
  if (!pending.size) return addresses;
  return {
    ...addresses,
    // Backends count confirmed transfers: without this, a change address would be used twice.
    change: addresses.change.map((address) => ({
      ...address,
      transfers: address.transfers || pending.get(address.address) || 0,
    })),
  };
}
