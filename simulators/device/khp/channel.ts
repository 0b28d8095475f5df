// Each host has a channel of numbered frames, which are repeated until they are acknowledged.
import { KHP_CONTROL_BYTE } from '@korvel/messages/khp';
import { every } from '../timers';
import { type Frame, writeFrame } from './frames';

const REPEAT_AFTER = 500;
const MAX_REPEATS = 20;

type Link = {
  send: (frame: Uint8Array) => void;
  /** A device cannot speak faster than its host listens. */
  hasUnread: () => boolean;
};

export class FrameLane {
  /** Frames sent and taken are counted: the last bit of these numbers is the sequence bit. */
  private sent = 0;
  private taken = 0;
  private lastTaken = '';
  private readonly waiting: Uint8Array[] = [];
  private stopRepeating = () => {};

  constructor(
    readonly id: number,
    private readonly link: Link,
  ) {}

  private get expectedBit() {
    return this.taken & 1;
  }

  /** The encryption counts with the frames: `number` tells which one this is. */
  send(kind: number, makePayload: (number: number) => Uint8Array) {
    const number = this.sent++;
    const bits = { sequenceBit: number & 1, expectedBit: this.expectedBit };
    const payload = makePayload(number);
    this.waiting.push(writeFrame({ kind, ...bits, channel: this.id, payload }));
    if (this.waiting.length === 1) this.transmit();
  }

  private transmit() {
    this.stopRepeating();
    const [frame] = this.waiting;
    if (!frame) return;
    this.link.send(frame);
    let repeats = 0;
    this.stopRepeating = every(REPEAT_AFTER, () => {
      if (this.link.hasUnread()) return;
      if (++repeats > MAX_REPEATS) this.stopRepeating();
      else this.link.send(frame);
    });
  }

  acknowledge() {
    const kind = KHP_CONTROL_BYTE.ACK_MESSAGE;
    const bits = { sequenceBit: 0, expectedBit: this.expectedBit };
    this.link.send(writeFrame({ kind, ...bits, channel: this.id, payload: new Uint8Array() }));
  }

  /** The host has what we sent last: the next one may go. */
  noteExpected(expectedBit: number) {
    const [frame] = this.waiting;
    if (!frame || (frame[1]! & 1) === expectedBit) return;
    this.waiting.shift();
    this.transmit();
  }

  /** Tells whether a frame is new, one that came before, or one that cannot be. */
  judge({ id, sequenceBit }: Frame & { id: string }): 'new' | 'known' | 'wrong' {
    if (id === this.lastTaken) return 'known';
    return sequenceBit === this.expectedBit ? 'new' : 'wrong';
  }

  /** Takes a frame, and gives its number, counted from the first one of the channel. */
  take({ id }: { id: string }): number {
    this.lastTaken = id;
    return this.taken++;
  }

  close() {
    this.stopRepeating();
    this.waiting.length = 0;
  }
}
