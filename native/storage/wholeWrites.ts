// A phone writes one text after the other, and may end the app in between. What is left to do stands in a text of its
// own meanwhile, and is done at the next start.
import { captureException } from '@korvel/utils';

/** Each of these calls is done or not, never half. */
export type Texts = {
  contains: (name: string) => boolean;
  getString: (name: string) => string | undefined;
  set: (name: string, text: string) => void;
  remove: (name: string) => unknown;
};
type Text = readonly [name: string, text: string];
type Work = { items: readonly Text[]; gone: readonly string[] };

const LEFT_TO_DO = 'leftToDo';

/** A full phone keeps what it should remove, and doesn't say so. */
function remove(store: Texts, name: string): void {
  store.remove(name);
  if (store.contains(name)) throw new Error('A stored text could not be removed');
}

function finish(store: Texts, { items, gone }: Work): void {
  for (const [name, text] of items) store.set(name, text);
  for (const name of gone) remove(store, name);
  remove(store, LEFT_TO_DO);
}

/** At the start, before anything is read. */
export function finishWrite(store: Texts): void {
  const left = store.getString(LEFT_TO_DO);
  if (!left) return;
  try {
    finish(store, JSON.parse(left));
  } catch {
    // Without a word of the text, which is private. The app has to start all the same.
    captureException(new Error('What was left to write could not be written'));
    store.remove(LEFT_TO_DO);
  }
}

/** After an end of the app all of it is there, or nothing. */
export function writeWhole(store: Texts, items: readonly Text[], gone: readonly string[]): void {
  // What an earlier write couldn't remove: the next start would put it over this one.
  remove(store, LEFT_TO_DO);
  if (items.length + gone.length < 2) {
    finish(store, { items, gone });
    return;
  }
  const note = (work: Work) => store.set(LEFT_TO_DO, JSON.stringify(work));
  // Long lists come under new names: only these have to go again, so that nothing long is written twice.
  const fresh = items.filter(([name]) => !store.contains(name));
  const undoing = { items: [], gone: fresh.map(([name]) => name) };
  const known = items.filter(([name]) => store.contains(name));
  try {
    note(undoing);
    for (const [name, text] of fresh) store.set(name, text);
    note({ items: known, gone });
  } catch (error) {
    finish(store, undoing);
    throw error;
  }
  try {
    finish(store, { items: known, gone });
  } catch (error) {
    // The next start would put it over what is written until then.
    store.remove(LEFT_TO_DO);
    throw error;
  }
}
