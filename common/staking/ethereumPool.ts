// The pool through which ether is staked, and how its own transfers are told from payments.
import { BigNumber } from '@korvel/utils';
import type { EthereumValidatorsQueue } from '@velto-common/earn-staking-api';
import { supportedNetworkSymbols } from '@velto-common/wallet-config';
import type {
  Account,
  AccountTransaction,
  InternalTransfer,
  StakeType,
} from '@velto-common/wallet-types';
import {
  getAccountEverstakeStakingPool,
  getEthAccountTotalStakingBalance,
  isPending,
  isPositiveBalance,
} from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { secondsToDays } from './constants';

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

export const isSupportedEthStakingNetworkSymbol = (symbol: NetworkSymbol): boolean =>
  (supportedNetworkSymbols as readonly NetworkSymbol[]).includes(symbol);

/** Where a transaction of this kind goes. */
export function getEthereumStakingAddressByType(
  symbol: string | undefined,
  stakeType: StakeType,
): string {
  const contracts = getEthNetworkAddresses(symbol);
  if (stakeType === 'claim') return contracts?.addressContractAccounting ?? '';
  const isOfPool = stakeType === 'stake' || stakeType === 'unstake';
  return (isOfPool && contracts?.addressContractPool) || '';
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

/** What the pool has paid out in a transaction that was pending a moment ago. */
export function getChangedInternalTx(
  previous: readonly AccountTransaction[],
  current: readonly AccountTransaction[],
  address: string | undefined,
  symbol: NetworkSymbol | undefined,
): InternalTransfer | null {
  if (!address || !symbol) return null;
  const awaited = new Set(previous.filter(isPending).map(({ txid }) => txid));
  const changed = current.find(
    ({ type, internalTransfers, txid }) =>
      type === 'sent' && internalTransfers?.length && awaited.has(txid),
  );
  return (
    changed?.internalTransfers?.find((transfer) =>
      getInstantStakeType(transfer, address, symbol),
    ) ?? null
  );
}

export const getEthereumCryptoBalanceWithStaking = (account: Account): string =>
  new BigNumber(account.formattedBalance).plus(getEthAccountTotalStakingBalance(account)).toFixed();

/** The pool has the stake, and hasn't given it to a validator yet. */
export function hasStakeInPendingDepositedState(account: Account | undefined): boolean {
  const pool = account && getAccountEverstakeStakingPool(account);
  return (
    !!pool &&
    isPositiveBalance(pool.pendingDepositedBalance) &&
    !isPositiveBalance(pool.pendingBalance)
  );
}

/** Counts from the newest stake: what has passed since then needs no more waiting. */
export function getDaysToAddToPool(
  stakeTxs: readonly AccountTransaction[],
  queue: EthereumValidatorsQueue | undefined,
): number | undefined {
  if (!queue) return undefined;
  const seconds = queue.addingDelay + queue.activationTime;
  if (!Number.isFinite(seconds)) return undefined;
  const since = stakeTxs[0]?.blockTime;
  const passed = since ? Math.max(Date.now() / 1000 - since, 0) : 0;
  return Math.max(Math.ceil(secondsToDays(seconds - passed)), 1);
}
