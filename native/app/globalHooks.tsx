import { selectSelectedDevice } from '@velto-common/device';
import {
  useReportDeviceCompromised,
  useRetryFwAuthenticityChecks,
} from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import { useBluetoothAdapter } from '@velto-native/bluetooth';
import {
  useBackupFailedNotice,
  useDetectDeviceError,
  useDeviceAlarm,
  useDeviceCompromisedNotification,
  useOfferRequiredUpdate,
  useRenderDeviceDangerBanner,
  useReportConnectionsToAnalytics,
} from '@velto-native/device';
import {
  useAskAboutMissingBackup,
  useHandleDeviceAuthorization,
  useTellWrongPin,
} from '@velto-native/device-authorization';
import { IsNavigationReadyContext } from '@velto-native/navigation';
import { useAskTradingLocation } from '@velto-native/trading-residence';
import { useBlockchainConnectionManager } from '@velto-native/wallet-core';
import { type ReactNode, useContext } from 'react';
import { selectIsAppReady } from './appSlice';
import { usePart } from './partsContext';
import { useConnectPopupNavigation } from './requests/useConnectPopupNavigation';
import { useOpenReceivedLinks } from './requests/useOpenReceivedLinks';
import { useWalletConnectNavigation } from './requests/useWalletConnectNavigation';

function GlobalHooks() {
  useBlockchainConnectionManager();
  useBluetoothAdapter();
  useDetectDeviceError();
  useOfferRequiredUpdate();
  useReportConnectionsToAnalytics();
  useHandleDeviceAuthorization();
  useTellWrongPin();
  useAskAboutMissingBackup();
  useReportDeviceCompromised({ device: useSelector(selectSelectedDevice) });
  useRenderDeviceDangerBanner();
  useBackupFailedNotice();
  useDeviceAlarm();
  useDeviceCompromisedNotification();
  useRetryFwAuthenticityChecks();
  useOpenReceivedLinks();
  useConnectPopupNavigation();
  useWalletConnectNavigation();
  useAskTradingLocation({ isAppReady: useSelector(selectIsAppReady) });
  return null;
}

/** What goes on whatever screen is shown starts when the app can navigate. */
export function NavigatorLayoutWithGlobalHooks({ children }: { children: ReactNode }) {
  const isReady = useContext(IsNavigationReadyContext);
  const Notices = usePart('Notices');
  return (
    <>
      {isReady && <GlobalHooks />}
      {children}
      {isReady && <Notices />}
    </>
  );
}
