// Two devices behind a bridge daemon: npx tsx packages/transport/testing/listDevices.ts
import { settings } from '@korvel/settings';
import { createBridge } from '@velto-simulators/bridge';
import { createDevice } from '@velto-simulators/device';
import { startLoopback } from '@velto-simulators/loopback';
import { BridgeTransport, DescriptorModel, type TransportDescriptor } from '..';
import { createKhpDriver } from './khpDriver';

const devices = [createDevice({ model: 'QB20' }), createDevice({ model: 'QF30' })];
const loopback = await startLoopback();
loopback.mount('', createBridge({ devices, origins: [settings.bridgeOrigin] }));
for (const device of devices) device.plugIn();

const transport = new BridgeTransport({ port: Number(new URL(loopback.url).port) });

async function unwrap<T>(
  result: Promise<{ success: true; payload: T } | { success: false; error: { code: string } }>,
): Promise<T> {
  const settled = await result;
  if (!settled.success) throw new Error(settled.error.code);
  return settled.payload;
}

async function readFeatures({ path, model }: TransportDescriptor) {
  const session = await unwrap(transport.acquire({ input: { path, previous: null } }));
  const cancel = { session, name: 'Cancel', data: {} };
  const first = await unwrap(transport.call(cancel));
  if (first.message.code !== 'Failure_InvalidProtocol') {
    const call = { session, name: 'Initialize', data: {} };
    return { over: 'protocol v1', features: (await unwrap(transport.call(call))).message };
  }
  const driver = createKhpDriver({ transport, session });
  await driver.shakeHands();
  await driver.pair(devices.find(({ state }) => state.model === DescriptorModel[model])!);
  return { over: 'KHP', features: await driver.call('GetFeatures') };
}

await unwrap(transport.init());
console.log(`${transport.name} ${transport.version}`);
for (const descriptor of await unwrap(transport.enumerate())) {
  const { over, features } = await readFeatures(descriptor);
  const now = await unwrap(transport.enumerate());
  const session = now.find(({ path }) => path === descriptor.path)?.session;
  console.log(
    `\npath ${descriptor.path}, ${DescriptorModel[descriptor.model]}, session ${session}`,
  );
  console.log(`Features over ${over}:`, features);
}
for (const device of devices) device.unplug();
await loopback.close();
