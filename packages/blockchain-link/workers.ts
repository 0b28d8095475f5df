import type { BackendType } from '@korvel/blockchain-link-types';
import type { WorkerFactory } from './initWorker';
import { KestrixWorker } from './kestrix/worker';

/** What speaks to each kind of backend. All but the indexer's bring a library along, and load when needed. */
export const workers: Partial<Record<BackendType, WorkerFactory>> = {
  kestrix: KestrixWorker,
  blockfrost: async () => (await import('./blockfrost/worker')).BlockfrostWorker(),
  stellar: async () => (await import('./stellar/worker')).StellarWorker(),
  electrum: async () => (await import('./electrum/worker')).ElectrumWorker(),
  'evm-rpc': async () => (await import('./evm/worker')).EvmRpcWorker(),
  ripple: async () => (await import('./ripple/worker')).RippleWorker(),
  solana: async () => (await import('./solana/worker')).SolanaWorker(),
};
