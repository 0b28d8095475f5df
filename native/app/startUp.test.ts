/*
 * Runs applicationInitThunk against a store whose start-up commands merely note that they were
 * called, then checks their order, the printed errors and that the app is ready. Each run builds
 * its own store and its own list of calls, while the printed lines go to one shared array that is
 * emptied before each test. The cases show which failures are passed over and which states end the
 * start early.
 */
import { prepareAnalyticsReducer, QueuedAnalytics } from '@velto-common/analytics';
import {
  appSettingsReducer,
  setEarnWorkerEnvironment,
  setIsOnboardingFinished,
} from '@velto-common/app-settings';
import { messageSystemInitialState, messageSystemReducer } from '@velto-common/message-system';
import { createThunk } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { appReducer, selectIsAppReady } from './appSlice';
import { applicationInitThunk, type StartUpCommands } from './startUp';

const written: unknown[] = [];
beforeEach(() => {
  written.length = 0;
  // Keeps the first argument of each console.error and prints nothing, so the cases can compare
  // whole lines.
  vi.spyOn(console, 'error').mockImplementation((line) => written.push(line));
});
afterEach(() => vi.restoreAllMocks());

type Run = { failing?: keyof StartUpCommands; isKilled?: boolean; isNew?: boolean };

async function start({ failing, isKilled = false, isNew = false }: Run = {}) {
  const ran: string[] = [];
  const command = (name: keyof StartUpCommands) =>
    createThunk(name, (argument: object | undefined, { rejectWithValue }) => {
      // Noted before the outcome is known, so a failing command is in the list too. An argument is
      // added as JSON, which lets the fiat rates case check what it was called with.
      ran.push(argument ? `${name} ${JSON.stringify(argument)}` : name);
      // The rejection carries a plain object as its payload; the expected error lines show it as
      // {"reason":"no bridge"}.
      return name === failing ? rejectWithValue({ reason: 'no bridge' }) : undefined;
    });
  // Both workers write into the same list as the commands, so their place in the order is checked
  // as well.
  const earnWorker = (name: string) => ({
    setBaseUrl: (url: string) => ran.push(`${name} ${url}`),
    defaultBaseUrl: 'default',
  });
  const startUpCommands = {
    earnYieldWorker: earnWorker('yield'),
    earnStakingWorker: earnWorker('staking'),
    initDevices: command('initDevices'),
    connectInit: command('connectInit'),
    initBlockchain: command('initBlockchain'),
    periodicCheckTokenDefinitions: command('periodicCheckTokenDefinitions'),
    initStakeData: command('initStakeData'),
    periodicFetchFiatRates: command('periodicFetchFiatRates'),
    createImportedDevice: command('createImportedDevice'),
    walletConnectInit: command('walletConnectInit'),
    // Not noted as a call; its value shows up as localCurrency in the arguments of
    // periodicFetchFiatRates.
    selectBaseCurrency: () => 'czk',
  } as StartUpCommands;
  const killswitch = isKilled ? [{ id: 'stop' }] : [];
  const store = createTestStore({
    reducers: {
      analytics: prepareAnalyticsReducer(),
      app: appReducer,
      appSettings: appSettingsReducer,
      messageSystem: messageSystemReducer,
    },
    services: {
      startUpCommands,
      analytics: new QueuedAnalytics({ version: '1.0.0', app: 'velto' }),
    },
    preloadedState: {
      messageSystem: {
        ...messageSystemInitialState,
        configSource: 'local',
        validMessages: { ...messageSystemInitialState.validMessages, killswitch },
      },
    },
  });
  // Both settings have to be in the store before the init thunk runs. "chosen" is expected to
  // reach the yield worker, while the staking worker gets its default address.
  store.dispatch(setEarnWorkerEnvironment('chosen'));
  if (!isNew) store.dispatch(setIsOnboardingFinished());
  await store.dispatch(applicationInitThunk());
  return { ran, isReady: selectIsAppReady(store.getState()) };
}

/**
 * These three run in every case, even for a new user or with the killswitch on.
 */
const ALWAYS = ['yield chosen', 'staking default', 'initDevices'];
const REST = [
  'periodicCheckTokenDefinitions',
  'initStakeData',
  'periodicFetchFiatRates {"rateType":"current","localCurrency":"czk"}',
  'createImportedDevice',
  'walletConnectInit',
];

// Each row holds a title, the options for start, the expected calls and the expected error lines.
// A failed connectInit is still followed by initBlockchain and the rest, at the cost of one
// printed line.
it.each<[string, Run, string[], string[]]>([
  ['everything in its order', {}, [...ALWAYS, 'connectInit', 'initBlockchain', ...REST], []],
  [
    'all the same without devices',
    { failing: 'connectInit' },
    [...ALWAYS, 'connectInit', 'initBlockchain', ...REST],
    ['Connect init error: {"reason":"no bridge"}'],
  ],
  [
    'all the same without backends',
    { failing: 'initBlockchain' },
    [...ALWAYS, 'connectInit', 'initBlockchain', ...REST],
    ['Blockchain init error: {"reason":"no bridge"}'],
  ],
  ['nothing more for a new user', { isNew: true }, ALWAYS, []],
  ['nothing more once the maker has pulled the switch', { isKilled: true }, ALWAYS, []],
])('starts %s, and the app is ready', async (_, options, expected, lines) => {
  const { ran, isReady } = await start(options);
  // Comparing whole arrays catches a missing, additional or misplaced call alike.
  expect(ran).toEqual(expected);
  expect(isReady).toBe(true);
  expect(written).toEqual(lines);
});
