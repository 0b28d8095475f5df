// The device holds this in memory while it has power, and asks here the questions that many requests share.
import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex, getRandomInt, hexToBytes, TypedEmitter } from '@korvel/utils';
import { x25519 } from '@noble/curves/ed25519.js';
import { randomBytes } from '@noble/hashes/utils.js';
import type { Call } from './call';
import { type Answer, Display, type Question, type Screen } from './display';
import { cancelled, dataError, Failure } from './failure';
import { createWallet, type Wallet } from './keys/wallet';
import type { Lies } from './lies';
import { MODELS } from './models';
import { type DeviceState, emptyWallet } from './state';

export type WalletSession = {
  id: string;
  wallet?: Wallet;
  hasCardano?: boolean;
  /** UnlockPath has opened this path for the next request. */
  unlockedPath?: number[];
  /** The user has agreed to so many coinjoins beforehand. */
  coinjoinRounds?: number;
  /** UseAuthorization lets the next request be one of them. */
  isPreauthorized?: boolean;
};

type Ask = (
  question: Question,
  options: { code: MessagesSchema.ButtonRequestType },
) => Promise<Answer>;

const MAX_SESSIONS = 10;
const MAX_PASSPHRASE_BYTES = 50;
const MAX_PIN_FAILURES = 16;
const DIGITS = '123456789';

const shuffled = (text: string) => {
  const letters = [...text];
  for (let index = letters.length - 1; index > 0; index--) {
    const other = getRandomInt(0, index + 1);
    [letters[index], letters[other]] = [letters[other]!, letters[index]!];
  }
  return letters.join('');
};

export type PinKind = 'Current' | 'NewFirst' | 'NewSecond' | 'WipeCodeFirst' | 'WipeCodeSecond';

const PIN_TITLES: Record<PinKind, string> = {
  Current: 'Enter your PIN',
  NewFirst: 'Enter a new PIN',
  NewSecond: 'Enter the new PIN again',
  WipeCodeFirst: 'Enter a wipe code',
  WipeCodeSecond: 'Enter the wipe code again',
};

type Events = {
  stateChanged: DeviceState;
  locked: undefined;
  unlocked: undefined;
  wiped: undefined;
  unpaired: undefined;
  pinChanged: undefined;
  walletsForgotten: undefined;
};

/** A slow device takes its time before it asks or works, before it says that it is done, and to restart. */
export type GetPause = (moment: 'begin' | 'answer' | 'restart', request: string) => number;

export class Runtime extends TypedEmitter<Events> {
  readonly display: Display;
  readonly sessions = new Map<string, WalletSession>();
  /** Each round of the entropy check has a wallet, which is not kept yet. */
  trialWallet?: Wallet;
  /** A careful user types these words during a recovery: those of the backup, or of each part of it. */
  wordsToType?: readonly string[];
  /** The user has agreed to install the image that begins with these bytes, in hex. They survive the restart. */
  agreedFirmware?: string;
  /** The device turns itself off and on again, as soon as the host has its answer. */
  nextStart?: { isInBootloader: boolean };
  /** The number that was given out last is good for one payment request: an old one can't be used again. */
  nonce?: string;
  /** The user carries this code from the display over to a new host. */
  pairingCode?: string;
  /** A phone left these 16 bytes while it was held to the device. */
  nfcFromPhone?: Uint8Array;
  /** Two hosts may be connected, but one request is worked on at a time. */
  servedHost?: object;
  busyUntil = 0;
  getPause: GetPause = () => 0;
  /** These requests wait for PIN and passphrase, whatever they are about. */
  readonly guarded = new Set<string>();
  private isUnlocked = false;
  private isHostTyping = false;
  private digits = DIGITS;

  constructor(
    public state: DeviceState,
    readonly lies: Lies,
    user: 'careful' | 'waits',
  ) {
    super();
    this.display = new Display(user);
  }

  get facts() {
    return MODELS[this.state.model];
  }

  get mnemonic() {
    return this.state.isInBootloader ? null : this.state.mnemonic;
  }

  get isLocked() {
    return this.state.pin !== null && !this.isUnlocked && !this.state.isInBootloader;
  }

