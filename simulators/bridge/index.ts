// The bridge daemon is a program on the computer that owns its USB devices and offers them to web pages
// over HTTP. Mount it with the devices it is to offer, each plugged in now or later:
//
//   const device = createDevice({ model: 'QB20' });
//   loopback.mount('/bridge', createBridge({ devices: [device], origins: [loopback.url] }));
//   device.plugIn();
//
// Only the app's own pages (`settings.bridgeOrigin`) and those of the listed origins are served, and
// programs, which send no origin. An error is answered with status 400 and `{ error }`, one of the texts of
// `TRANSPORT_ERROR`.

import type { ServerResponse } from 'node:http';
import { settings } from '@korvel/settings';
import { TRANSPORT_ERROR } from '@korvel/transport';
import { isHex } from '@korvel/utils';
import type { SimulatedDevice } from '@velto-simulators/device';
import { answerJson, type Request, readBody, type Simulator } from '@velto-simulators/loopback';
import { type Attached, AttachedDevices } from './attached';
import { BridgeError } from './errors';
import { call, type ProtocolMessage, post } from './exchange';

type Options = {
  devices: readonly SimulatedDevice[];
  /** Web pages of these origins may talk to the daemon as well, such as those of the server it is mounted on. */
  origins?: readonly string[];
  version?: string;
};

export type Bridge = Simulator & {
  /** Offers one more device. */
  attach: (device: SimulatedDevice) => void;
};

// Firmware comes as hex, and needs room for the rest of the message.
const MAX_BODY = 12 * 2 ** 20;

function readMessage(text: string): ProtocolMessage {
  const message = JSON.parse(text) as ProtocolMessage;
  const isKnown = ['v1', 'v2', 'bridge'].includes(message.protocol);
  if (!isKnown || (message.data && !isHex(message.data)))
    throw new BridgeError(TRANSPORT_ERROR.PROTOCOL_MALFORMED);
  return { ...message, data: message.data ?? '' };
}

const signature = (list: unknown) =>
  JSON.stringify(
    (Array.isArray(list) ? list : []).map(({ path, id, session }) => [
      path,
      id ?? null,
      session ?? null,
    ]),
  );

/** "localhost" and "127.0.0.1" mean the same page. */
const byNumber = (origin: string) => origin.replace('//localhost', '//127.0.0.1');

export function createBridge({ devices, origins = [], version = '3.2.1' }: Options): Bridge {
  const allowed = [settings.bridgeOrigin, ...origins].map(byNumber);
  const attached = new AttachedDevices();
  for (const device of devices) attached.attach(device);
  /** These sessions wait for their device, and can be called off. */
  const waiting = new Map<string, AbortController>();

  /** Answers once the list is another than the one that the host knows. */
  function listen(known: string, response: ServerResponse): Promise<void> {
    return new Promise((resolve) => {
      const isNew = () => signature(attached.list()) !== known;
      const stop = attached.onChange(() => {
        if (isNew()) end();
      });
      const end = () => {
        stop();
        resolve();
      };
      response.on('close', end);
      if (isNew()) end();
    });
  }

  async function exchange(session: string, message: ProtocolMessage, response: ServerResponse) {
    const { cable, holding }: Attached = attached.find(session);
    if (waiting.has(session)) throw new BridgeError(TRANSPORT_ERROR.OTHER_CALL_IN_PROGRESS);
    const leaving = new AbortController();
    waiting.set(session, leaving);
    const onClose = () => leaving.abort(new BridgeError(TRANSPORT_ERROR.ABORTED_BY_SIGNAL));
    response.on('close', onClose);
    try {
      const signal = AbortSignal.any([leaving.signal, holding.signal]);
      return await call({ cable, message, signal });
    } finally {
      response.off('close', onClose);
      waiting.delete(session);
    }
  }

  async function answer(request: Request, body: string, response: ServerResponse) {
    const [, endpoint = '', first = '', second = ''] = request.path
      .split('/')
      .map(decodeURIComponent);
    switch (endpoint) {
      case '':
        return { version };
      case 'enumerate':
        return attached.list();
      case 'listen':
        await listen(signature(body ? JSON.parse(body) : []), response);
        return attached.list();
      case 'acquire': {
        const { sessionOwner } = body ? JSON.parse(body) : {};
        return {
          session: attached.acquire(first, second === 'null' ? null : second, sessionOwner),
        };
      }
      case 'release':
        attached.release(first);
        return {};
      case 'call':
        return exchange(first, readMessage(body), response);
      case 'read':
        return exchange(first, { ...readMessage(body), data: '' }, response);
      case 'post':
        return post({ cable: attached.find(first).cable, message: readMessage(body) });
      case 'abort':
        attached.find(first);
        waiting.get(first)?.abort(new BridgeError(TRANSPORT_ERROR.ABORTED_BY_SIGNAL));
        return {};
      default:
        return undefined;
    }
  }

  return {
    attach: (device) => attached.attach(device),
    async http(request, response) {
      const { origin } = request.headers;
      if (origin !== undefined) {
        if (!allowed.includes(byNumber(origin))) return void response.writeHead(403).end();
        response.setHeader('access-control-allow-origin', origin);
        response.setHeader('vary', 'origin');
      }
      if (request.method === 'OPTIONS') {
        response.setHeader('access-control-allow-methods', 'POST');
        response.setHeader('access-control-allow-headers', 'content-type');
        response.setHeader('access-control-allow-private-network', 'true');
        return void response.writeHead(204).end();
      }
      if (request.method !== 'POST') return void response.writeHead(405).end();
      try {
        const body = (await readBody(request, MAX_BODY)).toString();
        const result = await answer(request, body, response);
        if (result === undefined) response.writeHead(404).end();
        else answerJson(response, result);
      } catch (error) {
        const code = error instanceof BridgeError ? error.code : TRANSPORT_ERROR.UNEXPECTED_ERROR;
        if (!(error instanceof BridgeError)) console.error(error);
        answerJson(response, { error: code }, 400);
      }
    },
  };
}
