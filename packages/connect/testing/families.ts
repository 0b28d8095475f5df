import { createChains } from '@velto-simulators/chains';
import { startLoopback } from '@velto-simulators/loopback';
import { createSolana } from '@velto-simulators/solana';
import { setCustomBackend } from '../backend/BlockchainLink';
import { getCoinInfoOrThrow } from '../data/coinInfo';

/** The backends of chain families that no indexer serves, all over the same ledgers. */
export async function startFamilies() {
  const chains = createChains();
  const loopback = await startLoopback();
  const solana = createSolana({ chains });
  loopback.mount('/solana', solana);
  for (const symbol of ['sol', 'dsol']) {
    const url = [`${loopback.url}/solana/${symbol}`];
    setCustomBackend(getCoinInfoOrThrow(symbol), { type: 'solana', url });
  }
  return { chains, solana, close: () => loopback.close() };
}
