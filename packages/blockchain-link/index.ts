export { BaseWebsocket } from './baseWebsocket';
export {
  BaseWorker,
  CONTEXT,
  type Context,
  createWorkerFactory,
  type Handlers,
  type LinkWorker,
} from './baseWorker';
export { BlockchainLink, type LinkEvents } from './client';
export {
  type ByteStream,
  type OpenByteStream,
  provideByteStreams,
  type StreamListeners,
  type StreamOptions,
} from './electrum/byteStreams';
export { createByteStreams } from './electrum/socketStreams';
export type { BlockchainLinkOptions, WorkerFactory } from './initWorker';
export { KestrixWorker } from './kestrix/worker';
export { Requester } from './requester';
export { LinkWorkerState } from './workerState';
export { workers } from './workers';
