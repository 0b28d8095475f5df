import { utf8ToBytes } from '@korvel/utils';
import { waitForAnswer } from '../waitForAnswer';
import type { OpenByteStream } from './byteStreams';

/** As much of a socket as both Node.js and the phone's library offer. */
type PlatformSocket = {
  write: (text: string) => unknown;
  destroy: () => unknown;
  // biome-ignore lint/suspicious/noExplicitAny: each event's own
  on: (event: any, listener: (argument: any) => void) => unknown;
};
type Connect = (options: { host: string; port: number }) => PlatformSocket;

/** Byte streams out of a platform's sockets. An encrypted one fails unless the certificate is trusted. */
export const createByteStreams =
  ({
    connect,
    connectEncrypted,
  }: Record<'connect' | 'connectEncrypted', Connect>): OpenByteStream =>
  ({ host, port, isEncrypted, timeout }, { onData, onClose }) =>
    new Promise((resolve, reject) => {
      const socket = isEncrypted ? connectEncrypted({ host, port }) : connect({ host, port });
      let reason: string | undefined;
      const fail = (message: string) => {
        reason = message;
        stopWaiting();
        reject(new Error(message));
        socket.destroy();
      };
      const onOver = () => fail(`${host} does not answer`);
      const stopWaiting = waitForAnswer({ timeout, onOver });
      socket.on(isEncrypted ? 'secureConnect' : 'connect', () => {
        stopWaiting();
        resolve({ write: (text) => socket.write(text), close: () => socket.destroy() });
      });
      socket.on('data', (data: Uint8Array | string) =>
        onData(typeof data === 'string' ? utf8ToBytes(data) : data),
      );
      socket.on('error', (error: Error | string) =>
        fail(typeof error === 'string' ? error : error.message),
      );
      socket.on('close', () => {
        fail(reason ?? `${host} has hung up`);
        onClose(reason);
      });
    });
