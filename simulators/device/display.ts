// Questions stand on the device's display until the person in front of it answers. A script says beforehand what
// that person will do; without one they wait for a press, or, in tests, do what a careful user does.
import { TypedEmitter } from '@korvel/utils';

export type Line = { label?: string; text: string };

export type Screen = {
  kind: 'off' | 'home' | 'notice' | 'confirm' | 'pin' | 'matrix' | 'passphrase' | 'word' | 'number';
  title: string;
  lines?: Line[];
  /** The two buttons say these words. */
  yes?: string;
  no?: string;
};

export type Question = Screen & {
  kind: 'confirm' | 'pin' | 'passphrase' | 'word' | 'number';
  /** Tests find the question in `asked` by this name. */
  name: string;
  /** A careful user would type this text, which is never shown. */
  expected?: string;
};

export type Answer = { isConfirmed: boolean; text: string };

type Reaction = { kind?: Question['kind']; answer: Answer | 'wait' };

const NO: Answer = { isConfirmed: false, text: '' };
const yes = (text = ''): Answer => ({ isConfirmed: true, text });

export class Display extends TypedEmitter<{ changed: Screen }> {
  /** All questions so far are here by name, the oldest first. */
  readonly asked: string[] = [];
  /** All screens are here that the user could read. */
  readonly shown: Screen[] = [];
  private readonly reactions: Reaction[] = [];
  private pending?: { question: Question; settle: (answer: Answer) => void };
  private rest: Screen = { kind: 'off', title: '' };
  private onCancel?: () => void;

  constructor(private readonly user: 'careful' | 'waits') {
    super();
  }

  get screen(): Screen {
    if (!this.pending) return this.rest;
    const { name: _, expected: __, ...screen } = this.pending.question;
    return screen;
  }

  /** The screen stays while nothing is asked; the user may be able to end it. */
  show(screen: Screen, onCancel?: () => void) {
    this.rest = screen;
    this.onCancel = onCancel;
    if (screen.kind === 'notice' || screen.kind === 'matrix') this.shown.push(screen);
    this.emit('changed', this.screen);
  }

  willReact(...reactions: Reaction[]) {
    this.reactions.push(...reactions);
  }

  private react(question: Question): Answer | 'wait' {
    const index = this.reactions.findIndex(({ kind }) => !kind || kind === question.kind);
    if (index >= 0) return this.reactions.splice(index, 1)[0]!.answer;
    return this.user === 'careful' ? yes(question.expected) : 'wait';
  }

  ask(question: Question, signal: AbortSignal): Promise<Answer> {
    this.asked.push(question.name);
    const answered = new Promise<Answer>((settle) => {
      this.pending = { question, settle };
    });
    const { pending } = this;
    signal.addEventListener('abort', () => pending?.settle(NO), { once: true });
    this.shown.push(this.screen);
    this.emit('changed', this.screen);
    const reaction = this.react(question);
    if (reaction !== 'wait') this.pending?.settle(reaction);
    return answered.finally(() => {
      if (this.pending !== pending) return;
      this.pending = undefined;
      this.emit('changed', this.screen);
    });
  }

  press(isConfirmed: boolean, text = '') {
    if (this.pending) this.pending.settle({ isConfirmed, text });
    else if (!isConfirmed) this.onCancel?.();
  }
}
