import { DEVICE, type KhpPairingStatus, KorvelConnect } from '@korvel/connect';
import {
  selectDeviceFirmwareVersionArray,
  selectHasBitcoinOnlyFirmware,
  selectIsDeviceApiTypeBluetooth,
  selectIsDeviceConnectedAndAuthorized,
  selectSelectedDevice,
} from '@velto-common/device';
import { type RootState, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';

/** Where the selected device is attached, once its user has let the app in. */
const selectUsablePath = (state: RootState): string | undefined =>
  selectIsDeviceConnectedAndAuthorized(state) ? selectSelectedDevice(state)?.path : undefined;

function describeDevice(state: RootState) {
  const device = selectSelectedDevice(state);
  const { pin_protection, internal_model, language } = device?.features ?? {};
  return {
    mode: device?.mode ?? null,
    firmwareVersion: selectDeviceFirmwareVersionArray(state),
    pinProtection: pin_protection ?? null,
    deviceModel: internal_model ?? null,
    isBitcoinOnly: selectHasBitcoinOnlyFirmware(state),
    deviceLanguage: language ?? null,
    connectionType: selectIsDeviceApiTypeBluetooth(state) ? 'bluetooth' : 'cable',
  } as const;
}

/** Reports each connection of a device once, however often its wallets are switched, and each pairing. */
export function useReportConnectionsToAnalytics(): void {
  const { analytics } = useServices(injectNativeAnalytics);
  const { getState } = useStore<RootState>();
  const path = useSelector(selectUsablePath);
  const reported = useRef(new Set<string>());
  useEffect(() => {
    if (!path || reported.current.has(path)) return;
    reported.current.add(path);
    analytics.report({ type: events.deviceConnectEvent.name, payload: describeDevice(getState()) });
  }, [path, analytics, getState]);

  useEffect(() => {
    const forget = (device: { path: string }) => void reported.current.delete(device.path);
    const reportPairing = ({ status: option }: KhpPairingStatus) => {
      if (option === 'finished' || option === 'canceled')
        analytics.report({
          type: events.deviceConnectionDeviceConfirmationEvent.name,
          payload: { option },
        });
    };
    KorvelConnect.on(DEVICE.DISCONNECT, forget);
    KorvelConnect.on(DEVICE.KHP_PAIRING_STATUS_CHANGED, reportPairing);
    return () => {
      KorvelConnect.off(DEVICE.DISCONNECT, forget);
      KorvelConnect.off(DEVICE.KHP_PAIRING_STATUS_CHANGED, reportPairing);
    };
  }, [analytics]);
}
