import { type ConnectResponse, getKorvelConnect } from '@korvel/connect';
import { DeviceNotConnectedError, selectSelectedDevice } from '@velto-common/device';
import { FIRMWARE_MODULE_PREFIX } from '@velto-common/firmware-authenticity';
import { createThunk } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';

type Connect = ReturnType<typeof getKorvelConnect>;
export type FirmwareUpdateResponse = Awaited<ReturnType<Connect['firmwareUpdate']>>;

const disconnected = () =>
  ({
    success: false,
    error: { code: 'Device_Disconnected', message: DeviceNotConnectedError().message },
  }) satisfies ConnectResponse;

/** Installs on the selected device what its maker offers it now. Without its path another one could be taken. */
export const firmwareUpdateThunk = createThunk(
  `${FIRMWARE_MODULE_PREFIX}/firmwareUpdate`,
  async (_: void, { getState }): Promise<FirmwareUpdateResponse> => {
    const device = selectSelectedDevice(getState());
    if (!device?.connected) return disconnected();
    const access = await requestPrioritizedDeviceAccess(() =>
      getKorvelConnect().firmwareUpdate({ device: { path: device.path } }),
    );
    return access.success ? access.payload : disconnected();
  },
);
