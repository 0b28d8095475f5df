// To which pool an account's stake goes, and to which representative its vote. Ids of representatives
// come in two published forms, CIP-105 and CIP-129; here all are told in the second one.
import { CardanoDRepType } from '@korvel/messages';
import { bytesToHex } from '@korvel/utils';
import { bech32 } from '@scure/base';
import type { CardanoPool } from '@velto-common/earn-staking-api';
import { EVERSTAKE_POOLS } from '@velto-common/wallet-config';
import { CARDANO_EVERSTAKE_STAKING_POOL } from '@velto-common/wallet-constants';
import type { Account, StakeType } from '@velto-common/wallet-types';

export const CARDANO_ALWAYS_ABSTAIN_DREP_ID = 'drep_always_abstain';
export const DEFAULT_VOTING_OPTION = { type: 'abstain' } as const;

/**
 * A subtype that isn't listed gives undefined, so a caller has to be ready for a transaction that
 * is no staking.
 */
export const subtypeToStakeTypeMap: Readonly<Record<string, StakeType | undefined>> = {
  stake_delegation: 'stake',
  stake_registration: 'stake',
  stake_deregistration: 'unstake',
  withdrawal: 'claim',
};

const { KEY_HASH, SCRIPT_HASH } = CardanoDRepType;
type DrepCredential = {
  type: CardanoDRepType.KEY_HASH | CardanoDRepType.SCRIPT_HASH;
  hex: string;
};

/**
 * The hash alone, as CIP-105 has it. CIP-129 puts one header byte before it, which makes 29.
 */
const HASH_BYTES = 28;
const KEY_HEADER = 0x22;
const SCRIPT_HEADER = 0x23;

/**
 * Throws on text that isn't bech32, so callers have to catch. The false lifts the usual limit of
 * 90 characters.
 */
function readBech32(text: string) {
  const { prefix, words } = bech32.decode(text as `${string}1${string}`, false);
  return { prefix, bytes: bech32.fromWords(words) };
}

/**
 * Without a header only the prefix tells a key from a script. Any other length or prefix gives
 * null.
 */
export function decodeDrepCip105Payload(bytes: Uint8Array, prefix: string): DrepCredential | null {
  if (bytes.length !== HASH_BYTES) return null;
  const hex = bytesToHex(bytes);
  if (prefix === 'drep' || prefix === 'drep_vkh') return { type: KEY_HASH, hex };
  return prefix === 'drep_script' ? { type: SCRIPT_HASH, hex } : null;
}

function decodeCardanoDrepId(id: string): DrepCredential | null {
  try {
    const { prefix, bytes } = readBech32(id);
    // Both forms begin with "drep": only the length tells them apart.
    if (bytes.length !== HASH_BYTES + 1) return decodeDrepCip105Payload(bytes, prefix);
    const [header] = bytes;
    if (prefix !== 'drep' || (header !== KEY_HEADER && header !== SCRIPT_HEADER)) return null;
    return {
      type: header === KEY_HEADER ? KEY_HASH : SCRIPT_HASH,
      hex: bytesToHex(bytes.subarray(1)),
    };
  } catch {
    return null;
  }
}

/**
 * Two hex digits make a byte: a key hash that begins with "ab" becomes 0x22, 0xab and so on, 29
 * bytes in all.
 */
function encodeDrepId({ type, hex }: DrepCredential): string {
  const header = type === KEY_HASH ? KEY_HEADER : SCRIPT_HEADER;
  const hash = hex.match(/../g)?.map((byte) => Number.parseInt(byte, 16)) ?? [];
  return bech32.encode('drep', bech32.toWords(Uint8Array.from([header, ...hash])), false);
}

/**
 * Null for what can't be decoded, such as "drep_always_abstain", which has no bech32 separator.
 */
function normalizeDrepId(id: string): string | null {
  const credential = decodeCardanoDrepId(id);
  return credential && encodeDrepId(credential);
}

/**
 * Encoding gives lower case, so an id all in capitals passes too. One in the CIP-105 form comes
 * back changed and fails.
 */
export const isCardanoDrepIdCip129 = (id: string): boolean =>
  normalizeDrepId(id) === id.toLowerCase();

export function areCardanoDrepIdsEqual(
  a: string | null | undefined,
  b: string | null | undefined,
): boolean {
  // Two missing ids don't count as equal.
  if (!a || !b) return false;
  // Has to come before decoding: an id that can't be decoded still equals itself.
  if (a === b) return true;
  const normal = normalizeDrepId(a);
  // Without the check for null, two different ids that can't be decoded would be equal.
  return normal !== null && normalizeDrepId(b) === normal;
}

export function getCardanoAccountDrepId(account: Account): string | null {
  const drep = account.networkType === 'cardano' ? account.misc.staking.drep : null;
  if (!drep?.drep_id) return null;
  const credential = decodeCardanoDrepId(drep.drep_id);
  if (!credential) return drep.drep_id;
  // The flag overrules the decoded type, since a CIP-105 id with the prefix "drep" is read as a
  // key hash. The spread must come first for that.
  return encodeDrepId(drep.has_script ? { ...credential, type: SCRIPT_HASH } : credential);
}

export const getCardanoAccountPoolId = (account: Account): string | undefined =>
  (account.networkType === 'cardano' && account.misc.staking.poolId) || undefined;

type PoolChoice = { hex: string; bech32: string };

/** Nothing for an id that can't be one, whoever told it. */
function choose(id: string): PoolChoice | undefined {
  try {
    return { hex: bytesToHex(readBech32(id).bytes), bech32: id };
  } catch {
    return undefined;
  }
}

/** A pool that is full pays less to all in it: the emptiest one is best. */
export function selectBestCardanoPool(
  candidates: readonly CardanoPool[] | undefined,
  currentPoolId?: string,
): PoolChoice {
  // Sorts a copy, because sort would reorder the caller's list.
  const byRoom = [...(candidates ?? [])].sort((a, b) => a.saturation - b.saturation);
  const ids = byRoom.map(({ id }) => id);
  // With A at 0.9, B at 0.2 and A as the current pool, the ids are tried as A, B, A. A current
  // pool that is in neither list is dropped, and B wins.
  const isKept = !!currentPoolId && [...EVERSTAKE_POOLS, ...ids].includes(currentPoolId);
  for (const id of isKept ? [currentPoolId, ...ids] : ids) {
    const pool = choose(id);
    if (pool) return pool;
  }
  return CARDANO_EVERSTAKE_STAKING_POOL;
}
