// One life: what somebody wants of the app, and what befalls them on the way. The same seed brings the same plans; how
// far they get by then is up to the app.
import { resolveAfter } from '@korvel/utils';
import { walletSettingsInitialState } from '@velto-common/wallet-settings';
import { createDevice, type DeviceOptions } from '@velto-simulators/device';
import type { Stage } from '@velto-simulators/stage';
import { openApp } from '@velto-simulators/stage/testing';
import type { Browser } from 'playwright-core';
import { createRandom, type Random } from '../testing/random';
import { everywhere } from './everywhere';
import { openEyes } from './eyes';
import type { Goal, Place } from './goal';
import { createHands, type Hands } from './hands';
import { calmDown, findWayHome } from './lastLook';
import { hash } from './lateServers';
import { mishaps } from './mishaps';

/** A flow names something that its user wants. */
export type Want = ((stage: Stage, random: Random) => Goal) & {
  /** Its user has such a device. Whoever wants this first wants nothing that asks for another one. */
  device?: DeviceOptions;
};

type Step = {
  name: string;
  seed: number;
  /** So many looks at the phone come before. */
  after: number;
};
/** Some of it comes in the very moment after a press that matters, the rest whenever its time has come. */
const isHasty = ({ seed }: Step) => seed % 3 === 0;
export type Lived = { story: string[]; faults: string[] };
export type Life = { seed: number; wants: { flow: string; seed: number }[]; steps: Step[] };

/** `OFTEN=unplug,reload npm run lives -- --hands` lets these befall people ten times as often. */
const often = process.env.OFTEN?.split(',') ?? [];
const names = Object.entries(mishaps).flatMap(([name, { weight }]) =>
  Array<string>(often.includes(name) ? 10 * weight : weight).fill(name),
);

export function planLife(seed: number, flows: readonly string[], isShort = false): Life {
  const random = createRandom(seed);
  const chooseSeed = () => random.int(2 ** 31);
  const count = isShort ? 1 : 1 + random.int(2);
  return {
    seed,
    wants: Array.from({ length: count }, () => ({ flow: random.pick(flows), seed: chooseSeed() })),
    steps: Array.from({ length: isShort ? 2 : 2 + random.int(3 * count) }, () => ({
      name: random.pick(names),
      seed: chooseSeed(),
      after: random.int(14 * count),
    })).sort((a, b) => a.after - b.after),
  };
}

/** Milliseconds after which nobody tries any longer. */
const PERSISTENCE = 45_000;
/** A device may ask about what was given up for so long: the app is about to end its call. */
const DOUBT = 3000;
/** Looks at a screen that no flow knows, until it is left. */
const LOST = 4;
/** The app writes down each stake that a server refuses or leaves without an answer. Its user hears of it by an alert. */
const REFUSED = /^error: Error: (Solana staking|pushStakeTransactionThunk): /;
const isTelling = (id: string) => !/^@(app|atom|tabs)\/|^plain/.test(id);

/** What is chosen at a place follows from it, and from how often its user has been there. */
function createChooser(seed: number) {
  const visits = new Map<string, number>();
  return (place: string): Random => {
    const count = visits.get(place) ?? 0;
    visits.set(place, count + 1);
    return createRandom(seed + hash(`${place} ${count}`));
  };
}

/** Reads the device's question, and answers it. */
function createReader(hands: Hands, goals: readonly Goal[], tell: (fault: string) => void) {
  const { device, say } = hands;
  let doubt: { question: string; since: number } | undefined;
  /** Until its user has pressed on with something, the device may still ask about what was wanted before. */
  const judge = (goal: Goal): string | undefined => {
    const { screen } = device;
    if (goal.form) return goal.judge(screen, goal.form);
    const isOfEarlier = goals.some((one) => one.form && !one.judge(screen, one.form));
    const isSlip = hands.slipped && !goal.judge(screen, hands.slipped);
    return isOfEarlier || isSlip ? undefined : 'nobody has pressed on';
  };
  return (goal: Goal): boolean => {
    const { screen } = device;
    if (screen.kind !== 'confirm') {
      doubt = undefined;
      return false;
    }
    const question = [screen.title, ...(screen.lines ?? []).map(({ text }) => text)].join(' ');
    const wrong = judge(goal);
    if (wrong) {
      if (doubt?.question !== question) doubt = { question, since: Date.now() };
      if (Date.now() - doubt.since < DOUBT) return false;
      tell(`the device asks "${question}": ${wrong}`);
      device.pressNo();
    } else if (hands.random.chance(0.95)) {
      say(`the device asks "${question}": yes`);
      device.pressYes();
    } else {
      say(`the device asks "${question}": no`);
      device.pressNo();
      goal.deny('refused on the device');
    }
    return true;
  };
}

