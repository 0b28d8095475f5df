import { createChains, solanaSymbols, stellarSymbols } from '@velto-simulators/chains';
import { startLoopback } from '@velto-simulators/loopback';
import { createSolana } from '@velto-simulators/solana';
import { createStellar } from '@velto-simulators/stellar';
import { setCustomBackend } from '../backend/BlockchainLink';
import { getCoinInfoOrThrow } from '../data/coinInfo';

/** The backends of chain families that no indexer serves, all over the same ledgers. */
export async function startFamilies() {
  const chains = createChains();
  const loopback = await startLoopback();
  const backends = { solana: createSolana({ chains }), stellar: createStellar({ chains }) };
  for (const [type, backend] of Object.entries(backends)) loopback.mount(`/${type}`, backend);
  const use = (type: keyof typeof backends, symbols: readonly string[]) => {
    for (const symbol of symbols) {
      const url = [`${loopback.url}/${type}/${symbol}`];
      setCustomBackend(getCoinInfoOrThrow(symbol), { type, url });
    }
  };
  use('solana', solanaSymbols);
  use('stellar', stellarSymbols);
  return { chains, ...backends, close: () => loopback.close() };
}
