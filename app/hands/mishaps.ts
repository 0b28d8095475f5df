// What befalls somebody, or comes to their mind, in the middle of something.
import type { Random } from '../testing/random';
import { readForm } from './eyes';
import type { Hands } from './hands';
import { slowDown } from './lateServers';

/**
 * The weight is how often the name lies in the list that planLife draws from: a weight of 8 comes
 * up eight times as often as one of 1. A strike waits for what befall returns, so a promise holds
 * the hands up and a timer doesn't.
 */
type Mishap = { weight: number; befall: (hands: Hands, random: Random) => unknown };

/** Some of it ends by itself, while the hands go on. */
const soon = (random: Random, act: () => unknown) => setTimeout(act, 200 + random.int(6000));

/**
 * The keys are the names in a life's steps and in OFTEN. Another order or weight changes what a
 * seed brings.
 */
export const mishaps: Record<string, Mishap> = {
  slowServers: {
    weight: 8,
    befall({ stage, say }, random) {
      say('servers are slow');
      slowDown(stage, { seed: random.int(2 ** 31), lasts: 5000 + random.int(25_000) });
    },
  },
  goBack: { weight: 5, befall: (hands) => hands.goBack() },
  closeScreen: {
    weight: 3,
    befall: (hands) => hands.leave(),
  },
  pressTwice: {
    weight: 4,
    befall(hands) {
      hands.isPressingTwice = true;
    },
  },
  typeOn: {
    weight: 4,
    // The caret goes behind what is there, so that a 4 makes 0.00123 into 0.001234. A field may
    // vanish after the look, hence the short wait.
    async befall(hands, random) {
      const { fields } = await hands.look();
      if (!fields.length) return;
      const field = random.pick(fields);
      hands.say(`type on in "${field}"`);
      await hands.page
        .getByTestId(field)
        .last()
        .press('End', { timeout: 500 })
        .catch(() => {});
      await hands.page.keyboard.type(String(random.int(10)));
      // The digit comes straight from the keyboard, so the goal is told here what the form says
      // now.
      hands.onTyped(await readForm(hands.page));
    },
  },
  otherTab: {
    weight: 2,
    befall: (hands, random) =>
      hands.press(`@tabs/${random.pick(['HomeStack', 'Trading', 'EarnStack', 'Settings'])}`),
  },
  otherApp: {
    weight: 2,
    befall({ stage, say }) {
      say('another app asks for an address');
      stage.links.open(stage.foreignApp.write('address'));
    },
  },
  unplug: {
    weight: 3,
    befall({ device, say }, random) {
      say('pull the cable');
      device.unplug();
      // It comes back after 0.2 to 6.2 seconds, and the life goes on without it until then. If
      // something else has plugged it in by that time, nothing is left to do.
      soon(random, () => {
        if (device.isPluggedIn) return;
        say('plug the device in again');
        device.plugIn();
      });
    },
  },
  otherDevice: {
    weight: 1,
    befall({ others, say }, random) {
      const other = random.pick(others);
      say(`${other.isPluggedIn ? 'unplug' : 'plug in'} another device`);
      if (other.isPluggedIn) other.unplug();
      else other.plugIn();
    },
  },
  leaveApp: {
    weight: 2,
    async befall(hands, random) {
      hands.say('look at another app');
      await hands.setVisible(false);
      soon(random, () => hands.setVisible(true));
    },
  },
  reload: {
    weight: 2,
    // It waits for the first bytes of the page alone, so the hands go on while the app still
    // loads.
    async befall({ page, say }) {
      say('the phone ends the app, and it starts anew');
      await page.reload({ waitUntil: 'commit' }).catch(() => {});
    },
  },
};
