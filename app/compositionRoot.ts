import { provideByteStreams } from '@korvel/blockchain-link';
import { getKorvelConnect } from '@korvel/connect';
import { getSupportedNetworks } from '@velto-common/wallet-config';
import { isDetoxTestBuild, launchArguments } from '@velto-native/config';
import { navigationContainerRef } from '@velto-native/navigation';
import {
  createEnsureEncryptionKey,
  createMMKVStorage,
  createStorePersistor,
} from '@velto-native/storage';
import { openByteStream } from '@velto-native/wallet-core';
import { createNativeApp } from './createNativeApp';
import { followPerformanceConsent } from './followPerformanceConsent';
import { createHydrateReduxStore } from './hydrateReduxStore';
import { chainMembers } from './middlewares';
import { createNativeServicesCompositionRoot } from './nativeServices';
import { prepareRootReducers } from './rootReducers';
import { getStartingState } from './startingState';
import { createReduxStore } from './store/createReduxStore';
import { extraDependencies } from './store/extraDependencies';

/** The one place where the objects that live as long as the process are made and wired. */
export function createVeltoNativeCompositionRoot(
  preloadedState: unknown = getStartingState(launchArguments),
) {
  const ensureEncryptionKey = createEnsureEncryptionKey();
  const mmkvStorage = createMMKVStorage({ ensureEncryptionKey });
  const { reducer, configurations } = prepareRootReducers({ mmkvStorage, getSupportedNetworks });
  const { store, injectServicesIntoReduxExtra } = createReduxStore({
    reducer,
    extraDependencies,
    members: chainMembers,
    preloadedState,
  });
  const nativeServices = createNativeServicesCompositionRoot({
    dispatch: store.dispatch,
    getState: store.getState,
    ensureEncryptionKey,
    mmkvStorage,
    getKorvelConnect,
  });
  const storePersistor = createStorePersistor({ store, storage: mmkvStorage, configurations });
  const services = {
    ...nativeServices,
    store,
    storePersistor,
    whenHistoriesRestored: storePersistor.whenComplete,
    // Until all is restored nothing is written.
    writeState: () => storePersistor.whenComplete().then(storePersistor.flush),
    hydrateReduxStore: createHydrateReduxStore({ storePersistor }),
  };
  injectServicesIntoReduxExtra(services);
  followPerformanceConsent(services.store);
  if (openByteStream) provideByteStreams(openByteStream);
  // Automated runs look at the state through this, seed it, and open screens that nothing leads to yet.
  if (isDetoxTestBuild())
    Object.assign(globalThis, { veltoServices: services, veltoNavigation: navigationContainerRef });
  return { app: createNativeApp({ services }) };
}
