import { isAnyOf, type Middleware } from '@reduxjs/toolkit';
import { deviceActions, selectSelectedDevice } from '@velto-common/device';
import { logsMiddleware } from '@velto-common/logs';
import { createMessageSystemMiddleware } from '@velto-common/message-system/middleware';
import {
  prepareDeviceMiddleware,
  prepareFiatRatesMiddleware,
  preparePushNotificationMiddleware,
} from '@velto-common/wallet-core';
import { deviceConnectionMiddleware } from '@velto-native/device';
import {
  prepareDiscoveryMiddleware,
  selectDeviceEnabledDiscoveryNetworkSymbols,
} from '@velto-native/wallet-core';
import { standInMiddlewares } from './standIns';
import type { ChainMembers } from './store/createReduxStore';

export const chainMembers: ChainMembers = {
  ...standInMiddlewares,
  deviceConnectionMiddleware: deviceConnectionMiddleware.middleware as Middleware,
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
