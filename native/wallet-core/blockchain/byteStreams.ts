import { createByteStreams, type OpenByteStream } from '@korvel/blockchain-link';

/** How the phone reaches Electrum servers. The library comes with the first of them. */
export const openByteStream: OpenByteStream | undefined = async (...request) => {
  const { default: sockets } = await import('react-native-tcp-socket');
  const connect = (options: { host: string; port: number }) =>
    sockets.createConnection(options, () => {});
  return createByteStreams({ connect, connectEncrypted: sockets.connectTLS })(...request);
};
