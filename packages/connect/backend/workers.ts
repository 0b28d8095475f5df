import { type WorkerFactory, workers } from '@korvel/blockchain-link';
import type { BackendType } from '@korvel/blockchain-link-types';

/** Coins whose kind has no worker have no backend. */
export const findWorker = (type: BackendType): WorkerFactory | undefined => workers[type];
