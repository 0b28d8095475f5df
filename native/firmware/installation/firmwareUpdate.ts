import { type ConnectResponse, getKorvelConnect } from '@korvel/connect';
import { DeviceNotConnectedError, selectSelectedDevice } from '@velto-common/device';
import { FIRMWARE_MODULE_PREFIX } from '@velto-common/firmware-authenticity';
import { createThunk } from '@velto-common/redux-utils';
import { getNeededRelease } from '@velto-native/device';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';

type Connect = ReturnType<typeof getKorvelConnect>;
export type FirmwareUpdateResponse = Awaited<ReturnType<Connect['firmwareUpdate']>>;

const disconnected = () =>
  ({
    success: false,
    error: { code: 'Device_Disconnected', message: DeviceNotConnectedError().message },
  }) satisfies ConnectResponse;

/** To be seen by developers: no screen offers it. */
const notNewer = () =>
  ({
    success: false,
    error: {
      code: 'Method_InvalidParameter',
      message: 'The firmware is not newer than the one there',
    },
  }) satisfies ConnectResponse;

/**
 * Installs on the selected device what its maker offers it now. Without its path another one could be taken;
 * older firmware would erase its wallet.
 */
export const firmwareUpdateThunk = createThunk(
  `${FIRMWARE_MODULE_PREFIX}/firmwareUpdate`,
  async (_: void, { getState }): Promise<FirmwareUpdateResponse> => {
    const device = selectSelectedDevice(getState());
    if (!device?.connected) return disconnected();
    if (!getNeededRelease(device)) return notNewer();
    const access = await requestPrioritizedDeviceAccess(() =>
      getKorvelConnect().firmwareUpdate({ device: { path: device.path } }),
    );
    return access.success ? access.payload : disconnected();
  },
);
