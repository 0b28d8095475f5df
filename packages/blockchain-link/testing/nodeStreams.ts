import { connect } from 'node:net';
import { connect as connectEncrypted } from 'node:tls';
import type { OpenByteStream } from '../electrum/byteStreams';

/** Plain and encrypted connections of Node.js, as a phone has its own. */
export const openNodeStream: OpenByteStream = (options, { onData, onClose }) =>
  new Promise((resolve, reject) => {
    const { host, port, isEncrypted, timeout } = options;
    const socket = isEncrypted
      ? connectEncrypted({ host, port, servername: host })
      : connect({ host, port });
    const timer = setTimeout(() => socket.destroy(new Error(`${host} does not answer`)), timeout);
    let reason: string | undefined;
    socket.once(isEncrypted ? 'secureConnect' : 'connect', () => {
      clearTimeout(timer);
      resolve({ write: (text) => socket.write(text), close: () => socket.destroy() });
    });
    socket.on('data', (bytes: Uint8Array) => onData(bytes));
    socket.on('error', (error) => {
      reason = error.message;
      reject(error);
    });
    socket.on('close', () => onClose(reason));
  });
