// Eyes and fingers within the page: what its user sees in front, and where to press.
import type { Page } from 'playwright-core';

export type Look = {
  /** The testIDs of all that can be reached, in the page's order. */
  ids: string[];
  /** Those of them that can be typed into. */
  fields: string[];
  /** The alert or sheet in front, with its buttons. */
  dialog?: { text: string; buttons: string[]; isRising: boolean };
  /** All that can be read, the parts behind others included. */
  text: string;
};

type Spot = { x: number; y: number; isDisabled: boolean; isBusy: boolean };
type Eyes = {
  /** What the fields hold that are shown. */
  readForm: () => Record<string, string>;
  look: () => Look;
  /** Where something is, by its testID, its words or its label. The one in front counts. */
  find: (name: string) => Spot | undefined;
  lastPress: Press;
};
/** What was really pressed last, by all its names, with what was seen and what the fields held at that moment. */
type Press = { names: string[]; form: Record<string, string>; seen: Look };
declare const veltoEyes: Eyes;
declare const veltoNavigation: { canGoBack: () => boolean };

const NOTHING: Look = { ids: [], fields: [], text: '' };

/** Runs in the page, before the app. */
export function openEyes(): void {
  const isSeen = (element: Element) => {
    const { width, height } = element.getBoundingClientRect();
    return width > 0 && height > 0 && element.checkVisibility({ visibilityProperty: true });
  };
  const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)];
  const middle = (element: Element) => {
    const { left, right, top, bottom } = element.getBoundingClientRect();
    return { x: (left + right) / 2, y: (top + bottom) / 2 };
  };
  const isOnScreen = ({ x, y }: { x: number; y: number }) =>
    x >= 0 && y >= 0 && x < innerWidth && y < innerHeight;
  const isHit = (element: Element) => {
    const { x, y } = middle(element);
    const hit = document.elementFromPoint(x, y);
    return hit !== null && (element.contains(hit) || hit.contains(element));
  };
  /** An alert may lie over a sheet. */
  const findDialog = () => {
    const dialogs = all('[role=dialog]').filter(isSeen);
    return dialogs.filter(isHit).at(-1) ?? dialogs.at(-1);
  };
  /** Whatever is further down can be scrolled to, unless a dialog lies over it. A sheet that hasn't risen yet can't be. */
  const isInFront = (element: Element) => {
    if (!isSeen(element)) return false;
    if (isOnScreen(middle(element))) return isHit(element);
    const dialog = findDialog();
    return (
      !dialog || (dialog.contains(element) && dialog.getBoundingClientRect().top < innerHeight)
    );
  };
  /** Parts of a drawing have none. */
  const wordsOf = (element: HTMLElement) =>
    // biome-ignore lint/performance/useDomNodeTextContent: what isn't shown can't be read
    (element.innerText ?? '').replaceAll(/\s+/g, ' ').trim();
  /** Nothing with more letters is known by its words. */
  const longestName = 80;
  const namesOf = (element: HTMLElement) =>
    [
      element.dataset.testid,
      element.ariaLabel,
      (element.textContent ?? '').length < longestName && wordsOf(element),
    ].filter((name) => !!name);
  const things = '[data-testid], [role=button], [role=radio], [role=tab], [aria-label], button, a';
  const eyes: Eyes = {
    readForm() {
      const fields = all('input[data-testid], textarea[data-testid]') as HTMLInputElement[];
      const form = fields.filter(isSeen).map(({ dataset, value }) => [dataset.testid, value]);
      return Object.fromEntries(form);
    },
    lastPress: { names: [], form: {}, seen: { ids: [], fields: [], text: '' } },
    look() {
      const dialog = findDialog();
      const seen = all('[data-testid]').filter(isInFront);
      const getIds = (of: HTMLElement[]) => of.map(({ dataset }) => dataset.testid as string);
      return {
        ids: getIds(seen),
        fields: getIds(seen.filter((one) => one.matches('input, textarea'))),
        dialog: dialog && {
          isRising: dialog.getBoundingClientRect().top >= innerHeight,
          text: wordsOf(dialog),
          buttons: [...dialog.querySelectorAll<HTMLElement>('[role=button], button')]
            .filter(isSeen)
            .map(wordsOf)
            .filter(Boolean),
        },
        text: wordsOf(document.body),
      };
    },
    find(name) {
      const found = all(things)
        .filter((thing) => namesOf(thing).includes(name))
        .filter(isInFront)
        .at(-1);
      if (!found) return undefined;
      if (!isOnScreen(middle(found))) found.scrollIntoView({ block: 'center' });
      return {
        ...middle(found),
        isDisabled: found.ariaDisabled === 'true',
        isBusy: found.querySelector('[role=progressbar]') !== null,
      };
    },
  };
  Object.assign(globalThis, { veltoEyes: eyes });
  const remember = ({ target }: Event) => {
    const names: string[] = [];
    for (let one = target as HTMLElement | null; one; one = one.parentElement)
      names.push(...(namesOf(one) as string[]));
    eyes.lastPress = { names, form: eyes.readForm(), seen: eyes.look() };
  };
  addEventListener('click', remember, true);
}

/** Milliseconds. */
const PATIENCE = 10_000;

/** A page that is just being loaded shows nothing, and one may hang. */
const ask = <T>(answer: Promise<T>, otherwise: T): Promise<T> =>
  Promise.race([
    answer.catch(() => otherwise),
    new Promise<T>((resolve) => setTimeout(() => resolve(otherwise), PATIENCE)),
  ]);

export const look = (page: Page): Promise<Look> =>
  ask(
    page.evaluate(() => veltoEyes.look()),
    NOTHING,
  );

export const readForm = (page: Page): Promise<Record<string, string>> =>
  ask(
    page.evaluate(() => veltoEyes.readForm()),
    {},
  );

export const find = (page: Page, name: string): Promise<Spot | undefined> =>
  ask(
    page.evaluate((wanted) => veltoEyes.find(wanted), name),
    undefined,
  );

/** Presses there, and tells what was pressed. A second press may meet what lay behind the first one's sheet. */
export const click = (
  page: Page,
  { x, y }: Spot,
  times: number,
): Promise<(Press & { second?: Press }) | undefined> =>
  ask(
    (async () => {
      await page.mouse.click(x, y);
      const press = await page.evaluate(() => veltoEyes.lastPress);
      if (times < 2) return press;
      await page.mouse.click(x, y);
      return { ...press, second: await page.evaluate(() => veltoEyes.lastPress) };
    })(),
    undefined,
  );

/** Goes back by the browser's own button, and tells what was seen then. An alert stays: it wants an answer. */
export const goBack = (page: Page): Promise<Look> =>
  ask(
    page.evaluate(() => {
      const seen = veltoEyes.look();
      if (!seen.dialog && veltoNavigation.canGoBack()) history.back();
      return seen;
    }),
    NOTHING,
  );
