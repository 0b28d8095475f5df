import {
  type getCardanoPools,
  stakingCardanoPoolsQueryLimitMax,
} from '@velto-common/earn-staking-api';
import { getTxStakeType } from '@velto-common/staking';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import type { PositionQuestion, StakingProductAdapter } from '../adapter';
import { STAKING_OPERATION_ERROR_CODES, StakingAdapterError } from '../adapterError';
import {
  createUnimplementedStakingOperations,
  getMaxStakeAmount,
  getProductLimits,
  isPositiveStakingAmount,
  NO_STAKING_AMOUNT_BOUNDS,
  type StakingAmountBounds,
  type StakingBoundsQuestion,
  ZERO_STAKING_AMOUNT,
} from '../amounts';
import { describeProduct, type MessageSystemFeatures, platforms } from '../descriptor';
import { externalProvider, getIdentities } from '../providers';
import { isPendingStakingTransaction } from '../records';
import {
  type CardanoDrep,
  cardanoPoolIdSchema,
  type StakingAmount,
  type StakingEngineProvider,
  type StakingOperation,
  type StakingPosition,
  type StakingProductDescriptor,
  type StakingProductInfo,
  stakingAmountSchema,
  stakingProductInfoSchema,
} from '../schemas';
import { NO_LIMITS } from './solanaDelegation';

export const CARDANO_NATIVE_DELEGATION_PRODUCT_LIMITS = getProductLimits('ada');
export const CARDANO_RETIRED_DELEGATION_PRODUCT_LIMITS = NO_LIMITS;
export const CARDANO_EXTERNAL_DELEGATION_PRODUCT_LIMITS = NO_LIMITS;

export const CARDANO_EPOCH_DAYS = 5;

export const CARDANO_UNMANAGED_DELEGATION_PRODUCT_INFO = stakingProductInfoSchema.parse({
  rate: null,
  entryPeriodDays: null,
  exitPeriodDays: CARDANO_EPOCH_DAYS,
  nextRewardAt: null,
  targets: [],
});

export const CARDANO_STAKE_KEY_MESSAGE_SYSTEM_FEATURES: MessageSystemFeatures = {
  unstake: 'ada.staking.unstake',
  claim: 'ada.staking.claim',
  vote: 'ada.staking.vote',
};
export const EVERSTAKE_CARDANO_MESSAGE_SYSTEM_FEATURES: MessageSystemFeatures = {
  stake: 'ada.staking.stake',
  ...CARDANO_STAKE_KEY_MESSAGE_SYSTEM_FEATURES,
};

const getStakingInfo = (account: Account) =>
  account.networkType === 'cardano' ? account.misc.staking : undefined;

export const isCardanoStakeKeyRegistered = (account: Account): boolean =>
  getStakingInfo(account)?.isActive === true;

export const parseCardanoAccountBalance = ({ balance }: Account): StakingAmount | null =>
  stakingAmountSchema.safeParse(balance).data ?? null;

type ParsedStakingInfo = {
  balance: StakingAmount;
  rewards: StakingAmount;
  poolId: string | null;
  drep: CardanoDrep | null;
};

/** Nothing for a stake key that is not registered, or for a record that makes no sense. */
export function parseCardanoStakingInfo(account: Account): ParsedStakingInfo | null {
  const staking = getStakingInfo(account);
  if (!staking?.isActive) return null;
  const balance = parseCardanoAccountBalance(account);
  const rewards = stakingAmountSchema.safeParse(staking.rewards).data;
  const poolId = staking.poolId ? staking.poolId.toLowerCase() : null;
  if (!balance || !rewards || (poolId && !cardanoPoolIdSchema.safeParse(poolId).success))
    return null;
  const { drep_id: id, has_script: hasScript = false } = staking.drep ?? {};
  return { balance, rewards, poolId, drep: id ? { id, hasScript } : null };
}

const NOTHING: StakingPosition['balances'] = {
  staked: ZERO_STAKING_AMOUNT,
  pending: ZERO_STAKING_AMOUNT,
  unstaking: ZERO_STAKING_AMOUNT,
  withdrawable: ZERO_STAKING_AMOUNT,
  rewards: ZERO_STAKING_AMOUNT,
};

type Owner = {
  descriptor: StakingProductDescriptor;
  provider: StakingEngineProvider;
  ownsPool: (poolId: string | null) => boolean;
  /** The account's very first stake shows no pool until the network has it. */
  ownsPendingFirstStake: boolean;
};

