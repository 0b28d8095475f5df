import { CustomError } from '@korvel/blockchain-link-types';
import { parseElectrumUrl, utf8ToBytes } from '@korvel/utils';
import { waitForAnswer } from '../waitForAnswer';
import { openWebsocket } from '../websocketClient';
import { type ByteStream, openByteStream, type StreamListeners } from './byteStreams';

type Options = { timeout: number; keepAlive?: boolean };

/** Not opened yet. */
export type Socket = { open: (listeners: StreamListeners) => Promise<ByteStream> };

const NEWLINE = utf8ToBytes('\n');

/** Browsers open no plain connections, so many servers offer the same over a websocket. */
export const createWebSocket = (url: string, { timeout }: Options): Socket => ({
  open: ({ onData, onClose }) =>
    new Promise((resolve, reject) => {
      const socket = openWebsocket({ url });
      socket.binaryType = 'arraybuffer';
      const end = (reason: string) => {
        stopWaiting();
        socket.onclose = null;
        socket.onmessage = null;
        socket.close();
        reject(new CustomError('websocket_runtime_error', reason));
        onClose(reason);
      };
      const onOver = () => end(`${url} does not answer`);
      const stopWaiting = waitForAnswer({ timeout, onOver });
      socket.onopen = () => {
        stopWaiting();
        resolve({
          write: (text) => socket.send(text),
          close: () => end('The connection was closed'),
        });
      };
      socket.onmessage = ({ data }) => {
        onData(typeof data === 'string' ? utf8ToBytes(data) : new Uint8Array(data));
        // Each message is a whole line, with or without its end.
        onData(NEWLINE);
      };
      socket.onerror = () => {};
      socket.onclose = () => end(`The connection to ${url} was closed`);
    }),
});

/** "host:50001:t" for a plain connection, "host:50002:s" for an encrypted one, or a websocket's address. */
export function createSocket(url: string, options: Options): Socket {
  if (/^wss?:\/\//.test(url)) return createWebSocket(url, options);
  const parts = parseElectrumUrl(url);
  if (!parts) throw new CustomError('Invalid electrum url');
  const { host, port, protocol } = parts;
  const isEncrypted = protocol !== 't';
  return {
    open: (listeners) => openByteStream({ ...options, host, port, isEncrypted }, listeners),
  };
}
