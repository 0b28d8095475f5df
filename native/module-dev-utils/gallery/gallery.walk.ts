/*
 * Checks the component gallery in a real browser: layout, names of controls, languages, toasts,
 * alerts, sheets and discreet mode. The tests share one app and one page, and each begins by
 * loading the gallery afresh with its own query, which resets the gallery's state. Many checks
 * concern moments during an animation, so they count frames or wait for fixed times. Uncaught
 * errors from the whole run are looked for at the end.
 */
import { openApp } from '@velto-simulators/stage/testing';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, describe, expect, it } from 'vitest';

let app: Awaited<ReturnType<typeof openApp>>;
let page: Page;

/**
 * Resizes before loading, so the first layout already has the wanted size. The tab list serves as
 * the sign that the gallery has rendered. Without a size given, a test gets 390 by 844 again,
 * whatever the one before used.
 */
const open = async (query: string, size = { width: 390, height: 844 }) => {
  await page.setViewportSize(size);
  await page.goto(`${app.stage.url}/kit?${query}`);
  await page.getByRole('tablist').first().waitFor();
};

beforeAll(async () => {
  // Here the parts move as most users see them.
  app = await openApp({ reducedMotion: 'no-preference' });
  page = app.page;
});
afterAll(async () => {
  // Checked before closing, over the logs of the whole run, so an error from any test fails here
  // even if that test passed.
  expect(app.logs.filter((line) => line.startsWith('uncaught'))).toEqual([]);
  await app.close();
});

const NARROWEST = { width: 320, height: 640 };

// These names must match the page keys of the gallery: an unknown one would open the text page and
// test that again.
describe.each([
  'text',
  'buttons',
  'cards',
  'marks',
  'fields',
  'forms',
  'values',
  'fees',
  'graph',
  'words',
  'alerts',
])('the page of %s', (name) => {
  it('fits the narrowest phone at twice the text size, in both colour schemes', async () => {
    for (const scheme of ['standard', 'dark']) {
      await open(`page=${name}&scheme=${scheme}&scale=2`, NARROWEST);
      // Collects the texts of elements reaching past the right edge, so a failure shows which ones
      // they are. At 320 wide, a right edge of 321 still passes, which leaves room for fractions
      // of a pixel. Tab lists are left out along with their contents.
      const tooWide = await page.evaluate(() =>
        [...document.querySelectorAll('*')]
          // The light of a skeleton runs through it, and is cut off at its edge.
          .filter((element) => !element.closest('[role=tablist], [style*="translateX"]'))
          .filter((element) => element.getBoundingClientRect().right > innerWidth + 1)
          .map((element) => element.textContent),
      );
      expect(tooWide).toEqual([]);
    }
  });
});