export async function live(
  { seed: name, wants, steps }: Life,
  flows: Record<string, Want>,
  browser: Browser,
): Promise<Lived> {
  const story: string[] = [];
  const faults = new Set<string>();
  const start = Date.now();
  let [lastLine, repeats] = ['', 0];
  const say = (line: string) => {
    repeats = line === lastLine ? repeats + 1 : 0;
    lastLine = line;
    const seconds = ((Date.now() - start) / 1000).toFixed(1).padStart(5);
    if (process.env.TELL) process.stderr.write(`${seconds} s  ${line}\n`);
    if (!repeats) story.push(`${seconds} s  ${line}`);
    else story.push(`${story.pop()?.replace(/ …[^…]*$/, '')} … again until ${seconds.trim()} s`);
  };
  const tell = (fault: string) => {
    if (faults.has(fault)) return;
    say(`FAULT: ${fault}`);
    faults.add(fault);
  };
  const { device: own } = flows[wants[0]!.flow]!;
  const device = createDevice({ model: 'QE30', user: 'waits', ...own });
  const other = createDevice({ model: 'QD31', label: 'Other one', user: 'waits' });
  const app = await openApp({
    browser,
    devices: [device, other],
    networks: ['btc', 'eth', 'sol'],
    isEarning: true,
    preloadedState: {
      appSettings: { isOnboardingFinished: true },
      wallet: {
        settings: {
          ...walletSettingsInitialState,
          enabledNetworks: ['btc', 'eth', 'sol'],
          isAutoEjectAsked: true,
          // Every other wallet goes with its device, whatever is open.
          isAutoEjectEnabled: name % 2 === 1,
        },
      },
    },
    before: async (page) => {
      await page.addInitScript(openEyes);
      // Without a network, as where tests run, the library of connected sites doesn't even try.
      await page.addInitScript(
        'Object.defineProperty(Navigator.prototype, "onLine", { get: () => true })',
      );
    },
  });
  const hands = createHands(app, { device, others: [other], say });
  const due = steps.filter((step) => !isHasty(step));
  const hasty = steps.filter(isHasty);
  const goals: Goal[] = [];
  // Behind pages of others the app is drawn once a second.
  app.context.on('page', (page) => {
    if (!goals.at(-1)?.takePage(page)) void page.close().catch(() => {});
  });
  const answerDevice = createReader(hands, goals, tell);
  let looks = 0;

  let choose = createChooser(0);
  let lostFor = 0;

  /** Does what fits the place that is seen. */
  async function actAt(places: readonly Place[], goal: Goal): Promise<boolean> {
    const { ids, dialog } = hands.seen;
    const place = places.find(({ at }) =>
      typeof at === 'string' ? ids.includes(at) : dialog && at.test(dialog.text),
    );
    hands.random = choose(String(place?.at));
    await place?.act(hands, goal);
    return place !== undefined;
  }

  /** Lets the next of these befall its user, if its time has come. */
  async function strike(list: Step[]): Promise<boolean> {
    const [next] = list;
    if (!next || next.after > looks) return false;
    list.shift();
    await mishaps[next.name]?.befall(hands, createRandom(next.seed));
    return true;
  }

  async function goOn(goal: Goal): Promise<void> {
    while (await strike(due));
    looks++;
    await hands.look();
    hands.random = choose(device.screen.title);
    if (goal.isOver || answerDevice(goal)) return;
    if (hands.seen.dialog?.isRising) return say('a sheet rises');
    const { decisions } = goal;
    const isKnown =
      (await goal.actOutside(hands)) || (await actAt([...goal.places, ...everywhere], goal));
    if (goal.decisions > decisions) await strike(hasty);
    if (isKnown) lostFor = 0;
    else if (++lostFor === LOST) {
      lostFor = 0;
      const { ids, text } = hands.seen;
      say(
        `nobody knows what to do here: ${ids.filter(isTelling).slice(0, 5).join(' ')} "${text.slice(0, 80)}"`,
      );
      await hands.leave();
    }
  }

  try {
    device.plugIn();
    await app.page.getByTestId('@home/total').waitFor();
    for (const { flow, seed } of wants.filter((one) => flows[one.flow]?.device === own)) {
      const goal = flows[flow]!(app.stage, createRandom(seed));
      goals.push(goal);
      choose = createChooser(seed);
      say(`WANTED: ${flow} ${goal.title}`);
      hands.onSeen = (seen) => goal.see(seen);
      hands.onTyped = (form) => goal.change(form);
      const end = Date.now() + PERSISTENCE;
      while (!goal.isOver && Date.now() < end) {
        await goOn(goal);
        for (const one of goals) {
          const fault = one.findFault();
          if (fault) tell(fault);
        }
        // People who press in vain wait longer from time to time.
        await resolveAfter(100 + hands.random.int(400) * (1 + Math.min(repeats, 10)));
      }
    }
    await calmDown(hands);
    const lost = await findWayHome(hands, (goal) => actAt(everywhere, goal), goals);
    if (lost) tell(lost);
    for (const goal of goals) {
      const fault = goal.findLastFault();
      if (fault) tell(fault);
    }
    // React writes down what broke a screen, also where only a part of it is left out.
    for (const line of app.logs)
      if (/^(uncaught|error: \w*Error\b)/.test(line) && !REFUSED.test(line)) tell(line);
    if (faults.size) await app.shot(`life-${name}`);
  } catch (error) {
    tell((error as Error).stack ?? String(error));
  } finally {
    await app.close();
  }
  return { story, faults: [...faults] };
}
