// A call is one request of a host while the device works on it. It takes what the host still has to say,
// and asks the user on the way.
import type { MessageRecord, MessagesSchema } from '@korvel/messages';
import type { Answer, Line, Question } from './display';
import { cancelled, Failure } from './failure';
import type { Host, Request } from './host';
import type { Wallet } from './keys/wallet';
import { checkMessage } from './requests';
import type { Runtime, WalletSession } from './runtime';

/** The host has started over, and there is nothing more to say about the old request. */
export class Interrupted extends Error {}

type Confirmation = {
  /** The host learns the code and the name; the name also stands in `asked`. */
  code?: MessagesSchema.ButtonRequestType;
  name: string;
  title: string;
  lines?: Line[];
  yes?: string;
  no?: string;
};

export class Call {
  /** The request before this one has opened the path, for this one alone. */
  readonly unlockedPath: readonly number[] | undefined;
  readonly isPreauthorized: boolean;

  constructor(
    readonly device: Runtime,
    readonly host: Host,
    readonly session: WalletSession,
  ) {
    this.unlockedPath = session.unlockedPath;
    this.isPreauthorized = session.isPreauthorized ?? false;
    session.unlockedPath = undefined;
    session.isPreauthorized = false;
  }

  get state() {
    return this.device.state;
  }

  /** Answers the host and takes its next message, which has to be of this type. */
  async exchange<T extends keyof MessagesSchema.MessageType>(
    type: keyof MessagesSchema.MessageType,
    message: MessageRecord,
    expected: T,
  ): Promise<MessagesSchema.MessageType[T]> {
    this.host.answer(type, message);
    return this.receive(expected);
  }

  async receive<T extends keyof MessagesSchema.MessageType>(
    expected: T,
  ): Promise<MessagesSchema.MessageType[T]> {
    const request = await this.host.inbox.next();
    if (request.type !== expected) this.refuse(request);
    return checkMessage(expected, request.message);
  }

  /** A message that the device doesn't expect here ends the call. */
  refuse(request: Request): never {
    if (request.type === 'Cancel') throw cancelled();
    if (request.type === 'Initialize' || request.type === 'GetFeatures') {
      this.host.inbox.putBack(request);
      throw new Interrupted();
    }
    throw new Failure('Failure_UnexpectedMessage', `Unexpected message: ${request.type}`);
  }

  /** Tells the host that the user is asked, and waits for both of them. */
  async ask(
    question: Question,
    { code = 'ButtonRequest_Other' }: { code?: MessagesSchema.ButtonRequestType } = {},
  ): Promise<Answer> {
    const leaving = new AbortController();
    try {
      const answered = this.device.display.ask(question, leaving.signal);
      await this.exchange('ButtonRequest', { code, name: question.name }, 'ButtonAck');
      return await this.firstOf(answered);
    } finally {
      leaving.abort();
    }
  }

  /** Asks the user without a word to the host. */
  async askQuietly(question: Question): Promise<Answer> {
    const leaving = new AbortController();
    try {
      const answered = this.device.display.ask(question, leaving.signal);
      return await this.firstOf(answered);
    } finally {
      leaving.abort();
    }
  }

  private async firstOf(answered: Promise<Answer>): Promise<Answer> {
    const arrival = this.host.inbox.arrival().then(() => 'host' as const);
    arrival.catch(() => {}); // the cable may be pulled after the user has answered
    const first = await Promise.race([answered, arrival]);
    return first === 'host' ? this.refuse(await this.host.inbox.next()) : first;
  }

  /** Asks the user, and goes on when they agree. */
  async confirm({ code, yes = 'Confirm', no = 'Cancel', ...rest }: Confirmation): Promise<void> {
    const { isConfirmed } = await this.ask({ kind: 'confirm', yes, no, ...rest }, { code });
    if (!isConfirmed) throw cancelled();
  }

  /** Whatever needs the seed or changes the device needs the PIN first. */
  async unlock(): Promise<void> {
    if (this.device.isLocked) await this.device.askPin(this);
  }

  /** Gives the wallet that this request is for, and asks for PIN and passphrase when they are still missing. */
  async wallet(): Promise<Wallet> {
    const { device, session } = this;
    if (device.trialWallet) return device.trialWallet;
    if (!device.mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
    await this.unlock();
    const foreign = device.lies.takeForeignWallet();
    if (foreign) return foreign;
    if (session.wallet) return session.wallet;
    if (this.host.protocol === 'khp')
      throw new Failure('Failure_InvalidSession', 'Open a wallet session first');
    session.wallet = device.openWallet(await device.askPassphrase(this));
    return session.wallet;
  }

  success(message = ''): [type: 'Success', message: MessageRecord] {
    return ['Success', { message }];
  }
}

/** A handler works on one kind of request, and gives the answer's type and message. */
export type Handler<T extends keyof MessagesSchema.MessageType> = (
  call: Call,
  message: MessagesSchema.MessageType[T],
) => Promise<[type: keyof MessagesSchema.MessageType, message: MessageRecord]>;

export type Handlers = { [T in keyof MessagesSchema.MessageType]?: Handler<T> };
