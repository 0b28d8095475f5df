import { getCoinInfoOrThrow } from '@korvel/connect';
import { createAddressCache } from '@korvel/utxo';
import type { Account } from '@velto-common/wallet-types';

type ShownAddress = { path: string; address: string };

/** All addresses of an extended key follow from it: a stranger's is found out without a device. */
export function isAddressOfAccount(
  { symbol, descriptor }: Pick<Account, 'symbol' | 'descriptor'>,
  { path, address }: ShownAddress,
): boolean {
  const coin = getCoinInfoOrThrow(symbol);
  if (coin.type !== 'bitcoin') return true;
  const [change, index = 0] = path.split('/').slice(-2).map(Number);
  const derive = createAddressCache(coin.network);
  return derive(descriptor, change ? 'change' : 'receive').getAt(index).address === address;
}
