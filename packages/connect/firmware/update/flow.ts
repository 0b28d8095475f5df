import { FirmwareType } from '@korvel/connect-data';
import { isEqual, type VersionArray } from '@korvel/utils';
import type { DeviceFlowContext } from '../../api/common/AbstractMethod';
import { UI_EVENTS } from '../../core/events';
import { createUiEventMessage } from '../../core/messages';
import type { Device } from '../../device/Device';
import type { FirmwareBinary } from '../images';
import { type FlowContext, runOn } from './context';
import {
  type FirmwareUpdateParams,
  getBinaryHelper,
  getFwHeader,
  getInstallationParams,
} from './installation';
import { waitForBluetoothReboot, waitForReconnectedDevice } from './reconnect';
import { uploadFirmware } from './upload';

export type FirmwareUpdateResult = {
  /** False when the device runs something else than it was given. */
  versionCheck: boolean;
  bootloaderVersion?: VersionArray;
  binaryVersion: VersionArray;
  installedVersion?: VersionArray;
  releaseVersion?: VersionArray;
};

/** Brings a device that runs its firmware into bootloader mode. */
async function enterBootloader(
  device: Device,
  { binary }: FirmwareBinary,
  params: FirmwareUpdateParams,
  context: FlowContext,
): Promise<Device> {
  if (device.isBootloader()) return device;
  const { manual, upgrade } = getInstallationParams(device, params);
  if (!manual) {
    const command = upgrade
      ? ({ boot_command: 'INSTALL_UPGRADE', firmware_header: getFwHeader(binary) } as const)
      : ({ boot_command: 'STOP_AND_WAIT' } as const);
    await runOn(
      device,
      async () => {
        await device.getCommands().typedCall('RebootToBootloader', 'Success', command);
        noteRestart(device);
      },
      context,
    );
    return waitForRestart(device, { bootloader: true, intermediary: false }, context);
  }
  const byHand = { bootloader: true, method: 'manual', intermediary: false } as const;
  return waitForReconnectedDevice(byHand, context);
}

function noteRestart(device: Device): void {
  device.getKhpState()?.resetState();
  device.busy = 'rebooting';
  device.emitDeviceChanged();
}

/** The device after a restart that it was told to make. */
async function waitForRestart(
  device: Device,
  expected: { bootloader: boolean; intermediary: boolean },
  context: FlowContext,
): Promise<Device> {
  if (device.descriptor.apiType === 'bluetooth')
    await waitForBluetoothReboot(device, expected.bootloader ? 'bootloader' : 'normal', context);
  return waitForReconnectedDevice({ ...expected, method: 'auto' }, context);
}

export async function onCallFirmwareUpdate(
  params: FirmwareUpdateParams,
  callContext: DeviceFlowContext,
): Promise<FirmwareUpdateResult> {
  const { device: start, deviceList, logger: log, sendCoreMessage, signal } = callContext;
  const bystanders = deviceList.getAllDevices().filter((device) => device !== start);
  const context: FlowContext = { ...callContext, bystanders };
  if (!start.features) await runOn(start, async () => {}, context);

  // All that will be needed, before anything changes: later there may be no network.
  const { btcOnly } = getInstallationParams(start, params);
  const firmwareType = btcOnly ? FirmwareType.BitcoinOnly : FirmwareType.Universal;
  const download = (isIntermediary: boolean) =>
    getBinaryHelper({ device: start, params, firmwareType, isIntermediary, log, signal });
  const needsIntermediary = !params.binary && start.firmwareReleaseConfigInfo?.intermediary;
  const images = needsIntermediary ? [await download(true)] : [];
  const image = await download(false);
  sendCoreMessage(
    createUiEventMessage(UI_EVENTS.FIRMWARE_DOWNLOADED, { device: start.toMessageObject() }),
  );

  let device = start;
  let bootloaderVersion: VersionArray | undefined;
  try {
    for (const next of [...images, image]) {
      const intermediary = next !== image;
      device = await enterBootloader(device, next, params, context);
      bootloaderVersion = device.getVersion();
      const target = device;
      await runOn(
        target,
        async (goOnRegardless) => {
          await uploadFirmware({
            device: target,
            binary: next.binary,
            // Left alone now, the device would have no firmware at all.
            onErased: goOnRegardless,
            onProgress: (progress) =>
              sendCoreMessage(
                createUiEventMessage(UI_EVENTS.FIRMWARE_PROGRESS, {
                  device: start.toMessageObject(),
                  progress,
                }),
              ),
          });
          noteRestart(target);
        },
        context,
      );
      device = await waitForRestart(target, { bootloader: false, intermediary }, context);
    }
  } finally {
    await device.release();
  }
  const installedVersion = device.getVersion();
  return {
    versionCheck: installedVersion !== undefined && isEqual(installedVersion, image.binaryVersion),
    bootloaderVersion,
    binaryVersion: image.binaryVersion,
    installedVersion,
    releaseVersion: image.release?.version,
  };
}
