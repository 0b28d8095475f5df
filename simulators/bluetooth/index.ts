// Lends phones to browsers: each page that connects gets one, which is switched off when the page goes.
//
//   const bluetooth = createBluetooth({ devices: () => [device] });
//   loopback.mount('/bluetooth', bluetooth);
//   bluetooth.phone?.willFail('connectToDevice');         // the one that was lent last
//
// At the same address stands the phones' own list of paired devices, to remove them from.
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { BleCentral, BleError } from '@velto-native/bluetooth';
import type { SimulatedDevice } from '@velto-simulators/device';
import { answerJson, type Simulator } from '@velto-simulators/loopback';
import type { WebSocket } from 'ws';
import { getBluetoothId, SimulatedCentral } from './central';

export { BLE_ERROR, getBluetoothId, SimulatedCentral } from './central';

type Options = {
  devices: () => readonly SimulatedDevice[];
  /** Pages of these origins may borrow a phone as well. */
  origins?: readonly string[];
  /** The user needs so many milliseconds to agree to pair. */
  pairingTakes?: number;
};

export type Bluetooth = Simulator & { readonly phone: SimulatedCentral | undefined };

type Request = { id: number } & ({ method: keyof BleCentral; args: unknown[] } | { isOver: true });
// biome-ignore lint/suspicious/noExplicitAny: each method's own
type AnyMethod = (...args: any[]) => any;

/** These methods take a listener, as their last argument. */
const FOLLOWING: readonly (keyof BleCentral)[] = [
  'startDeviceScan',
  'onDeviceDisconnected',
  'monitorCharacteristicForDevice',
];

const describe = (error: unknown) => {
  const { message, errorCode, iosErrorCode, reason } = error as BleError;
  return { message, errorCode, iosErrorCode, reason };
};

function lend(phone: SimulatedCentral, page: WebSocket) {
  const subscriptions = new Map<number, { remove: () => void }>();
  const send = (message: object) => page.send(JSON.stringify(message));

  async function serve(request: Request) {
    const { id } = request;
    if ('isOver' in request) return subscriptions.get(id)?.remove();
    const { method, args } = request;
    const listener = (error: BleError | null, value: unknown) =>
      send({ id, told: [null, value], failure: error ? describe(error) : undefined });
    try {
      const work: AnyMethod = phone[method];
      const result =
        method === 'onStateChange'
          ? phone.onStateChange((state) => send({ id, told: [state] }), true)
          : await work.call(phone, ...args, ...(FOLLOWING.includes(method) ? [listener] : []));
      if (typeof result?.remove === 'function') subscriptions.set(id, result);
      send({ id, result });
    } catch (error) {
      send({ id, failure: describe(error) });
    }
  }
  page.on('message', (text) => serve(JSON.parse(String(text))));
  page.on('close', () => phone.disconnectAll());
}

export function createBluetooth({ devices, origins = [], pairingTakes }: Options): Bluetooth {
  const pairings = new Set<string>();
  let phone: SimulatedCentral | undefined;
  return {
    get phone() {
      return phone;
    },
    async http(request, response) {
      if (request.path === '/pairings' && request.method === 'GET') {
        const known = devices().filter((device) => pairings.has(getBluetoothId(device)));
        answerJson(
          response,
          known.map((device) => ({ id: getBluetoothId(device), name: device.name })),
        );
      } else if (request.path === '/pairings' && request.method === 'DELETE') {
        pairings.delete(request.query.get('id') ?? '');
        response.writeHead(204).end();
      } else {
        const page = await readFile(join(import.meta.dirname, 'settings.html'));
        response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' }).end(page);
      }
    },
    socket(page, request) {
      const { origin, host } = request.headers;
      // A page in a sandbox has the origin "null".
      const isOwn = origin === undefined || (URL.canParse(origin) && new URL(origin).host === host);
      if (!isOwn && !origins.includes(origin)) return page.close();
      phone = new SimulatedCentral({ devices, pairings, pairingTakes });
      lend(phone, page);
    },
  };
}
