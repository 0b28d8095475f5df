import type { MessagesSchema } from '@korvel/messages';
import { bytesToUtf8, concatBytes, hexToBytes, isNewerOrEqual } from '@korvel/utils';
import type { Call, Handlers } from '../call';
import { dataError, ensure } from '../failure';
import type { DeviceState } from '../state';

const MAX_LABEL_LENGTH = 32;
const MAX_HOMESCREEN_SIZE = 512 * 1024;
const MAX_TRANSLATION_SIZE = 512 * 1024;
const CHUNK_SIZE = 1024 * 4;
const HOMESCREEN_MAGIC = {
  Jpeg: [0xff, 0xd8, 0xff],
  Toif: [0x54, 0x4f, 0x49],
  ToiG: [0x54, 0x4f, 0x49],
};

/** Fetches a long piece of data from the host, in the order and sizes that the device likes. */
async function download(call: Call, length: number): Promise<Uint8Array> {
  const chunks: Uint8Array[] = [];
  for (let offset = 0; offset < length; offset += CHUNK_SIZE) {
    const wanted = Math.min(CHUNK_SIZE, length - offset);
    const request = { data_offset: offset, data_length: wanted };
    const { data_chunk } = await call.exchange('DataChunkRequest', request, 'DataChunkAck');
    const chunk = hexToBytes(data_chunk);
    if (chunk.length !== wanted) throw dataError('Invalid data chunk length');
    chunks.push(chunk);
  }
  return concatBytes(...chunks);
}

async function readHomescreen(
  call: Call,
  { homescreen, homescreen_length }: MessagesSchema.ApplySettings,
): Promise<string | null | undefined> {
  if (homescreen === undefined && homescreen_length === undefined) return undefined;
  const takesChunks = isNewerOrEqual(call.state.firmware?.version ?? '0.0.0', '2.9.0');
  ensure(!(takesChunks && homescreen), 'Send the length of the picture, not the picture');
  ensure((homescreen_length ?? 0) <= MAX_HOMESCREEN_SIZE, 'The picture is too large');
  const image = homescreen_length
    ? await download(call, homescreen_length)
    : hexToBytes(homescreen ?? '');
  if (!image.length) return null;
  const magic = HOMESCREEN_MAGIC[call.device.facts.homescreen.format];
  const isRight = magic.every((byte, index) => image[index] === byte);
  ensure(isRight, 'Invalid homescreen');
  return Buffer.from(image).toString('hex');
}

const onOff = (value: boolean) => (value ? 'On' : 'Off');
const minutes = (milliseconds: number) => `After ${Math.round(milliseconds / 6000) / 10} minutes`;

type Change = { title: string; text?: string; changes: Partial<DeviceState> };

/** Lists what a request wants to change, as the display tells it. */
function wantedChanges(call: Call, message: MessagesSchema.ApplySettings): Change[] {
  const { label, use_passphrase, _passphrase_source: source } = message;
  const wanted: Change[] = [];
  const add = (title: string, text: string | undefined, changes: Partial<DeviceState>) =>
    wanted.push({ title, text, changes });

  if (label !== undefined) {
    ensure(label.length <= MAX_LABEL_LENGTH, 'Label too long');
    add('Change the device name?', label || 'No name', { label: label || null });
  }
  if (use_passphrase !== undefined)
    add(use_passphrase ? 'Turn passphrase on?' : 'Turn passphrase off?', undefined, {
      hasPassphrase: use_passphrase,
      ...(!use_passphrase && { isPassphraseAlwaysOnDevice: false }),
    });
  const onDevice =
    message.passphrase_always_on_device ?? (source === undefined ? undefined : source === 1);
  if (onDevice !== undefined) {
    const isOn = use_passphrase ?? call.state.hasPassphrase;
    ensure(!onDevice || isOn, 'Passphrase is not turned on');
    ensure(!onDevice || call.device.facts.generation === 2, 'No passphrase entry on this device');
    if (onDevice !== call.state.isPassphraseAlwaysOnDevice)
      add('Enter the passphrase on the device only?', onOff(onDevice), {
        isPassphraseAlwaysOnDevice: onDevice,
      });
  }
  if (message.auto_lock_delay_ms !== undefined) {
    ensure(message.auto_lock_delay_ms >= 10_000, 'Auto-lock delay too short');
    add('Lock automatically?', minutes(message.auto_lock_delay_ms), {
      autoLockDelayMs: message.auto_lock_delay_ms,
    });
  }
  if (message.auto_lock_delay_battery_ms !== undefined) {
    ensure(call.state.model === 'QF30', 'This device has no battery');
    ensure(message.auto_lock_delay_battery_ms >= 10_000, 'Auto-lock delay too short');
    add('Lock automatically on battery?', minutes(message.auto_lock_delay_battery_ms), {
      autoLockDelayBatteryMs: message.auto_lock_delay_battery_ms,
    });
  }
  if (message.display_rotation !== undefined)
    add('Turn the display?', message.display_rotation, {
      displayRotation: message.display_rotation,
    });
  if (message.safety_checks !== undefined)
    add('Change safety checks?', message.safety_checks, { safetyChecks: message.safety_checks });
  if (message.experimental_features !== undefined)
    add('Experimental features?', onOff(message.experimental_features), {
      hasExperimentalFeatures: message.experimental_features,
    });
  if (message.hide_passphrase_from_host !== undefined)
    add('Hide passphrases that come from the host?', onOff(message.hide_passphrase_from_host), {
      isPassphraseHiddenFromHost: message.hide_passphrase_from_host,
    });
  if (message.haptic_feedback !== undefined)
    add('Vibrate on touch?', onOff(message.haptic_feedback), {
      hasHapticFeedback: message.haptic_feedback,
    });
  return wanted;
}

