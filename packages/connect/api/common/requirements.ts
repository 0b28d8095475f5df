import { getMiscNetwork } from '../../data/coinInfo';
import type { AbstractMethod } from './AbstractMethod';

/** The device has to know the coin, by its shortcut, and to have the family's part of the firmware. */
export function requireCoin(
  method: Pick<AbstractMethod, 'requiredFirmwareCoins' | 'requiredDeviceCapabilities'>,
  shortcut: string,
  capability: string,
): void {
  const coinInfo = getMiscNetwork(shortcut);
  method.requiredFirmwareCoins = coinInfo ? [coinInfo] : [];
  method.requiredDeviceCapabilities = [capability];
}
