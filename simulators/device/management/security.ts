/*
 * Handles the PIN, the wipe code and the proofs that a device gives of itself. Both code changes
 * run in the same order: check the state, confirm with the user, ask for the present PIN if there
 * is one, and only then choose and store. A throw on the way leaves the old codes in place. The
 * other handlers answer with a nonce, a hash of the firmware space or a proof of authenticity.
 */
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { randomBytes } from '@noble/hashes/utils.js';
import { proveAuthenticity } from '../authenticity';
import type { Handlers } from '../call';
import { ensure, Failure } from '../failure';
import { firmwareHash } from './firmware';

export const security: Handlers = {
  async ChangePin(call, { remove = false }) {
    if (!call.state.mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
    const hasPin = call.state.pin !== null;
    ensure(hasPin || !remove, 'There is no PIN');
    const title = remove ? 'Turn the PIN off?' : hasPin ? 'Change the PIN?' : 'Set a PIN?';
    await call.confirm({ code: 'ButtonRequest_ProtectCall', name: 'change_pin', title });
    // The device asks for the PIN again, even when it is unlocked.
    if (hasPin) await call.device.askPin(call);
    if (remove) {
      // The wipe code goes with the PIN, since ChangeWipeCode sets one only where there is a PIN.
      call.device.change({ pin: null, wipeCode: null });
      call.device.emit('pinChanged');
      return call.success('PIN removed');
    }
    const pin = await call.device.chooseCode(call, 'PIN');
    // ChangeWipeCode makes the same comparison from its side, so whichever is set second must
    // differ.
    if (pin === call.state.wipeCode)
      throw new Failure('Failure_PinInvalid', 'The PIN must differ from the wipe code');
    call.device.keepUnlocked();
    call.device.change({ pin });
    call.device.emit('pinChanged');
    return call.success('PIN changed');
  },

  async ChangeWipeCode(call, { remove = false }) {
    if (!call.state.mnemonic) throw new Failure('Failure_NotInitialized', 'Device not initialized');
    ensure(call.state.wipeCode !== null || !remove, 'There is no wipe code');
    ensure(remove || call.state.pin !== null, 'Set a PIN first');
    const title = remove ? 'Turn the wipe code off?' : 'Set a wipe code?';
    await call.confirm({ code: 'ButtonRequest_ProtectCall', name: 'change_wipe_code', title });
    if (call.state.pin !== null) await call.device.askPin(call);
    const wipeCode = remove ? null : await call.device.chooseCode(call, 'wipe code');
    // The null test keeps a removal out of the comparison, where null would equal a missing PIN.
    if (wipeCode !== null && wipeCode === call.state.pin)
      throw new Failure('Failure_PinInvalid', 'The wipe code must differ from the PIN');
    call.device.change({ wipeCode });
    return call.success(remove ? 'Wipe code removed' : 'Wipe code changed');
  },

  async GetNonce(call) {
    const nonce = bytesToHex(randomBytes(32));
    // Kept on the device as well as sent; a new request replaces the last one.
    call.device.nonce = nonce;
    return ['Nonce', { nonce }];
  },

  async GetFirmwareHash(call, { challenge = '' }) {
    // Counts hex digits: 64 of them are 32 bytes, the longest key that BLAKE2s takes in
    // firmwareHash.
    ensure(challenge.length <= 64, 'The challenge has at most 32 bytes');
    return ['FirmwareHash', { hash: bytesToHex(firmwareHash(call.state, hexToBytes(challenge))) }];
  },

  async AuthenticateDevice(call, { challenge }) {
    // Checked first, so that the user isn't asked for a proof that can't be given.
    if (!call.device.facts.proofs.length)
      throw new Failure('Failure_UnexpectedMessage', 'This device cannot prove itself');
    await call.confirm({
      code: 'ButtonRequest_ProtectCall',
      name: 'authenticate_device',
      title: 'Let Velto check that this device is genuine?',
      yes: 'Allow',
    });
    return ['DeviceAuthenticityProof', proveAuthenticity(call.state, hexToBytes(challenge))];
  },
};
