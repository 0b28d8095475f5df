// A backup in parts (SLIP-39) is the wallet's master secret, cut so that some of the parts bring it back.
// The device itself remembers a wallet with such a backup as one part that is enough alone.
import Slip39 from 'slip39';
import helper from 'slip39/src/slip39_helper.js';

export const SHARE_LENGTHS = [20, 33];
export const shamirWords: readonly string[] = helper.WORD_LIST;

export const isShamirShare = (words: string): boolean =>
  SHARE_LENGTHS.includes(words.split(' ').length) && Slip39.validateMnemonic(words);

type Group = { member_threshold: number; member_count: number };
const ONE_PART: Group[] = [{ member_threshold: 1, member_count: 1 }];

/** Gives all parts, group after group. They can be cut anew at any time: older parts stay good. */
export function splitSecret(
  secret: Uint8Array,
  { groups = ONE_PART, group_threshold = 1 }: { groups?: Group[]; group_threshold?: number } = {},
): string[] {
  const shares = Slip39.fromArray([...secret], {
    threshold: group_threshold,
    groups: groups.map(({ member_threshold, member_count }) => [member_threshold, member_count]),
    extendableBackupFlag: 1,
  });
  return shares.fromPath('r').mnemonics;
}

/** Each passphrase gives another secret, and all of them look right. */
export const joinShares = (shares: readonly string[], passphrase = ''): Uint8Array =>
  Uint8Array.from(Slip39.recoverSecret(shares, passphrase));

/** The answer is undefined as long as more parts are needed, or when they don't belong together. */
export function tryToJoinShares(shares: readonly string[]): Uint8Array | undefined {
  try {
    return joinShares(shares);
  } catch {
    return undefined;
  }
}

/** Parts of one backup begin with the same two words. */
export const areOfOneBackup = (shares: readonly string[]): boolean =>
  new Set(shares.map((share) => share.split(' ').slice(0, 2).join(' '))).size === 1;