  get khpPublicKey() {
    return bytesToHex(x25519.getPublicKey(hexToBytes(this.state.khpStaticKey)));
  }

  isServingAnother = (host: object) => this.servedHost !== undefined && this.servedHost !== host;

  get isBusy() {
    return Date.now() < this.busyUntil;
  }

  change(changes: Partial<DeviceState>) {
    this.state = { ...this.state, ...changes };
    this.emit('stateChanged', this.state);
    this.showRest();
  }

  /** Says what the host is to type until it has, also if the device is locked meanwhile. */
  async showUntil<T>(screen: Screen, typed: () => Promise<T>): Promise<T> {
    this.display.show(screen);
    this.isHostTyping = true;
    try {
      return await typed();
    } finally {
      this.isHostTyping = false;
      if (this.display.screen.kind !== 'off') this.showRest();
    }
  }

  showRest() {
    if (this.isHostTyping) return;
    const { isInBootloader, label, mnemonic } = this.state;
    const title = label || MODELS[this.state.model].name;
    if (isInBootloader) this.display.show({ kind: 'home', title: 'Bootloader' });
    else {
      const text = this.isLocked ? 'Locked' : mnemonic ? 'Ready' : 'Set up with Velto';
      this.display.show({ kind: 'home', title, lines: [{ text }] });
    }
  }

  /** Without power, only the state is left. */
  forget() {
    this.sessions.clear();
    this.trialWallet = undefined;
    this.isUnlocked = false;
    this.busyUntil = 0;
  }

  /** When the last cable is out, only a device with a battery stays awake. */
  powerDown() {
    this.pairingCode = undefined;
    if (this.state.model === 'QF30') return this.showRest();
    this.forget();
    this.display.show({ kind: 'off', title: '' });
  }

  /** Drops the wallets that are open, as when other hosts needed their places. */
  forgetWallets() {
    this.sessions.clear();
    this.emit('walletsForgotten');
  }

  lock() {
    this.isUnlocked = false;
    this.showRest();
    if (this.isLocked) this.emit('locked');
  }

  wipe() {
    this.forget();
    this.change(emptyWallet());
    this.emit('wiped');
  }

  openSession(id?: string): WalletSession {
    const known = id === undefined ? undefined : this.sessions.get(id);
    const session = known ?? { id: bytesToHex(randomBytes(32)) };
    // The session used last stands last; the first one goes when there are too many.
    this.sessions.delete(session.id);
    this.sessions.set(session.id, session);
    if (this.sessions.size > MAX_SESSIONS) this.sessions.delete([...this.sessions.keys()][0]!);
    return session;
  }

