import { TypedError } from '../../errors';
import type { Device } from '../Device';
import type { DeviceStatus } from '../types';

// The encrypted channel is not here yet: a device that insists on it is told so, and stays locked.

/** Opens the device's channel. Answers why it cannot be used now, or nothing when it can. */
export async function getKhpChannel(
  _device: Device,
  _isPairingAllowed: boolean,
): Promise<DeviceStatus | undefined> {
  throw TypedError('Device_KhpStateMissing');
}

/** Ends what is under way on the channel, a prompt for a pairing code included. */
export async function abortKhpWorkflow(_device: Device): Promise<void> {}

/** Opens a wallet on a paired device, asking for its passphrase. */
export async function createKhpSession(_device: Device, _deriveCardano: boolean): Promise<number> {
  throw TypedError('Device_KhpStateMissing');
}
