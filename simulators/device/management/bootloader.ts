// What the bootloader understands: little, and nothing that needs keys.
import { bytesToHex, concatBytes, equalBytes, isNewer } from '@korvel/utils';
import type { Call, Handlers } from '../call';
import { cancelled, dataError, ensure, Failure } from '../failure';
import { checkFirmware, installedImage } from './firmware';
import { session } from './session';

const CHUNK_SIZE = 32 * 1024;
const PROGRESS = { kind: 'notice', title: 'Installing firmware' } as const;

const toBytes = (payload: Uint8Array | ArrayBuffer) =>
  payload instanceof ArrayBuffer ? new Uint8Array(payload) : payload;

async function receiveWhole(call: Call): Promise<Uint8Array> {
  call.host.answer('Success', { message: 'Erased' });
  return toBytes((await call.receive('FirmwareUpload')).payload);
}

async function receiveChunks(call: Call, size: number): Promise<Uint8Array> {
  const chunks: Uint8Array[] = [];
  for (let offset = 0; offset < size; offset += CHUNK_SIZE) {
    const length = Math.min(CHUNK_SIZE, size - offset);
    const upload = await call.exchange('FirmwareRequest', { offset, length }, 'FirmwareUpload');
    const chunk = toBytes(upload.payload);
    if (chunk.length !== length) throw dataError('Invalid chunk size');
    chunks.push(chunk);
    const done = Math.round(((offset + length) / size) * 100);
    call.device.display.show({ ...PROGRESS, lines: [{ text: `${done} %` }] });
  }
  return concatBytes(...chunks);
}

/** Yes was said before the restart, to exactly this image. */
const wasAgreed = (call: Call, image: Uint8Array) => {
  const { agreedFirmware } = call.device;
  return agreedFirmware
    ? bytesToHex(image.subarray(0, agreedFirmware.length / 2)) === agreedFirmware
    : false;
};

async function install(call: Call, image: Uint8Array) {
  const next = checkFirmware(image, call.state.model);
  const { firmware } = call.state;
  if (!wasAgreed(call, image))
    await call.confirm({
      code: 'ButtonRequest_FirmwareUpdate',
      name: 'install_firmware',
      title: 'Install firmware?',
      lines: [{ text: `Version ${next.version.join('.')}` }],
      yes: 'Install',
    });
  // Older firmware or another kind of it could read the keys in a way they weren't meant for.
  const isDowngrade = firmware !== null && isNewer(firmware.version, next.version);
  if (firmware && (isDowngrade || firmware.isBitcoinOnly !== next.isBitcoinOnly))
    call.device.wipe();
  const installed = { version: next.version, isBitcoinOnly: next.isBitcoinOnly };
  // The usual images can be made again: no need to keep megabytes in the state.
  const isUsual = equalBytes(image, installedImage({ ...call.state, firmware: installed }));
  call.device.agreedFirmware = undefined;
  call.device.change({
    firmware: isUsual ? installed : { ...installed, image: Buffer.from(image).toString('base64') },
  });
  call.device.nextStart = { isInBootloader: false };
  return call.success('Firmware installed');
}

export const bootloader: Handlers = {
  Initialize: session.Initialize,
  GetFeatures: session.GetFeatures,
  Cancel: session.Cancel,
  Ping: async (call, { message }) => call.success(message),

  async FirmwareErase(call, { length }) {
    if (call.device.facts.generation === 1) return install(call, await receiveWhole(call));
    ensure(length && length <= call.device.facts.firmwareSpace, 'Invalid firmware length');
    return install(call, await receiveChunks(call, length));
  },

  /** The bootloader asks its user without telling the host. */
  async WipeDevice(call) {
    const { isConfirmed } = await call.askQuietly({
      kind: 'confirm',
      name: 'wipe_device',
      title: 'Wipe this device?',
      yes: 'Wipe device',
      no: 'Cancel',
    });
    if (!isConfirmed) throw cancelled();
    call.device.wipe();
    call.device.nextStart = { isInBootloader: false };
    return call.success('Device wiped');
  },

  async ProdTestQ1() {
    throw new Failure('Failure_UnexpectedMessage', 'Only in the factory');
  },
};
