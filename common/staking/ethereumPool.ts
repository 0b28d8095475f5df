// The pool through which ether is staked, and how its own transfers are told from payments.
import type { InternalTransfer, StakeType } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

const MAINNET = {
  addressContractAccounting: '0x7a7f0b3c23C23a31cFcb0c44709be70d4D545c6e',
  addressContractPool: '0xD523794C879D9eC028960a231F866758e405bE34',
  addressContractWithdrawTreasury: '0x19449f0f696703Aa3b1485DfA2d855F33659397a',
} as const;
const HOODI = {
  addressContractAccounting: '0x6Cf2F03804b171ef9CAFC71e302CA0e08A3FDC28',
  addressContractPool: '0x7967AcFc9EB46cA2d20076B61B05e224F2d0B8b3',
  addressContractWithdrawTreasury: '0xCDd543223b6ef6CE26E7f80F7837c5C1A88aF683',
} as const;
export const ETH_NETWORK_ADDRESSES = { mainnet: MAINNET, hoodi: HOODI } as const;

type PoolAddresses = Record<keyof typeof MAINNET, string>;

export function getEthNetworkAddresses(symbol: string | undefined): PoolAddresses | undefined {
  if (symbol === 'eth') return MAINNET;
  return symbol === 'thod' ? HOODI : undefined;
}

/** Nothing for transfers that have nothing to do with staking. */
export function getInstantStakeType(
  { from, to }: Pick<InternalTransfer, 'from' | 'to'>,
  address: string | undefined,
  symbol: NetworkSymbol | undefined,
): StakeType | null {
  const contracts = getEthNetworkAddresses(symbol);
  if (!address || !contracts) return null;
  const { addressContractPool: pool, addressContractWithdrawTreasury: treasury } = contracts;
  // A new stake pays those who wait for their withdrawal.
  if (from === pool && to === treasury) return 'stake';
  if (from === pool && to === address) return 'unstake';
  return from === treasury && to === address ? 'claim' : null;
}
