// The simulated staking worker tells of each network what it pays. Rates are percentages.
import type { Chains } from '@velto-simulators/chains';

const DAY = 24 * 60 * 60;

/** Tests may change all these figures. */
export const createStakingFigures = () => ({
  networks: {
    eth: { symbol: 'eth', stats: { apy: 3.12 } },
    sol: { symbol: 'sol', stats: { apy: 6.4 } },
    ada: {
      symbol: 'ada',
      pools: [
        {
          id: 'pool1n0uxgs5qfk5n9xl7qvq9jt8zuu02cntrsjnjayjlqtejyffnemj',
          apy: 2.3,
          saturation: 0.81,
        },
        {
          id: 'pool1xflehvzad4wr6rrvf6eea65jst5af0r4k0rh4xvmnqgvkzt3xjt',
          apy: 2.45,
          saturation: 0.42,
        },
      ],
    },
    trx: { symbol: 'trx' },
  } as Record<string, unknown>,
  representatives: [
    { address: 'TGyrSc9ZmTdbYziuk1SKEmdtCdETafewJ9', apr: 4 },
    { address: 'TH7Fe1W8CcLeqN4LGfqX1R9EpsnrJBQJij', apr: 8 },
  ],
  validatorsQueue: {
    addingDelay: 151_234,
    activationTime: 412_345,
    withdrawTime: 345_678,
    exitTime: 123_456,
  },
});
export type StakingFigures = ReturnType<typeof createStakingFigures>;

/** The newest reward is an epoch old, and each epoch before has one as well. */
const listRewards = (chains: Chains, limit: number, offset: number) => {
  const { epoch } = chains.solana('sol').ledger;
  return Array.from({ length: limit }, (_, index) => ({
    epoch: epoch - 1 - offset - index,
    time: new Date(Date.now() - (1 + offset + index) * 2 * DAY * 1000).toISOString(),
    amount: '1200000',
  }));
};

type Question = { path: string; query: URLSearchParams };

export function answerStaking(
  figures: StakingFigures,
  chains: Chains,
  { path, query }: Question,
): unknown {
  const [symbol, what, address, total] = path.split('/').slice(1);
  if (!symbol) {
    const wanted = query.get('networks')?.split(',') ?? Object.keys(figures.networks);
    return { data: wanted.flatMap((one) => figures.networks[one] ?? []), errors: [] };
  }
  if (symbol === 'trx' && what === 'stats') return figures.representatives;
  if (what === 'stats') {
    const { stats } = figures.networks[symbol] as { stats: { apy: number } };
    return { symbol, ...stats, nextRewardPayout: 7 * DAY };
  }
  if (what === 'validators-queue') return figures.validatorsQueue;
  if (what === 'pools') return { pools: (figures.networks.ada as { pools: unknown[] }).pools };
  if (what === 'rewards' && address)
    return total
      ? { total: '14400000' }
      : { rewards: listRewards(chains, Number(query.get('limit')), Number(query.get('offset'))) };
  return symbol === 'report' ? {} : undefined;
}
