import { CustomError } from '@korvel/blockchain-link-types';

/** An open connection that carries bytes and knows nothing of messages. */
export type ByteStream = { write: (text: string) => void; close: () => void };

export type StreamListeners = {
  /** Cut anywhere, even inside a character. */
  onData: (bytes: Uint8Array) => void;
  /** Told once, whoever closed it. */
  onClose: (reason?: string) => void;
};

export type StreamOptions = {
  host: string;
  port: number;
  /** With a certificate that the platform trusts. */
  isEncrypted: boolean;
  /** Milliseconds for connecting. */
  timeout: number;
  keepAlive?: boolean;
};

export type OpenByteStream = (
  options: StreamOptions,
  listeners: StreamListeners,
) => Promise<ByteStream>;

let openStream: OpenByteStream = async () => {
  throw new CustomError('This platform reaches only servers whose address begins with "wss://"');
};

/** Hands in how the platform opens connections: a phone has its own way, a browser none. */
export const provideByteStreams = (open: OpenByteStream): void => {
  openStream = open;
};
export const openByteStream: OpenByteStream = (...request) => openStream(...request);
