// This is the JSON-RPC of Solana nodes, over the ledgers of `simulators/chains`.
//
//   const solana = createSolana({ chains });
//   loopback.mount('/solana', solana);             // clients ask /solana/sol and /solana/dsol
//   solana.will('getAccountInfo', 'stall', 1);
import type { Chains } from '@velto-simulators/chains';
import {
  allowPages,
  type Misdeed,
  Misdeeds,
  readBody,
  type Simulator,
} from '@velto-simulators/loopback';
import { answer, type SolanaRefusal, toJson } from './methods';

type Question = { id: unknown; method: string; params?: unknown[] };

export function createSolana({ chains }: { chains: Chains }) {
  const misdeeds = new Misdeeds();
  const asked: string[] = [];
  const simulator: Simulator = {
    async http(request, response) {
      if (allowPages(request, response)) return;
      const { id, method, params = [] }: Question = JSON.parse(String(await readBody(request)));
      asked.push(method);
      const say = (content: object) =>
        response
          .writeHead(200, { 'content-type': 'application/json' })
          .end(toJson({ jsonrpc: '2.0', id, ...content }));
      try {
        const { ledger } = chains.solana(request.path.slice(1));
        const outcome = await misdeeds.commit(method, () => answer(ledger, method, params));
        if ('answer' in outcome) say({ result: outcome.answer });
        else if (outcome.silence === 'closed') response.destroy();
      } catch (error) {
        const { code = -32603, message, data } = error as Partial<SolanaRefusal>;
        say({ error: { code, message, data } });
      }
    },
  };
  return {
    ...simulator,
    /** All questions that came are listed here by name. */
    asked,
    will: (method: string, misdeed: Misdeed, times?: number) =>
      misdeeds.will(method, misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };
}
