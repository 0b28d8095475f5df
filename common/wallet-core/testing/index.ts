// For proofs: the wallet's state as the app mounts it, with what follows it.
import {
  type ConnectApi,
  DEVICE,
  DEVICE_EVENT,
  type DeviceEventMessage,
  UI_EVENT,
  UI_REQUEST,
} from '@korvel/connect';
import type { Middleware, Reducer, UnknownAction } from '@reduxjs/toolkit';
import {
  khpReducer,
  persistentDeviceDataReducer,
  prepareDeviceReducer,
} from '@velto-common/device';
import { networksReducer } from '@velto-common/networks';
import type { AppDispatch, CommandExtra, GetExtra, Services } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { createNotificationsReducer } from '@velto-common/toast-notifications';
import {
  accountsReducer,
  accountsRefreshTimeReducer,
  blockchainReducer,
  defaultKorvelUIEventHandlerThunk,
  fiatRatesReducer,
  prepareDeviceMiddleware,
  prepareDiscoveryReducer,
  preparePushNotificationMiddleware,
  prepareWalletSettingsReducer,
  tokenDefinitionsReducer,
} from '..';

const nothing = { type: 'nothing' };
const extra = {
  thunks: { forgetBluetoothDevice: () => () => nothing, fetchAndSaveMetadata: () => () => nothing },
  actionTypes: { storageLoad: 'nothing' },
  reducers: { storageLoadWalletSettings: (state: unknown) => state },
} as unknown as CommandExtra;

type Options = {
  services?: Partial<Services>;
  /** Of the wallet, beside those of this room. */
  slices?: Record<string, Reducer>;
  reducers?: Record<string, Reducer>;
  middlewares?: (getExtra: GetExtra) => Middleware[];
  preloadedState?: unknown;
};

export const createWalletStore = ({
  services = {},
  slices = {},
  reducers = {},
  middlewares = () => [],
  preloadedState,
}: Options = {}) =>
  createTestStore({
    reducers: {
      device: prepareDeviceReducer(),
      persistentDeviceData: persistentDeviceDataReducer,
      khp: khpReducer,
      networks: networksReducer,
      notifications: createNotificationsReducer().reducer,
      tokenDefinitions: tokenDefinitionsReducer,
      wallet: {
        accounts: accountsReducer,
        accountsRefreshTime: accountsRefreshTimeReducer,
        blockchain: blockchainReducer,
        fiat: fiatRatesReducer,
        discovery: prepareDiscoveryReducer(extra),
        settings: prepareWalletSettingsReducer(extra),
        ...slices,
      },
      ...reducers,
    },
    services: { connectInitUIEventHooks: {}, reportSecurityCheck: () => {}, ...services },
    extra,
    preloadedState,
    middlewares: (getExtra) => [
      prepareDeviceMiddleware(getExtra),
      ...middlewares(getExtra),
      preparePushNotificationMiddleware(getExtra),
    ],
  });

/** Hands the store what the device library says, until the returned function is called. */
export function followLibrary(connect: ConnectApi, dispatch: AppDispatch): () => void {
  const onDevice = ({ type, payload }: DeviceEventMessage) => {
    const isConnect = type === DEVICE.CONNECT || type === DEVICE.CONNECT_UNACQUIRED;
    dispatch({ type, payload: isConnect ? { device: payload } : payload } as UnknownAction);
  };
  const onUi = (event: Parameters<typeof defaultKorvelUIEventHandlerThunk>[0]) =>
    void dispatch(defaultKorvelUIEventHandlerThunk(event));
  connect.on(DEVICE_EVENT, onDevice);
  connect.on(UI_EVENT, onUi);
  connect.on(UI_REQUEST, onUi);
  return () => {
    connect.off(DEVICE_EVENT, onDevice);
    connect.off(UI_EVENT, onUi);
    connect.off(UI_REQUEST, onUi);
  };
}