/** Delegated ADA stays in the account: all of it earns, and none is on its way. */
export function getCardanoDelegationProductPosition({
  account,
  transactions = [],
  descriptor,
  ownsPool,
  ownsPendingFirstStake,
}: PositionQuestion & Owner): StakingPosition | null {
  const isStaking = (transaction: AccountTransaction) =>
    isPendingStakingTransaction(transaction) && getTxStakeType(transaction) === 'stake';
  if (
    !isCardanoStakeKeyRegistered(account) &&
    ownsPendingFirstStake &&
    transactions.some(isStaking)
  )
    return {
      productId: descriptor.id,
      balances: { ...NOTHING, pending: parseCardanoAccountBalance(account) ?? ZERO_STAKING_AMOUNT },
      operations: [],
      details: { kind: 'cardano-delegation', poolId: null, drep: null },
    };
  const info = parseCardanoStakingInfo(account);
  if (!info || !ownsPool(info.poolId)) return null;
  const { balance, rewards, poolId, drep } = info;
  const isOffered: Partial<Record<StakingOperation, boolean>> = {
    unstake: true,
    claim: isPositiveStakingAmount(rewards),
    vote: true,
  };
  return {
    productId: descriptor.id,
    // A key without a pool earns nothing.
    balances: { ...NOTHING, staked: poolId ? balance : ZERO_STAKING_AMOUNT, rewards },
    operations: descriptor.operations.filter((operation) => isOffered[operation]),
    details: { kind: 'cardano-delegation', poolId, drep },
  };
}

type StakeKeyOperation = 'unstake' | 'claim' | 'vote';

/** Whatever happens to a stake key happens to all of it. */
export function getCardanoStakeKeyAmountBounds({
  position,
  operation,
}: {
  position?: StakingPosition | null;
  operation: StakeKeyOperation;
}): StakingAmountBounds {
  if (!position?.operations.includes(operation)) return NO_STAKING_AMOUNT_BOUNDS;
  const { staked: unstake, rewards: claim } = position.balances;
  const amount = { unstake, claim, vote: ZERO_STAKING_AMOUNT }[operation];
  return { min: amount, max: amount };
}

const isStakeKeyOperation = (operation: StakingOperation): operation is StakeKeyOperation =>
  operation === 'unstake' || operation === 'claim' || operation === 'vote';

function getUnmanagedBounds({ position, operation }: StakingBoundsQuestion): StakingAmountBounds {
  if (isStakeKeyOperation(operation))
    return getCardanoStakeKeyAmountBounds({ position, operation });
  throw new StakingAdapterError(STAKING_OPERATION_ERROR_CODES.notSupported);
}
export const getCardanoRetiredDelegationProductAmountBounds = getUnmanagedBounds;
export const getCardanoExternalDelegationProductAmountBounds = getUnmanagedBounds;

export const getCardanoNativeDelegationProductAmountBounds = (
  question: StakingBoundsQuestion,
): StakingAmountBounds =>
  question.operation === 'stake'
    ? {
        min: CARDANO_NATIVE_DELEGATION_PRODUCT_LIMITS.minStakeAmount,
        max: getMaxStakeAmount(question.account.balance, CARDANO_NATIVE_DELEGATION_PRODUCT_LIMITS),
      }
    : getUnmanagedBounds(question);

type Client = { getCardanoPools: typeof getCardanoPools };

export async function fetchCardanoDelegationProductInfo(
  client: Client,
  {
    abortSignal: signal,
    provider,
    poolIds,
  }: { abortSignal?: AbortSignal; provider: StakingEngineProvider; poolIds: readonly string[] },
): Promise<StakingProductInfo> {
  const params = { limit: stakingCardanoPoolsQueryLimitMax };
  const { pools } = await client.getCardanoPools({ params, signal });
  const own = new Map<string, (typeof pools)[number]>();
  for (const pool of pools) {
    const id = pool.id.toLowerCase();
    if (poolIds.includes(id) && !own.has(id)) own.set(id, pool);
  }
  const targets = [...own].map(([address, { apy: rate, saturation }]) => ({
    address,
    providerId: provider.id,
    name: provider.name,
    rate,
    saturation,
  }));
  // Of the pool that a new stake would go to.
  const [emptiest] = [...targets].sort((a, b) => a.saturation - b.saturation);
  return stakingProductInfoSchema.parse({
    rate: emptiest?.rate ?? null,
    entryPeriodDays: null,
    exitPeriodDays: CARDANO_EPOCH_DAYS,
    nextRewardAt: null,
    targets,
  });
}

