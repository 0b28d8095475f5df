// A wallet on the device is made, loaded, backed up, recovered and wiped here.
import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex, concatBytes, equalBytes, hexToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { randomBytes } from '@noble/hashes/utils.js';
import { entropyToMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { getPublicKey } from '../bitcoin/publicKey';
import type { Call, Handlers } from '../call';
import { cancelled, dataError, ensure, Failure } from '../failure';
import {
  areOfOneBackup,
  isShamirShare,
  joinShares,
  SHARE_LENGTHS,
  shamirWords,
  splitSecret,
  tryToJoinShares,
} from '../keys/shamir';
import { createWallet } from '../keys/wallet';
import { type DeviceState, isMnemonic } from '../state';

const WORD_COUNTS = [12, 18, 24];
const MAX_ROUNDS = 10;
const MAX_PARTS = 16;
const PAGE_SIZE = 4;

function requireEmpty(call: Call) {
  if (call.state.mnemonic !== null)
    throw new Failure('Failure_UnexpectedMessage', 'Already initialized');
}

type Draw = { strength: number; isChecked: boolean; isShamir: boolean };

/** The words come from what both sides drew: neither can choose the wallet alone. */
function makeMnemonic(own: Uint8Array, fromHost: Uint8Array, { strength, isShamir }: Draw): string {
  const entropy = sha256(concatBytes(own, fromHost)).slice(0, strength / 8);
  return isShamir ? (splitSecret(entropy)[0] ?? '') : entropyToMnemonic(entropy, wordlist);
}

async function drawMnemonic(call: Call, draw: Draw): Promise<string> {
  const { isChecked } = draw;
  const commit = (entropy: Uint8Array) => bytesToHex(hmac(sha256, entropy, new Uint8Array()));
  let previous: Uint8Array | undefined;
  try {
    for (let round = 0; round < MAX_ROUNDS; round++) {
      const own = randomBytes(32);
      const request = isChecked && {
        entropy_commitment: commit(own),
        prev_entropy: previous && bytesToHex(previous),
      };
      const { entropy } = await call.exchange('EntropyRequest', request || {}, 'EntropyAck');
      ensure(entropy.length === 64, 'The host has to give 32 bytes of entropy');
      const mnemonic = makeMnemonic(own, hexToBytes(entropy), draw);
      if (!isChecked) return mnemonic;
      call.device.trialWallet = createWallet(mnemonic, '');
      if (await isWanted(call)) return mnemonic;
      previous = own;
    }
    throw dataError('Too many rounds');
  } finally {
    call.device.trialWallet = undefined;
  }
}

/** Shows the host public keys of the wallet of this round until it has decided. */
async function isWanted(call: Call): Promise<boolean> {
  let answer: [type: string, message: Record<string, unknown>] = ['EntropyCheckReady', {}];
  for (;;) {
    call.host.answer(...answer);
    const request = await call.host.inbox.next();
    if (request.type === 'EntropyCheckContinue') return request.message.finish === true;
    if (request.type !== 'GetPublicKey') call.refuse(request);
    answer = await getPublicKey(call, request.message as MessagesSchema.GetPublicKey);
  }
}

async function askWord(call: Call, title: string, expected?: string): Promise<string> {
  if (call.device.facts.generation === 1) {
    call.device.display.asked.push('word');
    return call.device.showUntil({ kind: 'notice', title }, async () => {
      const type = 'WordRequestType_Plain';
      return (await call.exchange('WordRequest', { type }, 'WordAck')).word.trim().toLowerCase();
    });
  }
  const question = { kind: 'word', name: 'word', title, expected } as const;
  const answer = await call.ask(question, { code: 'ButtonRequest_WordEntry' });
  if (!answer.isConfirmed) throw cancelled();
  return answer.text.trim().toLowerCase();
}

async function askNumber(call: Call, name: string, title: string, expected: number) {
  const answer = await call.ask(
    { kind: 'number', name, title, expected: `${expected}` },
    { code: 'ButtonRequest_WordCount' },
  );
  if (!answer.isConfirmed) throw cancelled();
  return Number(answer.text);
}

const countWords = (words: string) => words.split(' ').length;

async function askWords(
  call: Call,
  count: number,
  list: readonly string[],
  { usual = '', part = '' } = {},
): Promise<string> {
  const expected = usual.split(' ');
  const words: string[] = [];
  while (words.length < count) {
    const index = words.length;
    const word = await askWord(call, `${part}Word ${index + 1} of ${count}`, expected[index]);
    if (!list.includes(word)) throw dataError('No such word');
    words.push(word);
  }
  return words.join(' ');
}

/** Asks for one part after the other until they are enough. */
async function askShares(call: Call, count: number, usual: readonly string[]): Promise<string> {
  const shares: string[] = [];
  for (;;) {
    const place = shares.length;
    const part = place ? `Part ${place + 1}: ` : '';
    const share = await askWords(call, count, shamirWords, { usual: usual[place], part });
    shares.push(share);
    if (!isShamirShare(share) || !areOfOneBackup(shares))
      throw new Failure('Failure_ProcessError', 'These words do not fit together');
    const secret = tryToJoinShares(shares);
    if (secret) return splitSecret(secret)[0] ?? '';
    if (shares.length === MAX_PARTS) throw new Failure('Failure_ProcessError', 'Too many parts');
    const lines = [{ text: `${place + 1} entered. More parts are needed.` }];
    await call.confirm({ name: 'recovery_part', title: 'Part accepted', lines, yes: 'Continue' });
  }
}

async function askMnemonic(call: Call, givenCount: number | undefined): Promise<string> {
  const usual = call.device.wordsToType ?? [call.state.mnemonic ?? ''];
  const title = 'How many words has your backup?';
  const count =
    call.device.facts.generation === 1
      ? (givenCount ?? 24)
      : await askNumber(call, 'word_count', title, usual[0] ? countWords(usual[0]) : 12);
  if (SHARE_LENGTHS.includes(count)) return askShares(call, count, usual);
  ensure(WORD_COUNTS.includes(count), 'Invalid word count');
  return askWords(call, count, wordlist, { usual: usual[0] });
}

/** The same parts can be written in many ways, so what they hold is compared. */
const isSameWallet = (one: string, other: string): boolean =>
  isShamirShare(one) && isShamirShare(other)
    ? equalBytes(joinShares([one]), joinShares([other]))
    : one === other;

type Protection = { pin_protection?: boolean; passphrase_protection?: boolean; label?: string };

async function protect(call: Call, wanted: Protection): Promise<Partial<DeviceState>> {
  const pin = wanted.pin_protection ? await call.device.chooseCode(call, 'PIN') : null;
  if (pin !== null) call.device.keepUnlocked();
  return { pin, hasPassphrase: wanted.passphrase_protection ?? false, label: wanted.label || null };
}

async function checkBackup(call: Call, { word_count }: MessagesSchema.RecoveryDevice) {
  if (!call.state.mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
  await call.unlock();
  const title = 'Check your backup?';
  await call.confirm({ code: 'ButtonRequest_ProtectCall', name: 'confirm_dry_run', title });
  const typed = await askMnemonic(call, word_count);
  const isSame = isSameWallet(typed, call.state.mnemonic);
  const text = isSame ? 'The backup is right.' : 'These are not the words of this wallet.';
  await call.confirm({ name: 'dry_run_result', title, lines: [{ text }], yes: 'Continue' });
  if (!isSame) throw new Failure('Failure_ProcessError', 'The backup does not match');
  return call.success('The backup is valid and matches the one in the device');
}

export const setup: Handlers = {
  async ResetDevice(call, message) {
    requireEmpty(call);
    const { strength = call.device.facts.generation === 1 ? 256 : 128, backup_type } = message;
    ensure([128, 192, 256].includes(strength), 'Invalid strength');
    const isShamir = backup_type !== undefined && backup_type !== 'Bip39';
    ensure(!isShamir || call.device.facts.generation === 2, 'This backup type is not supported');
    ensure(!(message.no_backup && message.skip_backup), 'Either no backup or a later one');
    await call.confirm({
      code: 'ButtonRequest_ResetDevice',
      name: 'setup_device',
      title: 'Create a new wallet?',
      lines: [{ text: 'By continuing you agree to the terms of use.' }],
      yes: 'Create wallet',
    });
    const protection = await protect(call, message);
    const isChecked = message.entropy_check ?? false;
    const mnemonic = await drawMnemonic(call, { strength, isChecked, isShamir });
    const hasSharedBackup = backup_type === 'Slip39_Advanced';
    const backup = message.no_backup ? 'none' : 'needed';
    call.device.change({ ...protection, mnemonic, backup, hasSharedBackup });
    if (backup === 'needed' && !message.skip_backup) await showBackup(call);
    return call.success('Initialized');
  },

  async BackupDevice(call, { groups, group_threshold }) {
    const { mnemonic, backup } = call.state;
    if (!mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
    ensure(backup === 'needed', 'Seed already backed up');
    const isSplit = !!groups?.length;
    ensure(!isSplit || isShamirShare(mnemonic), 'This wallet has one backup, not several parts');
    await call.unlock();
    await showBackup(call, isSplit ? { groups, group_threshold } : undefined);
    return call.success('Seed successfully backed up');
  },

  async LoadDevice(call, message) {
    requireEmpty(call);
    const [mnemonic = '', ...more] = message.mnemonics;
    ensure(!more.length, 'Several backup parts are not supported');
    ensure(message.skip_checksum || isMnemonic(mnemonic), 'Mnemonic is not valid');
    await call.confirm({
      code: 'ButtonRequest_Warning',
      name: 'warn_loading_seed',
      title: 'Load a wallet from the host?',
      lines: [{ text: 'Only for tests: the host knows the words.' }],
    });
    if (message.pin) call.device.keepUnlocked();
    call.device.change({
      mnemonic,
      backup: message.no_backup ? 'none' : message.needs_backup ? 'needed' : 'done',
      pin: message.pin || null,
      hasPassphrase: message.passphrase_protection ?? false,
      label: message.label || null,
    });
    return call.success('Device loaded');
  },

  async RecoveryDevice(call, message) {
    const { type = 'NormalRecovery' } = message;
    if (type === 'DryRun') return checkBackup(call, message);
    ensure(type === 'NormalRecovery', 'This wallet has one backup, not several parts');
    requireEmpty(call);
    await call.confirm({
      code: 'ButtonRequest_ProtectCall',
      name: 'recover_device',
      title: 'Recover a wallet?',
      yes: 'Recover wallet',
    });
    const protection = await protect(call, message);
    const mnemonic = await askMnemonic(call, message.word_count);
    if (!isMnemonic(mnemonic))
      throw new Failure('Failure_ProcessError', 'These words do not fit together');
    call.device.change({ ...protection, mnemonic, backup: 'done' });
    return call.success('Device recovered');
  },

  async WipeDevice(call) {
    await call.confirm({
      code: 'ButtonRequest_WipeDevice',
      name: 'wipe_device',
      title: 'Wipe this device?',
      lines: [{ text: 'All keys and settings are erased.' }],
      yes: 'Wipe device',
    });
    call.device.wipe();
    return call.success('Device wiped');
  },
};

type Parts = Parameters<typeof splitSecret>[1];

/** Asks how many parts there will be, and how many of them are enough. */
async function askParts(call: Call): Promise<Parts> {
  if (!call.state.hasSharedBackup) return undefined;
  const member_count = await askNumber(call, 'part_count', 'How many parts?', 3);
  ensure(member_count > 1 && member_count <= MAX_PARTS, 'Invalid number of parts');
  const title = 'How many of them bring the wallet back?';
  const member_threshold = await askNumber(call, 'part_threshold', title, 2);
  ensure(member_threshold > 1 && member_threshold <= member_count, 'Invalid number of parts');
  return { groups: [{ member_count, member_threshold }] };
}

/** Shows the words, a few at a time. Whoever stops in between has to start over with a new wallet. */
async function showBackup(call: Call, given?: Parts) {
  const mnemonic = call.state.mnemonic ?? '';
  call.device.change({ backup: 'failed' });
  const parts = given ?? (await askParts(call));
  const shares = parts ? splitSecret(joinShares([mnemonic]), parts) : [mnemonic];
  for (const [place, share] of shares.entries()) {
    const words = share.split(' ');
    const title = shares.length > 1 ? `Write down part ${place + 1}` : 'Write these words down';
    for (let start = 0; start < words.length; start += PAGE_SIZE)
      await call.confirm({
        code: 'ButtonRequest_ResetDevice',
        name: 'backup_words',
        title,
        lines: words
          .slice(start, start + PAGE_SIZE)
          .map((text, index) => ({ label: `${start + index + 1}`, text })),
        yes: 'Next',
      });
  }
  call.device.change({ backup: 'done' });
}
