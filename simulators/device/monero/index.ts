import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { checkCoinPath, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';
import { ensure } from '../failure';
import { deriveMoneroKeys } from './keys';

const COIN_TYPES = [128];

async function keysOf(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  await checkCoinPath(call, path, COIN_TYPES);
  return deriveMoneroKeys(wallet.key('ed25519', path));
}
const toWire = (address: string) => bytesToHex(utf8ToBytes(address));

export const monero: Handlers = {
  async MoneroGetAddress(call, { address_n: path = [], show_display, chunkify, ...rest }) {
    const isPlain = !rest.account && !rest.minor && !rest.payment_id;
    ensure(isPlain, 'Only the address of a whole account can be shown');
    const { address } = await keysOf(call, path);
    if (show_display) await showAddress(call, { address, coin: 'Monero', path, chunkify });
    return ['MoneroAddress', { address: toWire(address) }];
  },

  async MoneroGetWatchKey(call, { address_n: path = [] }) {
    const { view, address } = await keysOf(call, path);
    await call.confirm({
      name: 'get_watchkey',
      title: 'Export watch-only credentials?',
      lines: [{ text: 'Whoever has them sees all payments to this account.' }],
    });
    return ['MoneroWatchKey', { watch_key: bytesToHex(view), address: toWire(address) }];
  },
};