type ProviderOptions = {
  networkSymbol: NetworkSymbol;
  provider: StakingEngineProvider;
  messageSystemFeatures: MessageSystemFeatures;
};

const common = {
  type: 'native',
  exclusivity: 'account',
  rateKind: 'apy',
  options: [],
  platforms: platforms.managedOnDesktop,
  isCountedInAccountTotals: true,
} as const;
const mutable = () => ({ ...common, options: [] });

export const createCardanoNativeDelegationProductDescriptor = ({
  provider,
  ...options
}: ProviderOptions) =>
  describeProduct({
    ...mutable(),
    ...options,
    providerId: provider.id,
    operations: ['stake', 'unstake', 'claim', 'vote'],
    limits: CARDANO_NATIVE_DELEGATION_PRODUCT_LIMITS,
    consentKey: `staking:${provider.id}`,
  });

export const createCardanoRetiredDelegationProductDescriptor = ({
  provider,
  ...options
}: ProviderOptions) =>
  describeProduct({
    ...mutable(),
    ...options,
    providerId: provider.id,
    operations: ['unstake', 'claim', 'vote'],
    limits: CARDANO_RETIRED_DELEGATION_PRODUCT_LIMITS,
    consentKey: null,
  });

export const createCardanoExternalDelegationProductDescriptor = (
  options: Omit<ProviderOptions, 'provider'>,
) =>
  describeProduct({
    ...mutable(),
    ...options,
    providerId: externalProvider.id,
    operations: ['unstake', 'claim', 'vote'],
    limits: CARDANO_EXTERNAL_DELEGATION_PRODUCT_LIMITS,
    consentKey: null,
  });

const createOwnership = (poolIds: readonly string[]) => (poolId: string | null) =>
  poolId !== null && poolIds.includes(poolId);

export function createCardanoNativeDelegationProduct({
  networkSymbol,
  provider,
  messageSystemFeatures,
  ...client
}: ProviderOptions & Client): StakingProductAdapter {
  const poolIds = provider.status === 'active' ? getIdentities(provider, networkSymbol) : [];
  if (!poolIds.length) throw new Error(`${provider.id} has no ${networkSymbol} pool`);
  const descriptor = createCardanoNativeDelegationProductDescriptor({
    networkSymbol,
    provider,
    messageSystemFeatures,
  });
  return {
    descriptor,
    fetchProductInfo: (options) =>
      fetchCardanoDelegationProductInfo(client, { ...options, provider, poolIds }),
    getPosition: (options) =>
      getCardanoDelegationProductPosition({
        ...options,
        descriptor,
        provider,
        ownsPool: createOwnership(poolIds),
        ownsPendingFirstStake: true,
      }),
    getAmountBounds: getCardanoNativeDelegationProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}

export function createCardanoRetiredDelegationProduct(
  options: ProviderOptions,
): StakingProductAdapter {
  const { networkSymbol, provider } = options;
  const poolIds = provider.status === 'retired' ? getIdentities(provider, networkSymbol) : [];
  if (!poolIds.length) throw new Error(`${provider.id} has no retired ${networkSymbol} pool`);
  const descriptor = createCardanoRetiredDelegationProductDescriptor(options);
  return {
    descriptor,
    fetchProductInfo: async () => CARDANO_UNMANAGED_DELEGATION_PRODUCT_INFO,
    getPosition: (options) =>
      getCardanoDelegationProductPosition({
        ...options,
        descriptor,
        provider,
        ownsPool: createOwnership(poolIds),
        ownsPendingFirstStake: false,
      }),
    getAmountBounds: getCardanoRetiredDelegationProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}

/** A delegation to any other pool, or a registered key that has none. */
export function createCardanoExternalDelegationProduct({
  managedProviders,
  ...options
}: Omit<ProviderOptions, 'provider'> & {
  managedProviders: readonly StakingEngineProvider[];
}): StakingProductAdapter {
  const managed = managedProviders.flatMap((one) => getIdentities(one, options.networkSymbol));
  const descriptor = createCardanoExternalDelegationProductDescriptor(options);
  return {
    descriptor,
    fetchProductInfo: async () => CARDANO_UNMANAGED_DELEGATION_PRODUCT_INFO,
    getPosition: (options) =>
      getCardanoDelegationProductPosition({
        ...options,
        descriptor,
        provider: externalProvider,
        ownsPool: (poolId) => poolId === null || !managed.includes(poolId),
        ownsPendingFirstStake: false,
      }),
    getAmountBounds: getCardanoExternalDelegationProductAmountBounds,
    ...createUnimplementedStakingOperations(),
  };
}
