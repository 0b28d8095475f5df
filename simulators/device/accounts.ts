// Paths and addresses are treated alike for the accounts of every coin.
import type { Call } from './call';
import { dataError } from './failure';
import { formatPath, HARDENED, hardened } from './keys/path';

/** Writes "bc1q cr8t e4kr …", which can be compared without losing one's place. */
export const inGroups = (address: string) => address.replace(/(.{4})(?=.)/g, '$1 ');

/** Writes "Bitcoin #1", the name that the user knows an account by. */
export const accountName = (coin: string, path: readonly number[], level = 2) => {
  const account = path[level];
  return account === undefined ? coin : `${coin} #${(account % HARDENED) + 1}`;
};

type Shown = { address: string; coin: string; path: readonly number[]; chunkify?: boolean };

export const showAddress = (call: Call, { address, coin, path, chunkify }: Shown) =>
  call.confirm({
    code: 'ButtonRequest_Address',
    name: 'show_address',
    title: 'Receive address',
    lines: [{ label: accountName(coin, path), text: chunkify ? inGroups(address) : address }],
  });

/** The device refuses an unusual path, or asks about it when the user has loosened the checks. */
export async function allowUnusualPath(call: Call, path: readonly number[]): Promise<void> {
  if (call.state.safetyChecks === 'Strict') throw dataError('Forbidden key path');
  await call.confirm({
    code: 'ButtonRequest_UnknownPath',
    name: 'path_warning',
    title: 'Unusual path. Continue anyway?',
    lines: [{ text: formatPath(path) }],
  });
}

/** Accounts of these coins all stand below m/44'/coin'. */
export async function checkCoinPath(
  call: Call,
  path: readonly number[],
  coinTypes: readonly number[],
): Promise<void> {
  const isUsual =
    path.length <= 6 &&
    path[0] === hardened(44) &&
    coinTypes.some((type) => path[1] === hardened(type));
  if (!isUsual) await allowUnusualPath(call, path);
}
