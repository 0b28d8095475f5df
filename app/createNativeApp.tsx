import type { Services } from '@velto-common/redux-utils';
import {
  applicationInitThunk,
  configureNetInfo,
  disableRTL,
  PureApp,
  startFailureAtom,
} from '@velto-native/app';
import { captureException } from '@velto-native/error-reporting';
import { preventAutoHideAsync as keepSplashScreen } from 'expo-splash-screen';
import { getDefaultStore } from 'jotai';
import type { ComponentType } from 'react';
import { loadOnceOnline } from './onDemand';
import { parts } from './parts';

/** Even a slow phone has drawn it by then. */
const FIRST_SCREEN_MS = 1000;

/** Opens the storage, restores the state, and starts what runs in the background. */
export async function initialize(services: Services): Promise<void> {
  try {
    await services.getMMKVStorage();
    await services.hydrateReduxStore();
    services.networks.loadNetworkModules();
    services.veltoSync.sweep().catch(captureException);
    // Histories may still be read for long: only what compares them with a backend waits for that.
    await services.dispatch(applicationInitThunk()).unwrap();
    // Once the first screen is drawn: it shows none of them, and would wait for them.
    const { loadStakingProducts } = services.staking;
    setTimeout(() => {
      loadOnceOnline(loadStakingProducts).catch(captureException);
    }, FIRST_SCREEN_MS);
  } catch (error) {
    captureException(error);
    getDefaultStore().set(startFailureAtom, error as Error);
  }
}

/** Answers the root component; the first call makes it and starts the app. */
export function createNativeApp({ services }: { services: Services }): () => ComponentType {
  let root: ComponentType | undefined;
  return () => {
    if (root) return root;
    disableRTL();
    keepSplashScreen();
    configureNetInfo();
    // biome-ignore lint/correctness/noComponentHookFactories: made once for the life of the process
    const AppWithServices = () => <PureApp services={services} parts={parts} />;
    root = AppWithServices;
    initialize(services);
    return root;
  };
}