export const settings: Handlers = {
  async ApplySettings(call, message) {
    ensure(call.state.mnemonic !== null, 'Device not initialized');
    await call.unlock();
    const wanted = wantedChanges(call, message);
    const homescreen = await readHomescreen(call, message);
    if (homescreen !== undefined)
      wanted.push({ title: 'Change the home screen?', changes: { homescreen } });
    ensure(wanted.length > 0, 'No setting provided');
    for (const { title, text } of wanted)
      await call.confirm({
        code: 'ButtonRequest_ProtectCall',
        name: 'apply_settings',
        title,
        lines: text === undefined ? undefined : [{ text }],
      });
    call.device.change(Object.assign({}, ...wanted.map(({ changes }) => changes)));
    return call.success('Settings applied');
  },

  async ApplyFlags(call, { flags }) {
    // A flag that is set stays set until the device is wiped.
    call.device.change({ flags: (call.state.flags | flags) >>> 0 });
    return call.success('Flags applied');
  },

  async ChangeLanguage(call, { data_length, show_display = true }) {
    ensure(data_length <= MAX_TRANSLATION_SIZE, 'Translations too long');
    const blob = await download(call, data_length);
    ensure(!data_length || bytesToUtf8(blob.subarray(0, 4)) === 'KRVT', 'Invalid translations');
    const language = data_length ? bytesToUtf8(blob.subarray(4, 12)).replace(/\0+$/, '') : 'en-US';
    ensure(/^[a-z]{2}-[A-Z]{2}$/.test(language), 'Invalid translations');
    // A new text for the same language is no news to the user.
    if (show_display && language !== call.state.language) {
      await call.unlock();
      await call.confirm({
        code: 'ButtonRequest_ProtectCall',
        name: 'change_language',
        title: 'Change the language?',
        lines: [{ text: language }],
      });
    }
    call.device.change({
      language,
      translationVersion: data_length ? (call.state.firmware?.version ?? null) : null,
    });
    return call.success('Language changed');
  },

  async SetBrightness(call, { value }) {
    ensure(call.device.facts.input === 'touch', 'This display has one brightness');
    ensure(value === undefined || value <= 255, 'Invalid brightness');
    await call.confirm({
      name: 'set_brightness',
      title: 'Change the brightness?',
      lines: value === undefined ? undefined : [{ text: `${Math.round((value / 255) * 100)} %` }],
    });
    call.device.change({ brightness: value ?? call.state.brightness });
    return call.success('Settings applied');
  },

  async SetBusy(call, { expiry_ms }) {
    call.device.busyUntil = expiry_ms ? Date.now() + expiry_ms : 0;
    return call.success();
  },

  async ShowDeviceTutorial(call) {
    ensure(call.device.facts.generation === 2, 'This device has no tutorial');
    for (const text of ['Hold to confirm, tap to go on.', 'Check what the display says, always.'])
      await call.confirm({ name: 'tutorial', title: 'Welcome', lines: [{ text }], yes: 'Next' });
    return call.success();
  },
};

/** Writes a translation as the device takes it: magic, locale (8 bytes), then the texts. */
export function createTranslation(locale: string, texts = new Uint8Array(3000)): Uint8Array {
  const head = new Uint8Array(12);
  head.set(new TextEncoder().encode(`KRVT${locale}`));
  return concatBytes(head, texts);
}
