import { configureStore, type Middleware, type Reducer, type Store, Tuple } from '@reduxjs/toolkit';
import type { AppDispatch, ExtraDependencies, GetExtra } from '@velto-common/redux-utils';
import { createReduxExtra } from './createReduxExtra';

type Factory = (getExtra: GetExtra) => Middleware;

/** Each sees an action after all above it, and none below a middleware that keeps it to itself. */
export type ChainMembers = {
  deviceConnectionMiddleware: Middleware;
  messageSystemMiddleware: Middleware;
  blockchainMiddleware: Middleware;
  prepareBlockchainSubscriptionMiddleware: Factory;
  prepareFiatRatesMiddleware: Factory;
  prepareEarnTransactionsMiddleware: Factory;
  prepareStakingMiddleware: Factory;
  prepareDeviceMiddleware: Factory;
  prepareDiscoveryMiddleware: Factory;
  sendFormMiddleware: Middleware;
  prepareTradingMiddleware: Factory;
  prepareTradingLastErrorSentryMiddleware: Factory;
  preparePushNotificationMiddleware: Factory;
  prepareVeltoSyncMiddleware: Factory;
  connectPopupMiddleware: Middleware;
  walletConnectWalletsMiddleware: Middleware;
  logsMiddleware: Middleware;
};

type Options<State> = {
  reducer: Reducer<State>;
  extraDependencies: ExtraDependencies;
  members: ChainMembers;
  preloadedState?: unknown;
};

export function createReduxStore<State>({
  reducer,
  extraDependencies,
  members,
  preloadedState,
}: Options<State>) {
  const { getExtra, thunkMiddleware, injectServicesIntoReduxExtra } = createReduxExtra({
    extraDependencies,
  });
  const chain = [
    members.deviceConnectionMiddleware,
    thunkMiddleware,
    members.messageSystemMiddleware,
    members.blockchainMiddleware,
    members.prepareBlockchainSubscriptionMiddleware(getExtra),
    members.prepareFiatRatesMiddleware(getExtra),
    members.prepareEarnTransactionsMiddleware(getExtra),
    members.prepareStakingMiddleware(getExtra),
    members.prepareDeviceMiddleware(getExtra),
    members.prepareDiscoveryMiddleware(getExtra),
    members.sendFormMiddleware,
    members.prepareTradingMiddleware(getExtra),
    members.prepareTradingLastErrorSentryMiddleware(getExtra),
    members.preparePushNotificationMiddleware(getExtra),
    members.prepareVeltoSyncMiddleware(getExtra),
    members.connectPopupMiddleware,
    members.walletConnectWalletsMiddleware,
    members.logsMiddleware,
  ];
  const store: Omit<Store<State>, 'dispatch'> & { dispatch: AppDispatch } = configureStore({
    reducer,
    preloadedState: preloadedState as State | undefined,
    // The library's own would run commands before the device connection is asked.
    middleware: () => new Tuple(...chain),
    devTools: false,
  });
  return { store, injectServicesIntoReduxExtra };
}
