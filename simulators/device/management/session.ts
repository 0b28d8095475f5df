/*
 * Answers the host's basic requests: features, ping, restart, telemetry and forgetting phones. The
 * bootloader takes Initialize, GetFeatures and Cancel from this table, so a change to them acts in
 * both modes. A restart is only prepared here: the handler leaves agreedFirmware and nextStart on
 * the device, and the bootloader reads the first when it installs.
 */
import type { Handlers } from '../call';
import { cancelled, ensure, Failure } from '../failure';
import { features } from './features';
import { readFirmwareHeader } from './firmware';

export const session: Handlers = {
  async Initialize(call, { derive_cardano }) {
    if (call.host.protocol === 'khp')
      throw new Failure('Failure_UnexpectedMessage', 'Wallet sessions are opened another way');
    // Left out, the session keeps its earlier choice; an explicit false turns it off.
    if (derive_cardano !== undefined) call.session.hasCardano = derive_cardano;
    return ['Features', features(call)];
  },

  GetFeatures: async (call) => ['Features', features(call)],

  async Cancel() {
    throw cancelled();
  },

  async Ping(call, { message = '', button_protection }) {
    if (button_protection)
      await call.confirm({
        code: 'ButtonRequest_ProtectCall',
        name: 'ping',
        title: 'Answer the host?',
        lines: [{ text: message }],
      });
    return call.success(message);
  },

  async RebootToBootloader(call, { boot_command = 'STOP_AND_WAIT', firmware_header }) {
    const isUpgrade = boot_command === 'INSTALL_UPGRADE';
    let text = 'To install firmware or to wipe the device.';
    if (isUpgrade) {
      ensure(firmware_header, 'The header of the new firmware is missing');
      // Throws on a malformed header or a bad signature, so the user is asked only about a
      // readable image for this model, with its version shown.
      const next = readFirmwareHeader(Buffer.from(firmware_header, 'hex'));
      ensure(next.model === call.state.model, 'This firmware is for another model');
      text = `Version ${next.version.join('.')}`;
    }
    await call.confirm({
      code: isUpgrade ? 'ButtonRequest_FirmwareUpdate' : 'ButtonRequest_ProtectCall',
      name: 'reboot_to_bootloader',
      title: isUpgrade ? 'Install new firmware?' : 'Restart in bootloader mode?',
      lines: [{ text }],
    });
    // The bootloader compares this hex text with the first bytes of the upload and skips its own
    // question if they match. An ordinary restart clears an earlier agreement.
    call.device.agreedFirmware = isUpgrade ? firmware_header : undefined;
    call.device.nextStart = { isInBootloader: true };
    return call.success('Rebooting');
  },

  async TelemetryGet(call) {
    if (call.state.model !== 'QF30')
      throw new Failure('Failure_UnexpectedMessage', 'This device measures nothing');
    const battery = { battery_errors: 0, battery_cycles: 12 };
    return ['Telemetry', { min_temp_c: -3, max_temp_c: 41, ...battery }];
  },

  async BleUnpair(call, { all, addr }) {
    if (call.state.model !== 'QF30')
      throw new Failure('Failure_UnexpectedMessage', 'This device has no wireless link');
    ensure(!(all && addr), 'Either all phones or one');
    await call.confirm({
      name: 'ble_unpair',
      title: all ? 'Forget all phones?' : 'Forget this phone?',
    });
    // With bonds A and B, addr B leaves A; an addr that isn't among them leaves both.
    const bonds = all ? [] : call.state.bonds.filter((bond) => addr && bond !== addr);
    call.device.change({ bonds });
    call.device.emit('unpaired');
    return call.success('Unpaired');
  },
};
