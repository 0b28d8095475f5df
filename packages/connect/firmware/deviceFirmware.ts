import { FirmwareType } from '@korvel/connect-data';
import type { Features } from '../device/features';
import type { FirmwareMode } from '../device/types';

/** Which of the two flavours runs on the device, or nothing when it has no firmware. */
export function getFirmwareType(features: Features): FirmwareType | undefined {
  if (features.bootloader_mode) {
    if (!features.firmware_present) return undefined;
    return /bitcoin-only/i.test(features.fw_vendor ?? '')
      ? FirmwareType.BitcoinOnly
      : FirmwareType.Universal;
  }
  return features.capabilities.includes('Capability_Bitcoin_like')
    ? FirmwareType.Universal
    : FirmwareType.BitcoinOnly;
}

export function getFirmwareMode(features: Features): FirmwareMode {
  if (features.bootloader_mode) return 'bootloader';
  if (!features.initialized) return 'initialize';
  return features.no_backup ? 'seedless' : 'normal';
}