  openWallet(passphrase: string): Wallet {
    if (!this.mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
    return createWallet(this.mnemonic, passphrase);
  }

  /** Names the keys to press on the host's keypad for a PIN: 1 is the top left one, 9 the bottom right. */
  pinPositions = (pin: string) => [...pin].map((digit) => this.digits.indexOf(digit) + 1).join('');

  private async typeOnDevice(ask: Ask, kind: PinKind, expected?: string): Promise<string> {
    const { isConfirmed, text } = await ask(
      { kind: 'pin', name: 'pin', title: PIN_TITLES[kind], expected },
      { code: 'ButtonRequest_PinEntry' },
    );
    if (!isConfirmed) throw new Failure('Failure_PinCancelled', 'PIN entry cancelled');
    return text;
  }

  /** The display shows where the digits stand; only the places are typed, on the host. */
  private async typeOnHost(call: Call, kind: PinKind): Promise<string> {
    this.digits = shuffled(DIGITS);
    this.display.asked.push('pin');
    const rows = [0, 3, 6].map((start) => ({ text: this.digits.slice(start, start + 3) }));
    return this.showUntil({ kind: 'matrix', title: PIN_TITLES[kind], lines: rows }, async () => {
      const type = `PinMatrixRequestType_${kind}`;
      const { pin } = await call.exchange('PinMatrixRequest', { type }, 'PinMatrixAck');
      if (!/^[1-9]{1,9}$/.test(pin)) throw new Failure('Failure_PinInvalid', 'PIN invalid');
      return [...pin].map((position) => this.digits[Number(position) - 1]).join('');
    });
  }

  private typePin = (call: Call, kind: PinKind, expected?: string) =>
    this.facts.generation === 1
      ? this.typeOnHost(call, kind)
      : this.typeOnDevice((...question) => call.ask(...question), kind, expected);

  askPin(call: Call): Promise<void> {
    return this.unlockWith(() => this.typePin(call, 'Current', this.state.pin ?? ''));
  }

  /** Asks for the PIN when there is no host that could be told. */
  askPinQuietly(ask: Ask): Promise<void> {
    return this.unlockWith(() => this.typeOnDevice(ask, 'Current', this.state.pin ?? ''));
  }

  private async unlockWith(typePin: () => Promise<string>): Promise<void> {
    for (;;) {
      const pin = await typePin();
      if (this.state.wipeCode !== null && pin === this.state.wipeCode) {
        this.wipe();
        throw new Failure('Failure_PinInvalid', 'PIN invalid');
      }
      if (pin === this.state.pin) {
        this.isUnlocked = true;
        this.change({ pinFailures: 0 });
        this.emit('unlocked');
        return;
      }
      this.change({ pinFailures: this.state.pinFailures + 1 });
      if (this.state.pinFailures >= MAX_PIN_FAILURES) this.wipe();
      // A device with a keypad of its own asks again by itself.
      if (this.facts.generation === 1 || this.state.pin === null)
        throw new Failure('Failure_PinInvalid', 'PIN invalid');
    }
  }

  /** Asks for a new PIN or wipe code, which is typed twice. */
  async chooseCode(call: Call, kind: 'PIN' | 'wipe code'): Promise<string> {
    const expected = kind === 'PIN' ? '1234' : '9999';
    const prefix = kind === 'PIN' ? 'New' : 'WipeCode';
    const first = await this.typePin(call, `${prefix}First`, expected);
    const second = await this.typePin(call, `${prefix}Second`, first);
    if (!/^\d{1,50}$/.test(first)) throw new Failure('Failure_PinInvalid', `${kind} invalid`);
    if (first === second) return first;
    throw kind === 'PIN'
      ? new Failure('Failure_PinMismatch', 'The two PINs differ')
      : new Failure('Failure_WipeCodeMismatch', 'The two wipe codes differ');
  }

  keepUnlocked() {
    this.isUnlocked = true;
  }

  async typePassphrase(call: Call): Promise<string> {
    const { isConfirmed, text } = await call.ask(
      { kind: 'passphrase', name: 'passphrase', title: 'Enter your passphrase', expected: '' },
      { code: 'ButtonRequest_PassphraseEntry' },
    );
    if (!isConfirmed) throw cancelled();
    return text;
  }

  /** A passphrase from the host is shown, unless there is none or the user turned that off. */
  async acceptPassphrase(call: Call, passphrase: string): Promise<string> {
    if (new TextEncoder().encode(passphrase).length > MAX_PASSPHRASE_BYTES)
      throw dataError(`Maximum passphrase length is ${MAX_PASSPHRASE_BYTES} bytes`);
    if (passphrase && this.facts.generation === 2 && !this.state.isPassphraseHiddenFromHost)
      await call.confirm({
        name: 'passphrase_host1',
        title: 'Open this hidden wallet?',
        lines: [{ label: 'Passphrase', text: passphrase }],
      });
    return passphrase;
  }

  async askPassphrase(call: Call): Promise<string> {
    if (!this.state.hasPassphrase) return '';
    if (this.state.isPassphraseAlwaysOnDevice) return this.typePassphrase(call);
    const given = await call.exchange('PassphraseRequest', {}, 'PassphraseAck');
    if (given.on_device) {
      if (this.facts.generation === 1) throw dataError('This device has no keys for a passphrase');
      if (given.passphrase) throw dataError('Either a passphrase or entry on the device');
      return this.typePassphrase(call);
    }
    if (typeof given.passphrase !== 'string') throw dataError('No passphrase provided');
    return this.acceptPassphrase(call, given.passphrase);
  }
}