it('has a name for every control', async () => {
  for (const name of ['buttons', 'cards', 'fields', 'forms', 'values']) {
    await open(`page=${name}`);
    const tree = await page.locator('body').ariaSnapshot();
    // In the snapshot a named control reads like - button "Close". The pattern finds those where
    // no quoted name follows the role, and a global match without hits returns null.
    expect(
      tree.match(/- (button|switch|checkbox|radio|textbox|tab|searchbox)\b(?! ")[^\n]*/g),
    ).toBe(null);
  }
});

it('changes the texts with the language, and its plurals too', async () => {
  await open('page=words');
  // Waits until the sheet is gone, as it could otherwise catch the next click.
  const choose = async (field: string, item: string) => {
    await page.getByTestId(field).click();
    await page.getByRole('radio', { name: item }).click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  const texts = page.getByTestId('texts');
  await choose('language', 'Čeština');
  // Czech has separate plural forms for 1, for 2 to 4 and for 5 and up, so these three counts
  // cover them.
  expect(await texts.innerText()).toMatch(/Pokračovat[\s\S]*1 token\s+2 tokeny\s+5 tokenů/);

  await choose('currency', 'BTC');
  await page.getByTestId('satoshis').click();
  // Non-breaking spaces become plain ones, so the pattern below can be written with ordinary
  // spaces.
  const numbers = (await page.getByTestId('numbers').innerText()).replaceAll('\u00a0', ' ');
  expect(numbers.match(/12 345 sat/g)).toHaveLength(2);
});

it('lets a press through a toast to what is under it', async () => {
  await open('page=alerts');
  await page.getByText('Toast, neutral').click();
  const toast = await page.getByText('A toast, neutral').boundingBox();
  if (!toast) throw new Error('no toast');
  await page.getByRole('tab', { name: 'Dark' }).waitFor();
  // Asks the browser which element a press just inside the toast's corner would hit.
  const under = await page.evaluate(({ x, y }) => document.elementFromPoint(x, y)?.textContent, {
    x: toast.x + 5,
    y: toast.y + 5,
  });
  expect(under).not.toContain('A toast');
  // The toast must also leave by itself, since nothing here closes it.
  await page.getByText('A toast, neutral').waitFor({ state: 'detached' });
});

it('replaces an alert by the next one, and closes it by its buttons', async () => {
  await open('page=alerts');
  await page.getByText('Two alerts at once').click();
  await page.getByTestId('alert').waitFor();
  // The second alert takes the place of the first, so one press is enough to leave none.
  expect(await page.getByText('The first one').count()).toBe(0);
  await page.getByText('Got it').click();
  await page.getByTestId('alert').waitFor({ state: 'detached' });

  await page.getByText('Alert, question').click();
  // Escape must not answer the question: the next click needs the alert to be still there.
  await page.keyboard.press('Escape');
  await page.getByText('Keep it').click();
  await page.getByTestId('alert').waitFor({ state: 'detached' });
});

it('takes a second press on an alert for none on the next one', async () => {
  await open('page=alerts');
  await page.getByText('One alert after another').click();
  // The second click of the pair falls where the next alert comes up. Had it been taken as an
  // answer, the button pressed after the pause would be gone and the test would fail.
  await page.getByText('Read on').dblclick();
  await page.waitForTimeout(500);
  await page.getByText('Got it').click();
  await page.getByTestId('alert').waitFor({ state: 'detached' });
});

it('closes a sheet by button, key, backdrop and drag, and reports each once', async () => {
  await open('page=fields');
  // The order matters little, but each way must add exactly one to the counter on the page.
  const ways = [
    () => page.getByTestId('@atom/bottom-sheet/close').click(),
    () => page.keyboard.press('Escape'),
    () => page.mouse.click(200, 60),
    async () => {
      const title = await page.getByText('About fees').boundingBox();
      if (!title) throw new Error('no sheet');
      // Starts the drag slightly above the title and moves down 10 times by 15, 150 pixels in all.
      // The pauses spread the movement over time like a finger would.
      const [x, y] = [title.x + 50, title.y - 14];
      await page.mouse.move(x, y);
      await page.mouse.down();
      for (let step = 1; step <= 10; step++) {
        await page.mouse.move(x, y + step * 15);
        await page.waitForTimeout(20);
      }
      await page.mouse.up();
    },
  ];
  for (const [index, close] of ways.entries()) {
    await page.getByText('Open a sheet').click();
    // A trial click waits until the button is visible, still and not covered, but does not press
    // it. So the sheet has arrived before it is closed.
    await page.getByText('Got it').click({ trial: true });
    await close();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    // The page is loaded once for the whole loop, so the count runs on from 1 to 4.
    expect(await page.getByTestId('closings').textContent()).toBe(`Closed ${index + 1} times`);
  }
});

it('opens and closes a sheet at any moment, and leaves none behind', async () => {
  // Runs inside the page, where presses can be spaced by exact numbers of frames. The DOM click
  // skips the browser driver's wait for an element to stand still, which lets it land in
  // mid-animation.
  const press = (frames: number, ...names: string[]) =>
    page.evaluate(
      async ([count, wanted]) => {
        const find = (name: string) =>
          [...document.querySelectorAll<HTMLElement>('[role=button], [role=tab]')].find(
            (one) => one.textContent === name || one.ariaLabel === name,
          );
        for (const name of wanted) {
          // An element that is not rendered yet is looked for again on each frame.
          while (!find(name)) await new Promise(requestAnimationFrame);
          find(name)?.click();
          for (let frame = 0; frame < count; frame++) await new Promise(requestAnimationFrame);
        }
      },
      [frames, names] as const,
    );
  const sheet = page.getByRole('dialog');
  const countClosings = () => page.getByTestId('closings').textContent();
  // From no pause at all to 6 frames between presses, to hit different stages of opening and
  // closing.
  for (const frames of [0, 1, 2, 3, 6]) {
    await open('page=fields');
    await press(frames, 'Open a sheet', 'Close');
    await page.waitForTimeout(700);
    // After time for the movement to end, no sheet is left and the closing was reported once, not
    // twice or not at all.
    expect([await sheet.count(), await countClosings()]).toEqual([0, 'Closed 1 times']);
    // Opening twice in a row must still end with a sheet that can be used.
    await press(frames, 'Open a sheet', 'Open a sheet');
    await page.getByText('Got it').click({ trial: true });
    // This one is wanted again while it goes.
    await press(frames, 'Close', 'Open a sheet');
    await page.waitForTimeout(700);
    await page.getByText('Got it').click();
    await sheet.waitFor({ state: 'detached' });
    // Leaves for another page while the sheet may still be opening; it has to go with the page
    // that owns it.
    await press(frames, 'Open a sheet', 'text');
    await page.waitForTimeout(700);
    expect(await sheet.count()).toBe(0);
  }
});

it.each(['no-preference', 'reduce'] as const)(
  'lets no quick press through a sheet that comes or goes, with motion: %s',
  async (reducedMotion) => {
    await page.emulateMedia({ reducedMotion });
    await open('page=fields');
    /** Presses there, and counts the next frames in which the screen behind could be pressed as well. */
    const press = async (name: string) => {
      await page.getByText(name, { exact: true }).click({ trial: true });
      // Not awaited here, since the promise settles only after the click further down. It is
      // returned and awaited by the caller.
      const gaps = page.evaluate(async () => {
        // Listens in the capture phase, so the count starts with the click even if a handler stops
        // it from spreading.
        await new Promise((resolve) =>
          addEventListener('click', resolve, { once: true, capture: true }),
        );
        let count = 0;
        for (const end = performance.now() + 200; performance.now() < end; ) {
          await new Promise(requestAnimationFrame);
          const screen = document.querySelector('[data-testid=closings]')?.parentElement;
          const { x, y, width } = screen?.getBoundingClientRect() ?? new DOMRect();
          // Tests a point in the middle of the screen's width, 30 pixels below its top. If the
          // topmost element there belongs to the screen, the sheet was not shielding it in that
          // frame.
          if (screen?.contains(document.elementFromPoint(x + width / 2, y + 30))) count++;
        }
        return count;
      });
      await page.getByText(name, { exact: true }).click();
      return gaps;
    };
    // Opening and closing are both watched for 200 milliseconds, and neither may have a single
    // such frame.
    expect([await press('Open a sheet'), await press('Got it')]).toEqual([0, 0]);
    // The screen answers again.
    await page.getByText('Open a long list').click({ trial: true });
    // The page is shared, so the motion setting goes back to the one the app was opened with.
    await page.emulateMedia({ reducedMotion: 'no-preference' });
  },
);

it('tells no figure of a balance in discreet mode', async () => {
  await open('page=values');
  // Reads the accessibility tree, so a figure that is merely hidden from view but still announced
  // would be found too.
  const readAmounts = async () =>
    (await page.locator('body').ariaSnapshot()).match(/48,213|29,894|0\.4662|13,020/g) ?? [];
  // First proves that the pattern finds the four figures; without this, the empty result after the
  // press would prove nothing.
  expect(await readAmounts()).toHaveLength(4);
  await page.getByTestId('headline').click();
  expect(await readAmounts()).toEqual([]);
});
