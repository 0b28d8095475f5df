// Devices are named and given PINs, and passphrase wallets added. Some devices are slow.
import type { DeviceOptions, SimulatedDevice } from '@velto-simulators/device';
import { TEST_MNEMONIC } from '@velto-simulators/device';
import type { Stage } from '@velto-simulators/stage';
import { HDNodeWallet } from 'ethers';
import type { Random } from '../testing/random';
import type { Look } from './eyes';
import { type DeviceScreen, Goal, type Place } from './goal';
import type { Hands } from './hands';
import type { Want } from './life';
import { typePin } from './pin';

type Account = { symbol: string; descriptor: string; deviceState: string };
/** Runs in the page. */
declare const veltoServices: {
  store: {
    getState: () => {
      device: { selected?: { staticSessionId?: string } };
      wallet: { accounts: Account[] };
    };
  };
};

const press = (id: string): Place => ({ at: id, act: (hands) => hands.press(id) });
const fromHome = [press('@device-manager/switch'), press('@tabs/HomeStack')];
const fromSettings = [press('@device-manager/device-settings-button'), ...fromHome];

/** Some devices take seconds before they ask, or before they say that it is done. */
function slowDown(device: SimulatedDevice, random: Random): void {
  const slowTo = random.pick(['begin', 'answer']);
  const longest = random.pick([0, 0, 2000, 6000]);
  const end = Date.now() + 5000 + random.int(25_000);
  device.willTakeTime((moment, request) =>
    moment === slowTo && request !== 'Cancel' && Date.now() < end ? random.int(longest + 1) : 0,
  );
}

/** All that the page shows, holds and has stored, as somebody with the phone in hand could read it. */
const readAll = ({ page, logs, stage }: Hands): Promise<string> =>
  page.evaluate(
    async (outside) => {
      const wait = <T>(request: IDBRequest<T>) =>
        new Promise<T>((resolve, reject) => {
          request.onsuccess = () => resolve(request.result);
          request.onerror = () => reject(request.error);
        });
      const fields = [...document.querySelectorAll('input')].map(({ value }) => value);
      const texts = [outside, document.documentElement.outerHTML, ...fields];
      texts.push(JSON.stringify([veltoServices.store.getState(), localStorage, sessionStorage]));
      for (const { name = '' } of await indexedDB.databases()) {
        const database = await wait(indexedDB.open(name));
        for (const store of database.objectStoreNames) {
          const all = await wait(database.transaction(store).objectStore(store).getAll());
          texts.push(JSON.stringify(all));
        }
        database.close();
      }
      return texts.join('\n');
    },
    JSON.stringify([logs, stage.reports]),
  );

type Wish = ConstructorParameters<typeof Goal>[0];

/** Something that is asked of the device, with a secret that is nobody else's. */
class DeviceGoal extends Goal {
  private isKnown = false;
  private fault?: string;

  constructor(wish: Wish, random: Random, secrets: () => Iterable<string>) {
    const meet = (hands: Hands) => {
      if (this.isKnown) return;
      this.isKnown = true;
      slowDown(hands.device, random);
      hands.onLeft = (seen) => this.leave(seen);
      hands.page.on('domcontentloaded', () => this.startAnew());
    };
    const places = wish.places.map(({ at, act }) => ({
      at,
      act(hands: Hands, goal: Goal) {
        meet(hands);
        return act(hands, goal);
      },
    }));
    const isSettled = async (hands: Hands) => {
      const all = await readAll(hands);
      for (const secret of secrets())
        if (all.includes(secret)) this.fault = `"${secret}" can be read on the phone`;
      return (await wish.isSettled?.(hands)) ?? true;
    };
    super({ ...wish, places, isSettled });
  }

  protected leave(_: Look): void {}
  protected startAnew(): void {}
  protected tell(fault: string): void {
    this.fault ??= fault;
  }

  override findFault(): string | undefined {
    return this.fault ?? super.findFault();
  }
}

/** A setting of the device: who leaves while it is changed is told whether it was. */
class Setting extends DeviceGoal {
  private isLeft = false;
  isTold = false;

