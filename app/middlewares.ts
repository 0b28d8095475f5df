import { isAnyOf } from '@reduxjs/toolkit';
import { deviceActions, selectSelectedDevice } from '@velto-common/device';
import { logsMiddleware } from '@velto-common/logs';
import { createMessageSystemMiddleware } from '@velto-common/message-system/middleware';
import {
  prepareDeviceMiddleware,
  prepareFiatRatesMiddleware,
  preparePushNotificationMiddleware,
} from '@velto-common/wallet-core';
import {
  prepareDiscoveryMiddleware,
  selectDeviceEnabledDiscoveryNetworkSymbols,
} from '@velto-native/wallet-core';
import { standInMiddlewares } from './standIns';
import type { ChainMembers } from './store/createReduxStore';

export const chainMembers: ChainMembers = {
  ...standInMiddlewares,
  messageSystemMiddleware: createMessageSystemMiddleware({
    selectDevice: selectSelectedDevice,
    selectEnabledNetworks: selectDeviceEnabledDiscoveryNetworkSymbols,
    isContextChange: isAnyOf(
      deviceActions.selectDevice,
      deviceActions.connectDevice,
      deviceActions.connectUnacquiredDevice,
    ),
  }),
  prepareDeviceMiddleware,
  prepareFiatRatesMiddleware,
  prepareDiscoveryMiddleware,
  preparePushNotificationMiddleware,
  logsMiddleware,
};
