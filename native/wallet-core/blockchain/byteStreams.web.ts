import type { OpenByteStream } from '@korvel/blockchain-link';

/** A browser opens no plain connections. */
export const openByteStream: OpenByteStream | undefined = undefined;
