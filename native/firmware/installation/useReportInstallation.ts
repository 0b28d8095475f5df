import { FirmwareType } from '@korvel/connect-data';
import {
  getBootloaderVersion,
  getFirmwareVersion,
  hasBitcoinOnlyFirmware,
  selectSelectedDevice,
} from '@velto-common/device';
import { type RootState, useServices } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { getOfferedRelease } from '@velto-native/device';
import { useMemo } from 'react';
import { useStore } from 'react-redux';

export type InstallationLocation = 'settings' | 'onboarding';

function describeUpdate(device: KorvelDevice | undefined, location: InstallationLocation) {
  const offer = getOfferedRelease(device);
  const fromFwVersion = device?.features?.bootloader_mode ? '' : getFirmwareVersion(device);
  const installedType = hasBitcoinOnlyFirmware(device)
    ? FirmwareType.BitcoinOnly
    : FirmwareType.Universal;
  return {
    model: device?.features?.internal_model ?? '',
    fromBootloaderVersion: getBootloaderVersion(device),
    fromFwVersion: fromFwVersion || 'none',
    toFwVersion: offer?.release.version.join('.') ?? '',
    fromFwType: fromFwVersion ? installedType : ('none' as const),
    toFwType: offer?.firmwareType ?? installedType,
    location,
  };
}

/** The device changes under the installation: all its reports tell how it was at the start. */
export function useReportInstallation(location: InstallationLocation) {
  const { analytics } = useServices(injectNativeAnalytics);
  const { getState } = useStore<RootState>();
  return useMemo(() => {
    let update = describeUpdate(undefined, location);
    let startedAt = 0;
    const measure = () => ({ duration: Math.round((Date.now() - startedAt) / 1000) });
    return {
      started(startType: 'normal' | 'retry') {
        update = describeUpdate(selectSelectedDevice(getState()), location);
        startedAt = Date.now();
        analytics.report({
          type: events.firmwareFirmwareUpdateStartedEvent.name,
          payload: { ...update, startType },
        });
      },
      finished: (error: string | null) =>
        analytics.report({
          type: events.firmwareFirmwareUpdateFinishedEvent.name,
          payload: { ...update, ...measure(), error },
        }),
      cancelled: () =>
        analytics.report({
          type: events.firmwareFirmwareUpdateCancelEvent.name,
          payload: update,
        }),
      stuck: (stuckedType: 'buttonVisible' | 'modalPart1' | 'modalPart2') =>
        analytics.report({
          type: events.firmwareFirmwareUpdateStuckedEvent.name,
          payload: { ...update, ...measure(), stuckedType },
        }),
    };
  }, [analytics, getState, location]);
}
