import { selectSelectedDevice } from '@velto-common/device';
import {
  useReportDeviceCompromised,
  useRetryFwAuthenticityChecks,
} from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import { useBluetoothAdapter } from '@velto-native/bluetooth';
import {
  useDetectDeviceError,
  useDeviceAlarm,
  useDeviceCompromisedNotification,
  useRenderDeviceDangerBanner,
  useReportConnectionsToAnalytics,
} from '@velto-native/device';
import { useHandleDeviceAuthorization, useTellWrongPin } from '@velto-native/device-authorization';
import { IsNavigationReadyContext } from '@velto-native/navigation';
import { useBlockchainConnectionManager } from '@velto-native/wallet-core';
import { type ReactNode, useContext } from 'react';

function GlobalHooks() {
  useBlockchainConnectionManager();
  useBluetoothAdapter();
  useDetectDeviceError();
  useReportConnectionsToAnalytics();
  useHandleDeviceAuthorization();
  useTellWrongPin();
  useReportDeviceCompromised({ device: useSelector(selectSelectedDevice) });
  useRenderDeviceDangerBanner();
  useDeviceAlarm();
  useDeviceCompromisedNotification();
  useRetryFwAuthenticityChecks();
  return null;
}

/** What goes on whatever screen is shown starts when the app can navigate. */
export const NavigatorLayoutWithGlobalHooks = ({ children }: { children: ReactNode }) => (
  <>
    {useContext(IsNavigationReadyContext) && <GlobalHooks />}
    {children}
  </>
);
