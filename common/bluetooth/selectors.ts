import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';

type State = Pick<RootState, 'bluetooth'>;

export const selectAdapterStatus = ({ bluetooth }: State) => bluetooth.adapterStatus;
export const selectScanStatus = ({ bluetooth }: State) => bluetooth.scanStatus;
export const selectAutoConnectPolicy = ({ bluetooth }: State) => bluetooth.autoConnectPolicy;
export const selectIsDeviceOsUnpairingRequired = ({ bluetooth }: State) =>
  bluetooth.isDeviceOsUnpairingRequired;
export const selectKnownDevices = ({ bluetooth }: State) => bluetooth.knownDevices;
export const selectNearbyDevices = ({ bluetooth }: State) =>
  returnStableArrayIfEmpty(bluetooth.nearbyDevices);

/** By what the device calls itself. */
export const selectKnownDeviceByDeviceId = (state: State, deviceId: string | null | undefined) =>
  deviceId ? selectKnownDevices(state).find((known) => known.deviceId === deviceId) : undefined;

/** Each device once; what is seen now is newer than what is remembered. */
export const prepareSelectAllDevices = () =>
  createWeakMapSelector.withTypes<State>()(
    [selectNearbyDevices, selectKnownDevices],
    (nearby, known) => [
      ...known.filter(({ id }) => !nearby.some((device) => device.id === id)),
      ...nearby,
    ],
  );
