export { BaseWebsocket } from './baseWebsocket';
export { BaseWorker, CONTEXT, type LinkWorker, type WorkerEvent } from './baseWorker';
export { BlockchainLink, type LinkEvents } from './client';
export type { BlockchainLinkOptions, WorkerFactory } from './initWorker';
export { KestrixWorker } from './kestrix/worker';
export { LinkWorkerState } from './workerState';
