import { measure } from '@korvel/utils/testing';
import { createDevice, createFirmwareImage, type Model } from '@velto-simulators/device';
import { startLoopback } from '@velto-simulators/loopback';
import { createBridge } from '.';
import { BridgeHost } from './testing';

/** Installs a whole image through the daemon, as an update does. */
async function install(model: Model) {
  const device = createDevice({ model, isInBootloader: true });
  const loopback = await startLoopback();
  loopback.mount('/bridge', createBridge({ devices: [device], origins: [] }));
  device.plugIn();
  const host = new BridgeHost(`${loopback.url}/bridge`);
  await host.acquire((await host.enumerate())[0]!);
  if (model === 'QF30') {
    await host.openKhp();
    await host.pair(() => device.pairingCode!);
    await host.endPairing();
  }
  const image = createFirmwareImage({ model, version: [2, 9, 9] });
  const megabytes = image.length / 2 ** 20;
  const upload = async () => {
    let answer = await host.call('FirmwareErase', { length: image.length });
    while (answer.type === 'FirmwareRequest') {
      const { offset, length } = answer.message as Record<'offset' | 'length', number>;
      const payload = image.subarray(offset, offset + length);
      answer = await host.exchange('FirmwareUpload', { payload });
    }
    // The device asks whether to install, so the next round begins anew.
    if (answer.type !== 'ButtonRequest') throw new Error(JSON.stringify(answer));
    await host.exchange('Cancel');
  };
  await measure(`${megabytes.toFixed(1)} MB of firmware to a ${model}, MB`, upload, {
    units: megabytes,
  });
  device.unplug();
  await loopback.close();
}

await install('QE30');
await install('QF30');
