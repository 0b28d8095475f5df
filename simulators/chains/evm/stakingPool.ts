// Ether is staked through contracts that stand where the real ones do (https://docs.everstake.one, "Ethereum
// pooled staking"). The accounting contract tells what an account has in the pool.
import { encodeFunctionData, getAddress, parseAbi } from 'viem';
import type { EvmChain } from '.';

type Contracts = Record<'accounting' | 'pool' | 'treasury', string>;

export const STAKING_CONTRACTS: Record<string, Contracts | undefined> = {
  eth: {
    accounting: '0x7a7f0b3c23C23a31cFcb0c44709be70d4D545c6e',
    pool: '0xD523794C879D9eC028960a231F866758e405bE34',
    treasury: '0x19449f0f696703Aa3b1485DfA2d855F33659397a',
  },
  thod: {
    accounting: '0x6Cf2F03804b171ef9CAFC71e302CA0e08A3FDC28',
    pool: '0x7967AcFc9EB46cA2d20076B61B05e224F2d0B8b3',
    treasury: '0xCDd543223b6ef6CE26E7f80F7837c5C1A88aF683',
  },
};

const poolAbi = parseAbi([
  'function stake(uint64 source) payable',
  'function stakeFor(address staker) payable',
]);

const contractsOf = (symbol: string): Contracts => {
  const contracts = STAKING_CONTRACTS[symbol];
  if (!contracts) throw new Error(`Nobody stakes on ${symbol}`);
  return contracts;
};

/** The pool's treasury has coins to pay out from the next block on. */
export function openStakingPool(chain: EvmChain): void {
  const { accounting, pool, treasury } = contractsOf(chain.symbol);
  const { ledger } = chain;
  ledger.addContract(treasury, 'StakingTreasury', accounting);
  ledger.addContract(pool, 'StakingPool', accounting, treasury);
  ledger.addContract(accounting, 'StakingAccounting', pool, treasury);
  chain.fund(treasury, 10n ** 21n);
}

/** A stranger stakes for the account. */
export const stakeFor = (chain: EvmChain, staker: string, value: bigint): string =>
  chain.call({
    to: contractsOf(chain.symbol).pool,
    data: encodeFunctionData({
      abi: poolAbi,
      functionName: 'stakeFor',
      args: [getAddress(staker)],
    }),
    value,
  });
