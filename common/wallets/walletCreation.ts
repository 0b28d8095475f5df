// A new wallet, made from randomness of the device and of the app.
import { type ConnectResponse, getKorvelConnect, UI_EVENTS } from '@korvel/connect';
import {
  DEVICE_MODULE_PREFIX,
  getDeviceReportData,
  getIsIgnoredEntropyCheckError,
  persistentDeviceDataActions,
  selectSimulatedEntropyCheckFail,
} from '@velto-common/device';
import { createThunk } from '@velto-common/redux-utils';
import { notificationsActions } from '@velto-common/toast-notifications';
import type { KorvelDevice } from '@velto-common/wallet-types';

type Failure = Extract<ConnectResponse, { success: false }>['error'];

export const failEntropyCheckThunk = createThunk(
  `${DEVICE_MODULE_PREFIX}/failEntropyCheckThunk`,
  ({ device, error }: { device: KorvelDevice; error: Failure }, { dispatch, extra }) => {
    extra.services.reportSecurityCheck({
      level: 'error',
      checkType: 'Entropy',
      contextData: getDeviceReportData(device),
      payload: error,
    });
    if (device.id && !getIsIgnoredEntropyCheckError(error.message))
      dispatch(
        persistentDeviceDataActions.setEntropyCheckResult({ deviceId: device.id, success: false }),
      );
  },
);

type WalletCreation = {
  device: KorvelDevice;
  params: Omit<Parameters<ReturnType<typeof getKorvelConnect>['resetDevice']>[0], 'entropy_check'>;
  isEntropyCheckEnabled: boolean;
};

/** Answers as the device did, also when it failed. */
export const resetDeviceWithEntropyCheckThunk = createThunk<ConnectResponse, WalletCreation>(
  `${DEVICE_MODULE_PREFIX}/resetDeviceWithEntropyCheckThunk`,
  async ({ device, params, isEntropyCheckEnabled }, { dispatch, getState }) => {
    const connect = getKorvelConnect();
    const deviceId = device.id ?? '';
    let wasChecked = false;
    const onCheck = (event: {
      device: { id?: string | null };
      xpubHashes: Record<string, string>;
    }) => {
      if (event.device.id !== device.id) return;
      wasChecked = true;
      const { xpubHashes } = event;
      dispatch(
        persistentDeviceDataActions.setEntropyCheckResult({ deviceId, success: true, xpubHashes }),
      );
    };
    connect.on(UI_EVENTS.WALLET_CREATION_ENTROPY_CHECK, onCheck);
    const created = await connect
      .resetDevice({ device, ...params, entropy_check: isEntropyCheckEnabled })
      .finally(() => connect.off(UI_EVENTS.WALLET_CREATION_ENTROPY_CHECK, onCheck));
    if (created.success && !wasChecked)
      dispatch(persistentDeviceDataActions.clearEntropyCheckXPubHashes({ deviceId }));
    if (!isEntropyCheckEnabled) return created;

    const response = selectSimulatedEntropyCheckFail(getState()) ?? created;
    if (response.success) return response;
    const { error } = response;
    dispatch(notificationsActions.addToast({ type: 'error', error: error.message }));
    if (error.code === 'Failure_EntropyCheck')
      await dispatch(failEntropyCheckThunk({ device, error }));
    return response;
  },
);
