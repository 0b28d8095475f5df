// The bootloader understands little, and nothing that needs keys.
import { bytesToHex, concatBytes, equalBytes, isNewer } from '@korvel/utils';
import type { Call, Handlers } from '../call';
import type { Line } from '../display';
import { cancelled, dataError, ensure, Failure } from '../failure';
import type { DeviceState } from '../state';
import {
  checkDevice,
  checkFirmware,
  type FirmwareKind,
  getBootloaders,
  installedImage,
  readFirmwareHeader,
} from './firmware';
import { session } from './session';

const CHUNK_SIZE = 32 * 1024;
const PROGRESS = { kind: 'notice', title: 'Installing firmware' } as const;

const toBytes = (payload: Uint8Array | ArrayBuffer) =>
  payload instanceof ArrayBuffer ? new Uint8Array(payload) : payload;

/** The user said yes before the restart, to exactly this image. */
const wasAgreed = (call: Call, image: Uint8Array) => {
  const { agreedFirmware } = call.device;
  return agreedFirmware
    ? bytesToHex(image.subarray(0, agreedFirmware.length / 2)) === agreedFirmware
    : false;
};

const confirmInstall = (call: Call, lines?: Line[]) =>
  call.confirm({
    code: 'ButtonRequest_FirmwareUpdate',
    name: 'install_firmware',
    title: 'Install firmware?',
    lines,
    yes: 'Install',
  });

/** From here on the old firmware is gone: only a whole new one makes the device work again. */
function erase({ device, state }: Call) {
  device.agreedFirmware = undefined;
  device.change({ isFirmwareBroken: state.firmware !== null });
}

/** Older firmware or another kind of it could read the keys in a way they weren't meant for. */
function endangersKeys({ firmware }: DeviceState, next: Required<FirmwareKind>) {
  if (!firmware) return false;
  const isOfOtherKind = !next.isIntermediary && firmware.isBitcoinOnly !== next.isBitcoinOnly;
  return isOfOtherKind || isNewer(firmware.version, next.version);
}

function install(call: Call, image: Uint8Array) {
  const { state, device } = call;
  const next = checkFirmware(image, state);
  const { included } = getBootloaders(next);
  if (endangersKeys(state, next)) device.wipe();
  const installed = {
    version: next.version,
    isBitcoinOnly: next.isIntermediary
      ? (state.firmware?.isBitcoinOnly ?? false)
      : next.isBitcoinOnly,
    isIntermediary: next.isIntermediary,
  };
  // The usual images can be made again: no need to keep megabytes in the state.
  const isUsual = equalBytes(image, installedImage({ ...state, firmware: installed }));
  device.change({
    firmware: isUsual ? installed : { ...installed, image: Buffer.from(image).toString('base64') },
    isFirmwareBroken: false,
    bootloader: included && isNewer(included, state.bootloader) ? included : state.bootloader,
  });
  device.nextStart = { isInBootloader: false };
  return call.success('Firmware installed');
}

/** The first generation takes it whole, and asks before it has seen it. */
async function installWhole(call: Call) {
  await confirmInstall(call);
  erase(call);
  call.host.answer('Success', { message: 'Erased' });
  return install(call, toBytes((await call.receive('FirmwareUpload')).payload));
}

async function installInChunks(call: Call, size: number) {
  const chunks: Uint8Array[] = [];
  for (let offset = 0; offset < size; offset += CHUNK_SIZE) {
    const length = Math.min(CHUNK_SIZE, size - offset);
    const upload = await call.exchange('FirmwareRequest', { offset, length }, 'FirmwareUpload');
    const chunk = toBytes(upload.payload);
    if (chunk.length !== length) throw dataError('Invalid chunk size');
    if (!offset) {
      const next = readFirmwareHeader(chunk);
      checkDevice(call.state, next);
      const lines = [{ text: `Version ${next.version.join('.')}` }];
      if (endangersKeys(call.state, next)) lines.push({ text: 'This wipes the device.' });
      if (!wasAgreed(call, chunk)) await confirmInstall(call, lines);
      erase(call);
    }
    chunks.push(chunk);
    const done = Math.round(((offset + length) / size) * 100);
    call.device.display.show({ ...PROGRESS, lines: [{ text: `${done} %` }] });
  }
  return install(call, concatBytes(...chunks));
}

export const bootloader: Handlers = {
  Initialize: session.Initialize,
  GetFeatures: session.GetFeatures,
  Cancel: session.Cancel,
  Ping: async (call, { message }) => call.success(message),

  async FirmwareErase(call, { length }) {
    if (call.device.facts.generation === 1) return installWhole(call);
    ensure(length && length <= call.device.facts.firmwareSpace, 'Invalid firmware length');
    return installInChunks(call, length);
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
