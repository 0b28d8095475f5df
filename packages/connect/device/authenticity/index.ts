import type { Logger } from '../../data/log';
import type { Device } from '../Device';

/** Checks on a run whether the device runs released firmware. Not here yet: the device counts as not checked. */
export async function checkFirmwareHashWithRetries(_: {
  device: Device;
  logger: Logger;
}): Promise<void> {}
