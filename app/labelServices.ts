import type { getKorvelConnect } from '@korvel/connect';
import { selectAccounts } from '@velto-common/accounts';
import { type AppDispatch, type RootState, toGetter } from '@velto-common/redux-utils';
import {
  createBip329CompositionRoot,
  createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot,
  selectAllLabelsForAccount,
  selectIsVeltoSyncEnabled,
} from '@velto-common/velto-sync';
import { analytics } from '@velto-native/analytics';
import { requestDeviceAccess } from '@velto-native/device-access';
import { createVeltoSyncNativeCompositionRoot } from '@velto-native/label-storage';
import type { PlatformEncryption } from '@velto-native/storage';

type Dependencies = {
  dispatch: AppDispatch;
  getState: () => RootState;
  platformEncryption: PlatformEncryption;
  getKorvelConnect: typeof getKorvelConnect;
};

export function createLabelServices(dependencies: Dependencies) {
  const { getState, platformEncryption } = dependencies;
  const veltoSync = createVeltoSyncNativeCompositionRoot({
    ...dependencies,
    analytics,
    requestDeviceAccess: (operation) => requestDeviceAccess(operation),
  });
  return {
    platformEncryption,
    veltoSync,
    migrateVeltoSyncLabelsForRbfTransaction:
      createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot({
        getState,
        ...veltoSync.labeling,
      }),
    ...createBip329CompositionRoot({
      ...veltoSync.labeling,
      getIsVeltoSyncEnabled: toGetter(getState, selectIsVeltoSyncEnabled),
      getAllLabelsForAccount: toGetter(getState, selectAllLabelsForAccount),
      getAccounts: toGetter(getState, selectAccounts),
      // This app has never kept labels in another way.
      getLegacyAccountLabels: () => ({}),
    }),
  };
}
