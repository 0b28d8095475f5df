// Horizon and the Soroban RPC stand on one address here, over the ledgers of `simulators/chains`.
//
//   const stellar = createStellar({ chains });
//   loopback.mount('/stellar', stellar);           // clients ask /stellar/xlm and /stellar/txlm
//   stellar.will('getLedgerEntries', 'err', 1);
//   stellar.will('GET operations', 'stall');
import type { Chains } from '@velto-simulators/chains';
import {
  allowPages,
  answerJson,
  type Misdeed,
  Misdeeds,
  readBody,
  type Simulator,
} from '@velto-simulators/loopback';
import { answerHorizon, HorizonProblem } from './horizon';
import { answerRpc } from './rpc';

export function createStellar({ chains }: { chains: Chains }) {
  const misdeeds = new Misdeeds();
  const asked: string[] = [];
  const simulator: Simulator = {
    async http(request, response) {
      if (allowPages(request, response)) return;
      const [, symbol = '', ...rest] = request.path.split('/');
      const { ledger } = chains.stellar(symbol);
      const isRpc = request.method === 'POST';
      const question = isRpc ? JSON.parse(String(await readBody(request))) : undefined;
      const name = isRpc ? question.method : `GET ${rest.at(-1) || 'root'}`;
      asked.push(name);
      const work = () =>
        isRpc
          ? answerRpc(ledger, question.method, question.params)
          : answerHorizon(ledger, request, `/${rest.join('/')}`);
      try {
        const outcome = await misdeeds.commit(name, work);
        if ('answer' in outcome)
          answerJson(
            response,
            isRpc ? { jsonrpc: '2.0', id: question.id, result: outcome.answer } : outcome.answer,
          );
        else if (outcome.silence === 'closed') response.destroy();
      } catch (error) {
        const { message } = error as Error;
        if (isRpc)
          answerJson(response, {
            jsonrpc: '2.0',
            id: question.id,
            error: { code: -32603, message },
          });
        else {
          const status = error instanceof HorizonProblem ? error.status : 500;
          answerJson(response, { title: message, status }, status);
        }
      }
    },
  };
  return {
    ...simulator,
    /** All questions that came are listed here, the ones to Horizon as "GET" with what they were for. */
    asked,
    will: (name: string, misdeed: Misdeed, times?: number) => misdeeds.will(name, misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };
}
