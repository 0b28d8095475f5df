// The maker's two workers for earning, over the simulated chains.
//
//   const earn = createEarnService({ chains });
//   loopback.mount('/services/earn', earn.simulator);
//   earn.figures.networks.sol = { symbol: 'sol' };       // an entry that the app can't read
//   earn.change = (vault) => ({ ...vault, network: 'moon' });
//   earn.addReward('eth', { user, token, amount });      // to be claimed from the distributor
//   earn.will('staking', 'err');                         // or "catalogue", "rewards", "*"
import type { Chains, Reward } from '@velto-simulators/chains';
import {
  allowPages,
  answerJson,
  type Misdeed,
  Misdeeds,
  readBody,
  type Simulator,
} from '@velto-simulators/loopback';
import { answerStaking, createStakingFigures } from './staking';
import { answerCatalogue, answerRewards, type CatalogueEntry, distribute } from './vaults';

const WORKERS = {
  staking: '/staking/v1',
  catalogue: '/yield/yieldcatalog/v2',
  rewards: '/yield/merkl/v1',
} as const;
type Worker = keyof typeof WORKERS;

export function createEarnService({ chains }: { chains: Chains }) {
  const misdeeds = new Misdeeds();
  const world = {
    chains,
    change: (entry: CatalogueEntry): unknown => entry,
    rewards: [] as (Reward & { chain: string })[],
  };
  const figures = createStakingFigures();
  const asked: { worker: Worker; path: string; query: string; body?: unknown }[] = [];

  const simulator: Simulator = {
    async http(request, response) {
      if (allowPages(request, response)) return;
      const found = (Object.keys(WORKERS) as Worker[]).find((worker) =>
        request.path.startsWith(WORKERS[worker]),
      );
      if (!found) return answerJson(response, { error: 'Not Found' }, 404);
      const path = request.path.slice(WORKERS[found].length);
      const { query } = request;
      const text = request.method === 'POST' ? String(await readBody(request)) : '';
      const body = text ? JSON.parse(text) : undefined;
      asked.push({ worker: found, path, query: query.toString(), body });
      const work = () => {
        if (found === 'staking') return answerStaking(figures, chains, { path, query });
        return found === 'catalogue'
          ? answerCatalogue(world, { path, query })
          : answerRewards(world, body);
      };
      try {
        const outcome = await misdeeds.commit(found, work);
        if (!('answer' in outcome)) {
          if (outcome.silence === 'closed') response.destroy();
          return;
        }
        const isKnown = outcome.answer !== undefined;
        answerJson(
          response,
          isKnown ? outcome.answer : { error: 'Not Found' },
          isKnown ? 200 : 404,
        );
      } catch (error) {
        answerJson(response, { error: (error as Error).message }, 500);
      }
    },
  };

  return {
    simulator,
    figures,
    asked,
    set change(change: (entry: CatalogueEntry) => unknown) {
      world.change = change;
    },
    /** The chain has to mine a block before it can be claimed. */
    addReward(chain: string, reward: Reward): void {
      world.rewards.push({ chain, ...reward });
      distribute(world, chain);
    },
    will: (worker: Worker | '*', misdeed: Misdeed, times?: number) =>
      misdeeds.will(worker, misdeed, times),
    willBehave: () => misdeeds.willBehave(),
  };
}
