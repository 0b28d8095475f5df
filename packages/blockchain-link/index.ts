export { BlockchainLink } from './client';
export { type OpenByteStream, provideByteStreams } from './electrum/byteStreams';
export { createByteStreams } from './electrum/socketStreams';
export type { WorkerFactory } from './initWorker';
export { KestrixWorker } from './kestrix/worker';
export { workers } from './workers';
