import { expect, it } from 'vitest';
import { finishWrite, type Texts, writeWhole } from './wholeWrites';

const BEFORE = { unsettled: 'paid', site: 'paid', 'root/1': 'old payments' };
const AFTER = { unsettled: '', site: '', 'root/2': 'new payments', trades: '' };

/** Tries to write, and tells what the next start finds. `canChange` is asked before each change. */
function writeAndStart(canChange: (count: number, isRemoval: boolean) => boolean) {
  const texts = new Map(Object.entries(BEFORE));
  let count = 0;
  let isWriting = true;
  const change = (act: () => unknown, isRemoval = false) => {
    if (isWriting && !canChange(count++, isRemoval)) throw new Error('no more');
    act();
  };
  const store: Texts = {
    contains: (name) => texts.has(name),
    getString: (name) => texts.get(name),
    set: (name, text) => change(() => texts.set(name, text)),
    remove: (name) => change(() => texts.delete(name), true),
  };
  let isWritten = true;
  try {
    writeWhole(store, Object.entries(AFTER), ['root/1']);
  } catch {
    isWritten = false;
  }
  isWriting = false;
  const atOnce = Object.fromEntries(texts);
  finishWrite(store);
  return { isWritten, atOnce, found: Object.fromEntries(texts) };
}

it('leaves all of a write or nothing, whenever the phone ends the app', () => {
  for (let most = 0; ; most++) {
    const { isWritten, found } = writeAndStart((count) => count < most);
    expect([BEFORE, AFTER]).toContainEqual(found);
    if (isWritten) break;
  }
});

it('leaves nothing to do where the phone is full: it would be done over later texts', () => {
  for (let most = 0; ; most++) {
    const { isWritten, atOnce, found } = writeAndStart(
      (count, isRemoval) => isRemoval || count < most,
    );
    expect(found).toEqual(atOnce);
    if (isWritten) break;
  }
});

it('puts nothing old over a newer text, though a full phone keeps what it should remove', () => {
  for (let room = 0; room < 20; room++) {
    const texts = new Map(Object.entries(BEFORE));
    let left = room;
    const store: Texts = {
      contains: (name) => texts.has(name),
      getString: (name) => texts.get(name),
      set: (name, text) => {
        if (left-- <= 0) throw new Error('full');
        texts.set(name, text);
      },
      remove: (name) => texts.has(name) && left-- > 0 && texts.delete(name),
    };
    const write = (...written: [[string, string][], string[]]) => {
      try {
        writeWhole(store, ...written);
      } catch {}
    };
    write(Object.entries(AFTER), ['root/1']);
    left = 1; // The user made a little room, and the app ended soon.
    write([['site', 'newer']], []);
    const { site } = Object.fromEntries(texts);
    left = Number.POSITIVE_INFINITY;
    finishWrite(store);
    if (site === 'newer') expect(texts.get('site')).toBe(site);
  }
});
