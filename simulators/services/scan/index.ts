// The service that tries transactions out before they are signed (Blockaid), over the simulated chains.
// Its questions and answers are those of its own client: https://docs.blockaid.io/reference
//
//   const scan = createScanService({ chains, getDollars });
//   loopback.mount('/services/data/dynamic/blockaid', scan.simulator);
//   scan.thieves.add('0x…');                             // known for theft, in lower case
//   scan.badSites.add('claim.example');
//   scan.will('*', 'stall');                             // it is silent from now on
import type { Chains } from '@velto-simulators/chains';
import {
  allowPages,
  answerJson,
  type Misdeed,
  Misdeeds,
  readBody,
  type Simulator,
} from '@velto-simulators/loopback';
import { createEvmScan } from './evm';
import { createSolanaScan } from './solana';
import { createStellarScan } from './stellar';
import type { ScanWorld } from './world';

export function createScanService(options: {
  chains: Chains;
  getDollars: ScanWorld['getDollars'];
}) {
  const world: ScanWorld = { ...options, thieves: new Set() };
  const badSites = new Set<string>();
  const misdeeds = new Misdeeds();
  /** The questions, by their path. */
  const asked: { path: string; body: unknown }[] = [];

  const { scanTransaction, scanMessage } = createEvmScan(world);
  const scanSite = ({ url }: { url: string }) => {
    const { host } = new URL(url);
    return badSites.has(host)
      ? { status: 'hit', url, is_malicious: true, is_reachable: true, attack_types: {} }
      : { status: 'miss' };
  };
  const methods: Record<string, (body: never) => object> = {
    '/v0/evm/transaction/scan': scanTransaction,
    '/v0/evm/json-rpc/scan': scanMessage,
    '/v0/solana/message/scan': createSolanaScan(world),
    '/v0/stellar/transaction/scan': createStellarScan(world),
    '/v0/site/scan': scanSite,
  };

  const simulator: Simulator = {
    async http(request, response) {
      if (allowPages(request, response)) return;
      const { path } = request;
      const scan = Object.hasOwn(methods, path) ? methods[path] : undefined;
      if (!scan) return answerJson(response, { detail: 'Not Found' }, 404);
      const body = JSON.parse(String(await readBody(request)));
      asked.push({ path, body });
      try {
        const outcome = await misdeeds.commit(path, () => scan(body as never));
        if ('answer' in outcome) answerJson(response, outcome.answer);
        else if (outcome.silence === 'closed') response.destroy();
      } catch (error) {
        answerJson(response, { detail: (error as Error).message }, 422);
      }
    },
  };

  return {
    simulator,
    asked,
    thieves: world.thieves,
    badSites,
    will: (path: string, misdeed: Misdeed, times?: number) => misdeeds.will(path, misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };
}
