import type { MessagesSchema } from '@korvel/messages';
import { allowUnusualPath } from '../accounts';
import type { Call } from '../call';
import { dataError, ensure } from '../failure';
import { HARDENED, hardened } from '../keys/path';
import type { ScriptType } from './addresses';
import { COINS, type Coin } from './coins';

/** A path's first number, its purpose, tells which kinds of addresses stand below it. */
const PURPOSES: Record<number, readonly ScriptType[]> = {
  44: ['SPENDADDRESS'],
  // The purposes 45 and 48 belong to shared wallets.
  45: ['SPENDADDRESS'],
  48: ['SPENDADDRESS', 'SPENDP2SHWITNESS', 'SPENDWITNESS'],
  49: ['SPENDP2SHWITNESS'],
  84: ['SPENDWITNESS'],
  86: ['SPENDTAPROOT'],
  10025: ['SPENDTAPROOT'],
};
/** UnlockPath alone opens this purpose: a wallet that mixes coins must not be looked into by accident. */
const PROTECTED_PURPOSE = hardened(10025);

const BITCOIN_ONLY = ['Bitcoin', 'Testnet', 'Regtest'];

export function findCoin(call: Call, name = 'Bitcoin'): Coin {
  const coin = COINS.find((known) => known.name === name);
  const isMissing = call.state.firmware?.isBitcoinOnly && !BITCOIN_ONLY.includes(name);
  if (!coin || isMissing) throw dataError('Unsupported coin type');
  return coin;
}

/** The device refuses an unusual path, or asks about it when the user has loosened the checks. */
export async function checkPath(
  call: Call,
  coin: Coin,
  path: readonly number[],
  /** The type is missing when the kind of address does not matter yet. */
  scriptType?: MessagesSchema.InternalInputScriptType,
): Promise<void> {
  const [purpose = 0, coinType] = path;
  if (purpose === PROTECTED_PURPOSE) {
    const unlocked = call.unlockedPath;
    ensure(
      unlocked?.every((index, at) => path[at] === index),
      'Forbidden key path',
    );
    return;
  }
  const kinds = purpose >= HARDENED ? PURPOSES[purpose - HARDENED] : undefined;
  const isKind =
    !scriptType || scriptType === 'SPENDMULTISIG' || kinds?.includes(scriptType as ScriptType);
  const isCoin = coinType === hardened(coin.slip44) || purpose === hardened(45);
  if (kinds && isKind && isCoin && path.length <= 6) return;
  await allowUnusualPath(call, path);
}
