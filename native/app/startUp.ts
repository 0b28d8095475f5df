import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import {
  selectEarnStakingWorkerBaseUrl,
  selectEarnYieldWorkerBaseUrl,
  selectIsOnboardingFinished,
} from '@velto-common/app-settings';
import {
  initMessageSystemThunk,
  prepareCachedEnvData,
  selectActiveKillswitchMessage,
} from '@velto-common/message-system';
import { type CommandExtra, createThunk, type RootState } from '@velto-common/redux-utils';
import { initAnalyticsThunk } from '@velto-native/analytics';
import { setIsAppReady, setIsStartHeld } from './appSlice';

type Run = Promise<unknown> & { unwrap: () => Promise<unknown> };
type Command<Arguments extends unknown[] = []> = (
  ...args: Arguments
) => ThunkAction<Run, RootState, CommandExtra, UnknownAction>;

type EarnWorker = { setBaseUrl: (url: string) => void; defaultBaseUrl: string };

/** What a start sets going; the composition root hands it in. */
export type StartUpCommands = {
  earnYieldWorker: EarnWorker;
  earnStakingWorker: EarnWorker;
  initDevices: Command;
  connectInit: Command;
  initBlockchain: Command;
  periodicCheckTokenDefinitions: Command;
  initStakeData: Command;
  periodicFetchFiatRates: Command<[{ rateType: 'current'; localCurrency: string }]>;
  createImportedDevice: Command;
  walletConnectInit: Command;
  selectBaseCurrency: (state: RootState) => string;
};

declare module '@velto-common/redux-utils' {
  interface Services {
    startUpCommands: StartUpCommands;
  }
}

const ACTION_PREFIX = '@velto-native/app';

/** A start goes on without what fails: the user still sees the accounts. */
async function attempt(what: string, run: Run) {
  try {
    await run.unwrap();
  } catch (error) {
    console.error(`${what} init error: ${JSON.stringify(error)}`);
  }
}

/** Starts what presumes a user who has been through onboarding. */
export const postOnboardingInitThunk = createThunk(
  `${ACTION_PREFIX}/postOnboardingInit`,
  async (_: void, { dispatch, getState, extra }) => {
    const isStopped = !!selectActiveKillswitchMessage(getState());
    dispatch(setIsStartHeld(isStopped));
    if (isStopped) return;
    const { startUpCommands: commands } = extra.services;
    await attempt('Connect', dispatch(commands.connectInit()));
    await attempt('Blockchain', dispatch(commands.initBlockchain()));
    dispatch(commands.periodicCheckTokenDefinitions());
    dispatch(commands.initStakeData());
    const localCurrency = commands.selectBaseCurrency(getState());
    dispatch(commands.periodicFetchFiatRates({ rateType: 'current', localCurrency }));
    dispatch(commands.createImportedDevice());
    dispatch(commands.walletConnectInit());
  },
);

export const applicationInitThunk = createThunk(
  `${ACTION_PREFIX}/applicationInit`,
  async (_: void, { dispatch, getState, extra }) => {
    await prepareCachedEnvData();
    const { earnYieldWorker, earnStakingWorker, initDevices } = extra.services.startUpCommands;
    earnYieldWorker.setBaseUrl(
      selectEarnYieldWorkerBaseUrl(getState()) ?? earnYieldWorker.defaultBaseUrl,
    );
    earnStakingWorker.setBaseUrl(
      selectEarnStakingWorkerBaseUrl(getState()) ?? earnStakingWorker.defaultBaseUrl,
    );
    dispatch(initAnalyticsThunk());
    dispatch(initMessageSystemThunk());
    dispatch(initDevices());
    if (selectIsOnboardingFinished(getState())) await dispatch(postOnboardingInitThunk());
    dispatch(setIsAppReady(true));
  },
);
