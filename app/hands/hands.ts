import type { SimulatedDevice } from '@velto-simulators/device';
import type { openApp } from '@velto-simulators/stage/testing';
import type { Random } from '../testing/random';
import { click, find, goBack, type Look, look, readForm } from './eyes';

type App = Awaited<ReturnType<typeof openApp>>;

/** Milliseconds that people hold still at most: then they press something else. */
const PATIENCE = 1500;

/** Presses, types and reads as somebody does who holds the phone. None of it waits for the app. */
export function createHands(
  app: App,
  {
    device,
    others,
    say,
  }: { device: SimulatedDevice; others: SimulatedDevice[]; say: (line: string) => void },
) {
  const { page, stage } = app;
  const field = (id: string) => page.getByTestId(id).filter({ visible: true }).last();
  const notice = (seen: Look): Look => {
    hands.seen = seen;
    hands.onSeen(seen);
    return seen;
  };
  const hands = {
    ...app,
    device,
    others,
    say,
    /** Chances of what is done now: they follow from the place, not from what was done before. */
    random: undefined as unknown as Random,
    seen: { ids: [], fields: [], text: '' } as Look,
    /** Whatever is seen, also while something is pressed. */
    onSeen: (_: Look): void => {},
    /** What was seen when its user went back, or pressed a screen's way out. */
    onLeft: (_: Look): void => {},
    /** What the form says after something was typed. */
    onTyped: (_: Record<string, string>): void => {},
    /** The form as a second press found it that was meant for something else. */
    slipped: undefined as Record<string, string> | undefined,
    /** The next press is a double one. */
    isPressingTwice: false,
    look: async (): Promise<Look> => notice(await look(page)),
    sees: (id: string): boolean => hands.seen.ids.includes(id),
    /** By testID, words or label. Gives the fields as they were at that very moment, if it was there to press. */
    press: async (name: string): Promise<Record<string, string> | undefined> => {
      const spot = await find(page, name);
      if (!spot || spot.isDisabled) return undefined;
      // Few press a button that shows that it works.
      if (spot.isBusy && !hands.random.chance(0.1)) return undefined;
      const times = hands.isPressingTwice ? 2 : 1;
      hands.isPressingTwice = false;
      say(`press "${name}"${times > 1 ? ' twice' : ''}`);
      const pressed = await click(page, spot, times);
      if (pressed) notice(pressed.seen);
      if (pressed?.second && !pressed.second.names.includes(name))
        hands.slipped = pressed.second.form;
      // The app may have put something else there in between. A page that is gone can't tell.
      if (!pressed || pressed.names.includes(name)) return pressed?.form ?? {};
      say('which has just gone');
      return undefined;
    },
    read: (id: string): Promise<string> =>
      field(id)
        .inputValue({ timeout: PATIENCE })
        .catch(() => ''),
    /** Key by key, or pasted. */
    type: async (id: string, text: string, { isPasted = false } = {}): Promise<void> => {
      say(`${isPasted ? 'paste' : 'type'} "${text}" into "${id}"`);
      const input = field(id);
      try {
        await input.fill(isPasted ? text : '', { timeout: PATIENCE });
        if (!isPasted) await input.pressSequentially(text, { timeout: 2 * PATIENCE });
      } catch {
        say('which is gone');
      }
      hands.onTyped(await readForm(page));
    },
    goBack: async (): Promise<void> => {
      say('go back');
      // Sheets and panels are closed. An alert stays, as it wants an answer.
      if (notice(await goBack(page)).dialog)
        (await hands.press('@atom/bottom-sheet/close')) ?? (await hands.press('Close'));
      else hands.onLeft(hands.seen);
    },
    /** By the buttons of the screen. */
    leave: async (): Promise<void> => {
      if ((await hands.press('Close')) ?? (await hands.press('Go back'))) hands.onLeft(hands.seen);
      else await hands.press('@tabs/HomeStack');
    },
    /** While nothing can be pressed, somebody may lose patience. */
    wait: async (): Promise<void> => {
      if (hands.random.chance(0.08))
        await (hands.random.chance(0.5) ? hands.leave() : hands.goBack());
    },
    /** The app is left, and comes back to the front. */
    setVisible: (isVisible: boolean): Promise<unknown> =>
      page
        .evaluate(
          (visibilityState) => {
            Object.defineProperty(document, 'visibilityState', {
              value: visibilityState,
              configurable: true,
            });
            document.dispatchEvent(new Event('visibilitychange'));
          },
          isVisible ? 'visible' : 'hidden',
        )
        .catch(() => {}),
    touchReader: (): void => {
      if (!stage.fingerprint.isAsked) return;
      say('touch the fingerprint reader');
      stage.fingerprint.touch('right');
    },
  };
  return hands;
}

export type Hands = ReturnType<typeof createHands>;
