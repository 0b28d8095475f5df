import type { SimulatedDevice } from '@velto-simulators/device';
import type { Page } from 'playwright-core';
import type { Look } from './eyes';
import type { Hands } from './hands';

/** What hands would do where they see this: a testID that can be reached, or words of the dialog in front. */
export type Place = { at: string | RegExp; act: (hands: Hands, goal: Goal) => unknown };

export type Fate = 'made' | 'waits';

export type DeviceScreen = SimulatedDevice['screen'];

type Wish = {
  /** The app calls it so, such as "0.01 BTC". */
  title: string;
  /** The first place that fits what is seen counts. */
  places: readonly Place[];
  /** How often it is made on the chain by now. */
  countMade: () => number;
  /** Whether this screen tells that it is made, or that it waits and may be made. */
  readFate: (seen: Look) => Fate | undefined;
  /** What is wrong with the device's question, given what the form's fields held when its user pressed on. */
  judge: (question: DeviceScreen, form: Record<string, string>) => string | undefined;
  /** Whether nobody waits for it any more. Asked at home, once everything is calm. */
  isSettled?: (hands: Hands) => boolean | Promise<boolean>;
};

/** Something that its user wants once, and what the app has said of it so far. */
export class Goal {
  readonly title: string;
  readonly places: readonly Place[];
  readonly countMade: () => number;
  readonly readFate: Wish['readFate'];
  readonly judge: Wish['judge'];
  readonly isSettled: NonNullable<Wish['isSettled']>;
  /** The fields as they were when the user pressed or typed on. Without them the device has nothing to ask. */
  form?: Record<string, string>;
  isOver = false;
  isCalledMade = false;
  /** So often its user has pressed what matters. */
  decisions = 0;
  private agreed = 0;
  private most = 1;
  private isTryAgreed = false;
  private lastWords = 'nobody has agreed to it';

  constructor(wish: Wish) {
    this.title = wish.title;
    this.places = wish.places;
    this.countMade = wish.countMade;
    this.readFate = wish.readFate;
    this.judge = wish.judge;
    this.isSettled = wish.isSettled ?? (() => true);
  }

  /** The user presses on with what the form says. */
  begin(form: Record<string, string>): void {
    this.decisions++;
    this.form = form;
    this.isTryAgreed = false;
  }

  /** The form says something else now: a device that asks for what it said before would mislead its user. */
  change(form: Record<string, string>): void {
    if (this.form && Object.keys(form).length) this.form = { ...this.form, ...form };
  }

  /** The user lets it be sent. */
  agree(): void {
    this.decisions++;
    if (!this.isTryAgreed) this.agreed++;
    this.isTryAgreed = true;
    this.lastWords = 'it was to be sent';
  }

  /** The app calls this try cancelled, refused or not sent. */
  deny(words: string): void {
    if (this.isTryAgreed) this.agreed--;
    this.isTryAgreed = false;
    this.lastWords = `the app said: ${words}`;
  }

  /** The app has asked whether it may be made twice, and its user has said yes. */
  allowSecond(): void {
    this.most++;
  }

  /** Its user wants no more of it: it is made, or left as it is. */
  end(fate?: Fate): void {
    this.isOver = true;
    this.isCalledMade ||= fate === 'made';
  }

  /** Links and buttons may open pages of others. They are closed unless somebody is wanted there. */
  takePage(_: Page): boolean {
    return false;
  }

  /** Tells whether its user is busy with such a page, in place of the app. */
  async actOutside(_: Hands): Promise<boolean> {
    return false;
  }

  see(seen: Look): void {
    const fate = this.isOver ? undefined : this.readFate(seen);
    if (fate) this.end(fate);
  }

  /** What must never be, at any time. */
  findFault(): string | undefined {
    const made = this.countMade();
    if (made > this.agreed)
      return `${this.title} is made ${made} times, and should be ${this.agreed} times at most: ${this.lastWords}`;
    if (made > this.most) return `${this.title} is made ${made} times, and nobody was asked`;
    return undefined;
  }

  /** What must not be once everything has arrived. */
  findLastFault(): string | undefined {
    return (
      this.findFault() ??
      (this.isCalledMade && !this.countMade()
        ? `${this.title} was called made, and isn't`
        : undefined)
    );
  }
}
