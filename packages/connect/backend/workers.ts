import { KestrixWorker, type WorkerFactory } from '@korvel/blockchain-link';
import type { BackendType } from '@korvel/blockchain-link-types';

/** What speaks to each kind of backend. Coins whose kind is missing here have no backend. */
const workers = new Map<BackendType, WorkerFactory>([['kestrix', KestrixWorker]]);

export const findWorker = (type: BackendType): WorkerFactory | undefined => workers.get(type);
