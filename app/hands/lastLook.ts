// Once everything is calm, there has to be a way on: home, with a device that listens.
import { resolveAfter } from '@korvel/utils';
import type { Goal } from './goal';
import type { Hands } from './hands';

declare const veltoServices: {
  requestDeviceAccess: <T>(call: () => Promise<T>) => Promise<{ success: boolean }>;
};

const PATIENCE = 60_000;
/** One of them is seen, however far the screen is scrolled. */
const AT_HOME = ['@home/total', '@home/send'];
/** Home offers it where accounts weren't found, such as after a no to a hidden wallet. */
const NEXT_STEP = '@home/next-step';
/** Whatever the device wants then is told on the phone's screen. */
const ANSWERED_AT = ['home', 'off', 'pin', 'matrix'];

/** The servers are quick again, and nothing else happens. */
export async function calmDown({ stage, device, others, setVisible, say }: Hands): Promise<void> {
  say('all is calm');
  stage.delay();
  for (const other of others) other.unplug();
  if (!device.isPluggedIn) device.plugIn();
  await setVisible(true);
}

/** Whether the app lets a new call go to the device. */
const isDeviceFree = ({ page, device }: Hands): Promise<boolean> =>
  Promise.race([
    page
      .evaluate(() => veltoServices.requestDeviceAccess(async () => 'free'))
      .then(({ success }) => success && device.screen.kind === 'home')
      .catch(() => false),
    resolveAfter(5000).then(() => false),
  ]);

async function areSettled(hands: Hands, goals: readonly Goal[]): Promise<boolean> {
  for (const goal of goals) if (!(await goal.isSettled(hands))) return false;
  return true;
}

/** Ends whatever is open, as somebody does who wants to be home. Tells what is in the way after a minute. */
export async function findWayHome(
  hands: Hands,
  step: (goal: Goal) => Promise<boolean>,
  goals: readonly Goal[],
): Promise<string | undefined> {
  const { device, say } = hands;
  const goal = goals.at(-1) as Goal;
  const end = Date.now() + PATIENCE;
  let isHome = false;
  while (Date.now() < end) {
    const { ids, dialog } = await hands.look();
    isHome = !dialog && ids.some((id) => AT_HOME.includes(id)) && (await isDeviceFree(hands));
    if (isHome) {
      if (await areSettled(hands, goals)) return undefined;
    } else if (!ANSWERED_AT.includes(device.screen.kind)) {
      // The app may be about to end it.
      await resolveAfter(1000);
      if (device.screen.kind === 'confirm') {
        say('no on the device');
        device.pressNo();
        goal.deny('refused on the device');
      }
    } else if (ids.includes(NEXT_STEP)) await hands.press(NEXT_STEP);
    else if (!(await step(goal))) await hands.leave();
    await resolveAfter(300);
  }
  // The goals themselves tell what they have waited for.
  if (isHome) return undefined;
  const { dialog, ids } = await hands.look();
  return `no way home after a minute: ${dialog?.text ?? ids.join(', ')}; the device shows "${device.screen.title}"`;
}
