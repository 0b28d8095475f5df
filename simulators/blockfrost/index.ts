// This is the socket of a Blockfrost server, over the Cardano ledger of `simulators/chains`.
//
//   const blockfrost = createBlockfrost({ chains });
//   loopback.mount('/blockfrost', blockfrost);        // clients connect to /blockfrost/ada
//   blockfrost.will('GET_ACCOUNT_INFO', 'err'); blockfrost.restart(); blockfrost.isDown = true;
import type { Chains } from '@velto-simulators/chains';
import { createSocketServer } from '@velto-simulators/loopback';
import { CardanoIndex } from './accounts';
import { Session } from './session';

export function createBlockfrost({ chains }: { chains: Chains }) {
  const indexes = new Map<string, CardanoIndex>();
  const getIndex = (symbol: string) => {
    const index = indexes.get(symbol) ?? new CardanoIndex(chains.cardano(symbol));
    indexes.set(symbol, index);
    return index;
  };
  return createSocketServer(
    (socket, path, misdeeds) => new Session(socket, getIndex(path.slice(1)), misdeeds),
  );
}