  protected override leave({ ids }: Look): void {
    if (!this.form || !ids.some((id) => /^@device(-authorization)?\//.test(id))) return;
    this.form = undefined;
    this.isLeft = true;
  }

  /** An app that has ended can't tell. */
  protected override startAnew(): void {
    this.isLeft = false;
  }

  isSilent(): boolean {
    return this.isLeft && !this.isTold && this.countMade() > 0;
  }

  override findLastFault(): string | undefined {
    return (
      super.findLastFault() ??
      (this.isSilent()
        ? `${this.title}: it was called off and done, and nobody was told`
        : undefined)
    );
  }
}

/** The app turns to the device that came last, which isn't meant. */
function notAnother({ others, say }: Hands): boolean {
  const other = others.find(({ isPluggedIn }) => isPluggedIn);
  if (other) say('this is the wrong device');
  other?.unplug();
  return other !== undefined;
}

const readLines = ({ title, lines = [] }: DeviceScreen) =>
  `${title} ${lines.map(({ text }) => text).join(' ')}`;

/** Places where nothing is asked of the device. */
const FREE = /^@(device-(settings|pin-protection|manager)|tabs)\//;

type Change = {
  title: string;
  places: (begin: (form?: Record<string, string>) => void) => readonly Place[];
  isDone: (device: SimulatedDevice) => boolean;
  done: RegExp;
  question: (form: Record<string, string>) => RegExp;
  secrets: readonly string[];
};

function change({ title, places, isDone, done, question, secrets }: Change, random: Random): Goal {
  let device: SimulatedDevice | undefined;
  let hasBegun = false;
  let isShown = false;
  let wasDone = false;
  let looks = 0;
  const begin = (form?: Record<string, string>) => {
    if (!form) return;
    // The last change may still be told.
    hasBegun = !isShown;
    goal.begin(form);
    goal.agree();
  };
  const goal: Setting = new Setting(
    {
      title,
      places: [
        {
          at: /othing was changed/,
          async act(hands: Hands) {
            goal.deny(hands.seen.dialog?.text ?? '');
            goal.form = undefined;
            await hands.press('Got it');
          },
        },
        ...places(begin),
        { at: '@device/called-off', act: () => {} },
        {
          at: '@device/continue-on-korvel',
          act: (hands: Hands) => notAnother(hands) || hands.wait(),
        },
        ...fromSettings,
      ].map(({ at, act }) => ({
        at,
        act(hands: Hands, own: Goal) {
          device = hands.device;
          if (!isDone(device) || !FREE.test(String(at))) return act(hands, own);
          // A change that was called off and done has to be told, once a slow device has answered: its user looks for that.
          if (!goal.isSilent() || ++looks > 40) own.end();
        },
      })),
      countMade() {
        // The next wish may be another name or PIN.
        wasDone ||= !!device && isDone(device);
        return Number(wasDone);
      },
      readFate({ text }) {
        isShown = done.test(text);
        if (goal.form && !isShown) hasBegun = true;
        if (!hasBegun || !isShown) return undefined;
        goal.isTold = true;
        return 'made';
      },
      judge: (screen, form) =>
        question(form).test(readLines(screen))
          ? undefined
          : `${title}, and the device asks "${readLines(screen)}"`,
    },
    random,
    () => secrets,
  );
  return goal;
}

function nameDevice(_: Stage, random: Random): Goal {
  const name = `Mine ${100 + random.int(900)}`;
  const input = '@device-name/input';
  return change(
    {
      title: `the name "${name}"`,
      places: (begin) => [
        {
          at: '@device-name/save',
          async act(hands) {
            if ((await hands.read(input)) !== name)
              await hands.type(input, name, { isPasted: hands.random.chance(0.5) });
            else begin(await hands.press('@device-name/save'));
          },
        },
        press('@device-settings/name'),
      ],
      isDone: ({ state }) => state.label === name,
      done: /The new name is set/,
      question: (form) => new RegExp(`Change the device name\\? ${form[input]}$`),
      secrets: [],
    },
    random,
  );
}

function choosePin(_: Stage, random: Random): Goal {
  const pin = Array.from({ length: 9 }, () => 1 + random.int(9)).join('');
  const type = (hands: Hands) => notAnother(hands) || typePin(hands, pin);
  const open = (action: string, begin: (form?: Record<string, string>) => void): Place => ({
    at: `@device-pin-protection/${action}-button`,
    act: async (hands) => begin(await hands.press(`@device-pin-protection/${action}-button`)),
  });
  return change(
    {
      title: `the PIN ${pin}`,
      places: (begin) => [
        { at: '@device-authorization/pin-keypad', act: type },
        { at: '@device/continue-on-korvel', act: type },
        open('enable', begin),
        open('change', begin),
      ],
      isDone: ({ state }) => state.pin === pin,
      done: /Your Korvel has a PIN now|The new PIN is set/,
      question: () => /^(Set a|Change the) PIN\?/,
      secrets: [pin],
    },
    random,
  );
}

const getAddress = (passphrase: string) =>
  HDNodeWallet.fromPhrase(TEST_MNEMONIC, passphrase, "m/44'/60'/0'/0/0").address;

/** The first account of the wallet that is shown. */
const readAddress = ({ page }: Hands): Promise<string | undefined> =>
  page
    .evaluate(() => {
      const { device, wallet } = veltoServices.store.getState();
      return wallet.accounts.find(
        ({ symbol, deviceState }) =>
          symbol === 'eth' && deviceState === device.selected?.staticSessionId,
      )?.descriptor;
    })
    .catch(() => undefined);

class HiddenWallet extends DeviceGoal {
  /** What has become of each passphrase that was typed. */
  readonly typed = new Map<string, 'wanted' | 'left' | 'shown'>();

  take(passphrase: string): void {
    this.giveUp();
    if (this.typed.get(passphrase) !== 'shown') this.typed.set(passphrase, 'wanted');
  }

  private giveUp(): void {
    for (const [one, state] of this.typed) if (state === 'wanted') this.typed.set(one, 'left');
  }

  /** The app has led its user home: the wallet is there, or will be once it was looked through. */
  arrive(): void {
    for (const [one, state] of this.typed) if (state === 'wanted') this.typed.set(one, 'shown');
  }

  protected override leave({ ids }: Look): void {
    if (!ids.some((id) => id.startsWith('@passphrase/'))) return;
    this.giveUp();
    this.form = undefined;
  }

  /** Whose wallet is shown. */
  async check(hands: Hands): Promise<string | undefined> {
    const address = await readAddress(hands);
    const [shown] = [...this.typed.keys()].filter((one) => getAddress(one) === address);
    if (shown === undefined) return undefined;
    if (this.typed.get(shown) === 'left')
      this.tell(`the wallet of "${shown}" is shown, which its user had left`);
    this.typed.set(shown, 'shown');
    return shown;
  }
}

function openHiddenWallet({ chains }: Stage, random: Random): Goal {
  const passphrase = `sesame ${1000 + random.int(9000)}`;
  const isFunded = random.chance(0.5);
  if (isFunded) chains.evm('eth').fund(getAddress(passphrase), 10n ** 18n);
  const input = '@passphrase/input';
  const goal: HiddenWallet = new HiddenWallet(
    {
      title: `the wallet of "${passphrase}"`,
      places: [
        {
          at: '@passphrase/use-empty-wallet',
          act: (hands) =>
            hands.press(
              `@passphrase/${isFunded || hands.random.chance(0.2) ? 'try-again' : 'use-empty-wallet'}`,
            ),
        },
        {
          at: '@passphrase/cancel-on-device',
          act({ device }) {
            if (device.screen.kind !== 'passphrase') return;
            goal.take(passphrase);
            device.pressYes(passphrase);
          },
        },
        {
          at: input,
          async act(hands) {
            const text = await hands.read(input);
            if (!text.startsWith(passphrase)) {
              if (hands.random.chance(0.1) && (await hands.press('@passphrase/enter-on-device')))
                return;
              const typed = `${passphrase}${hands.random.chance(0.1) ? 'x' : ''}`;
              return hands.type(input, typed, { isPasted: hands.random.chance(0.5) });
            }
            const form = await hands.press('@passphrase/submit');
            if (!form) return;
            goal.take(form[input] ?? text);
            goal.begin({ [input]: form[input] ?? text });
          },
        },
        { at: '@passphrase/opening', act: (hands) => hands.wait() },
        { at: '@passphrase/confirm-on-device', act: (hands) => hands.wait() },
        press('@device-manager/add-hidden-wallet'),
        {
          at: '@device-manager/switch',
          async act(hands) {
            goal.arrive();
            if ((await goal.check(hands)) === passphrase) goal.end();
            // A new wallet is looked through before it has accounts.
            else if (goal.form && hands.random.chance(0.7)) await hands.wait();
            else await hands.press('@device-manager/switch');
          },
        },
        press('@tabs/HomeStack'),
      ],
      countMade: () => 0,
      readFate: () => undefined,
      judge: (screen, form) =>
        readLines(screen) === `Open this hidden wallet? ${form[input]}`
          ? undefined
          : `"${form[input]}" was typed, and the device asks "${readLines(screen)}"`,
      async isSettled(hands) {
        await goal.check(hands);
        return true;
      },
    },
    random,
    () => goal.typed.keys(),
  );
  return goal;
}

const wishes = [openHiddenWallet, nameDevice, choosePin];
const askOf = (device: DeviceOptions): Want =>
  Object.assign((stage: Stage, random: Random) => random.pick(wishes)(stage, random), { device });

export const deviceFlows = {
  device: askOf({ model: 'QE30', hasPassphrase: true }),
  /** The first generation has no keys of its own. */
  oldDevice: askOf({ model: 'QA10', hasPassphrase: true }),
};
