// What the engine knows as plain records, and the rules that each has to pass.
import { getNetworkOptional } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';
import { z } from 'zod';

// --- Values
export const stakingAmountSchema = z
  .string()
  .regex(/^\d+$/, 'Expected a decimal amount in base units')
  .brand<'StakingAmount'>();
/** In the smallest unit of the network. */
export type StakingAmount = z.infer<typeof stakingAmountSchema>;

const NAME = '[a-z0-9][a-z0-9.-]*';
export const STAKING_PROVIDER_ID_PATTERN = new RegExp(`^${NAME}$`);
export const STAKING_ASSET_SYMBOL_PATTERN = STAKING_PROVIDER_ID_PATTERN;
export const NETWORK_SYMBOL_PATTERN = /^[a-z0-9]+$/;

export const stakingProviderIdSchema = z
  .string()
  .regex(STAKING_PROVIDER_ID_PATTERN, 'Expected a lowercase provider id')
  .brand<'StakingProviderId'>();
export type StakingProviderId = z.infer<typeof stakingProviderIdSchema>;

export const stakingAssetSymbolSchema = z
  .string()
  .regex(STAKING_ASSET_SYMBOL_PATTERN, 'Expected a lowercase asset symbol')
  .brand<'StakingAssetSymbol'>();
export type StakingAssetSymbol = z.infer<typeof stakingAssetSymbolSchema>;

export const networkSymbolSchema = z.custom<NetworkSymbol>(
  (value) =>
    typeof value === 'string' &&
    NETWORK_SYMBOL_PATTERN.test(value) &&
    getNetworkOptional(value as NetworkSymbol) !== undefined,
  'Expected the symbol of a network',
);
/** Milliseconds since 1970. */
export const timestampSchema = z.number();
export const cardanoPoolIdSchema = z.string().regex(/^pool1[02-9ac-hj-np-z]+$/);

// --- Closed lists
export const STAKING_OPERATIONS = [
  'stake',
  'unstake',
  'withdraw',
  'claim',
  'vote',
  'redelegate',
] as const;
/** One transaction of those that carry an operation out. */
export const STAKING_STEP_KINDS = [
  'stake',
  'unstake',
  'withdraw',
  'claim',
  'freeze',
  'vote',
  'delegate',
  'deregister',
] as const;
export const STAKING_PRODUCT_TYPES = ['native', 'pooled', 'liquid'] as const;
export const STAKING_PRODUCT_ASSET_KINDS = ['native', 'token'] as const;
export const SOLANA_STAKE_ACCOUNT_STATUSES = [
  'inactive',
  'activating',
  'active',
  'deactivating',
  'deactivated',
] as const;
export const STAKING_STEP_REVIEWS = ['app-and-device', 'device-only'] as const;
export const STAKING_PLATFORMS = ['desktop', 'mobile'] as const;

const operationSchema = z.enum(STAKING_OPERATIONS);
export type StakingOperation = z.infer<typeof operationSchema>;
export type StakingStepKind = (typeof STAKING_STEP_KINDS)[number];
export type StakingProductType = (typeof STAKING_PRODUCT_TYPES)[number];
export type StakingStepReview = (typeof STAKING_STEP_REVIEWS)[number];
export type StakingPlatform = (typeof STAKING_PLATFORMS)[number];

// --- Products
export const stakingProductIdSchema = z
  .string()
  .regex(
    new RegExp(`^[a-z0-9]+:${NAME}:${NAME}:(${STAKING_PRODUCT_TYPES.join('|')})$`),
    'Expected a staking product id in the form symbol:asset:provider:type',
  )
  .brand<'StakingProductId'>();
/** Network, asset, provider and type, joined by colons. */
export type StakingProductId = z.infer<typeof stakingProductIdSchema>;

export const stakingProductPartsSchema = z.strictObject({
  networkSymbol: networkSymbolSchema,
  assetSymbol: stakingAssetSymbolSchema,
  providerId: stakingProviderIdSchema,
  type: z.enum(STAKING_PRODUCT_TYPES),
});
export type StakingProductParts = z.infer<typeof stakingProductPartsSchema>;

export const stakingProductAssetSchema = z.discriminatedUnion('kind', [
  z.strictObject({ kind: z.literal('native') }),
  z.strictObject({
    kind: z.literal('token'),
    symbol: stakingAssetSymbolSchema,
    contract: z.string().min(1),
  }),
]);
export type StakingProductAsset = z.infer<typeof stakingProductAssetSchema>;

export const stakingProviderLinksSchema = z.strictObject({
  website: z.url(),
  terms: z.url().optional(),
});

const providerFields = {
  id: stakingProviderIdSchema,
  name: z.string().min(1),
  /** How the networks name it: pools, vote accounts, representatives. */
  identities: z.partialRecord(
    networkSymbolSchema as z.ZodType<NetworkSymbol & string>,
    z.array(z.string()),
  ),
};
export const stakingProviderSchema = z.discriminatedUnion('status', [
  z.strictObject({
    ...providerFields,
    status: z.literal('active'),
    links: stakingProviderLinksSchema,
  }),
  z.strictObject({
    ...providerFields,
    status: z.literal('retired'),
    links: stakingProviderLinksSchema.optional(),
  }),
  z.strictObject({
    ...providerFields,
    status: z.literal('curated'),
    links: stakingProviderLinksSchema.optional(),
  }),
  z.strictObject({ ...providerFields, status: z.literal('external') }),
]);
export type StakingEngineProvider = z.infer<typeof stakingProviderSchema>;

export const stakingProductLimitsSchema = z.strictObject({
  minStakeAmount: stakingAmountSchema,
  maxStakeAmount: stakingAmountSchema,
  /** Kept back of a large balance. */
  minWithdrawalAmount: stakingAmountSchema,
  feeBufferBalance: stakingAmountSchema,
  minBalanceForStaking: stakingAmountSchema,
  minStakeAmountForDashboard: stakingAmountSchema,
});
export type StakingProductLimits = z.infer<typeof stakingProductLimitsSchema>;

export const stakingPlatformSupportSchema = z.discriminatedUnion('access', [
  z.strictObject({ access: z.literal('manage'), operations: z.array(operationSchema).optional() }),
  z.strictObject({ access: z.literal('read-only') }),
  z.strictObject({ access: z.literal('listed') }),
  z.strictObject({ access: z.literal('hidden') }),
]);
export type StakingPlatformSupport = z.infer<typeof stakingPlatformSupportSchema>;
export type StakingAccess = StakingPlatformSupport['access'];

export const stakingProductPlatformsSchema = z.strictObject({
  desktop: stakingPlatformSupportSchema,
  mobile: stakingPlatformSupportSchema,
});

export const stakingProductDescriptorSchema = z.strictObject({
  id: stakingProductIdSchema,
  networkSymbol: networkSymbolSchema,
  asset: stakingProductAssetSchema,
  providerId: stakingProviderIdSchema,
  type: z.enum(STAKING_PRODUCT_TYPES),
  operations: z.array(operationSchema),
  /** Whether an account can be in one such product at a time. */
  exclusivity: z.enum(['none', 'account']),
  rateKind: z.enum(['apy', 'apr']),
  limits: stakingProductLimitsSchema,
  options: z.array(z.strictObject({ key: z.string(), kind: z.enum(['boolean', 'choice']) })),
  consentKey: z.string().nullable(),
  platforms: stakingProductPlatformsSchema,
  /** With which a remote message can switch operations off. */
  messageSystemFeatures: z.partialRecord(operationSchema, z.string()),
  isCountedInAccountTotals: z.boolean(),
});
export type StakingProductDescriptor = z.infer<typeof stakingProductDescriptorSchema>;

const stakingProductTargetSchema = z.strictObject({
  address: z.string().min(1),
  providerId: stakingProviderIdSchema,
  name: z.string().optional(),
  rate: z.number().min(0).nullable(),
  saturation: z.number().min(0).nullable(),
});
export type StakingProductTarget = z.infer<typeof stakingProductTargetSchema>;

export const stakingProductInfoSchema = z.strictObject({
  /** Percent a year. */
  rate: z.number().min(0).nullable(),
  entryPeriodDays: z.number().nullable(),
  exitPeriodDays: z.number().nullable(),
  nextRewardAt: timestampSchema.nullable(),
  targets: z
    .array(stakingProductTargetSchema)
    .refine(
      (targets) => new Set(targets.map(({ address }) => address)).size === targets.length,
      'Expected every target to have its own address',
    ),
});
export type StakingProductInfo = z.infer<typeof stakingProductInfoSchema>;

// --- Positions
export const solanaStakeAccountSchema = z.strictObject({
  status: z.enum(SOLANA_STAKE_ACCOUNT_STATUSES),
  stake: stakingAmountSchema,
  rentExemptReserve: stakingAmountSchema,
  activationEpoch: z.int().min(0).nullable(),
});
export type StakingSolanaStakeAccount = z.infer<typeof solanaStakeAccountSchema>;

export const cardanoDrepSchema = z.strictObject({ id: z.string().min(1), hasScript: z.boolean() });
export type CardanoDrep = z.infer<typeof cardanoDrepSchema>;

export const tronResourceAmountsSchema = z.strictObject({
  energy: stakingAmountSchema,
  bandwidth: stakingAmountSchema,
});

export const stakingPositionDetailsSchema = z.discriminatedUnion('kind', [
  z.strictObject({
    kind: z.literal('solana-stake-accounts'),
    epoch: z.int().min(0).nullable(),
    stakeAccounts: z.array(solanaStakeAccountSchema),
  }),
  z.strictObject({
    kind: z.literal('cardano-delegation'),
    poolId: cardanoPoolIdSchema.nullable(),
    drep: cardanoDrepSchema.nullable(),
  }),
  z.strictObject({
    kind: z.literal('tron-staking'),
    frozen: tronResourceAmountsSchema,
    delegated: tronResourceAmountsSchema,
    votingPower: stakingAmountSchema,
    unallocatedVotingPower: stakingAmountSchema,
    rewardClaimAvailableAt: timestampSchema.nullable(),
  }),
]);
export type StakingPositionDetails = z.infer<typeof stakingPositionDetailsSchema>;

export const stakingPositionSchema = z.strictObject({
  productId: stakingProductIdSchema,
  balances: z.strictObject({
    staked: stakingAmountSchema,
    pending: stakingAmountSchema,
    unstaking: stakingAmountSchema,
    withdrawable: stakingAmountSchema,
    rewards: stakingAmountSchema,
  }),
  /** What the position allows now. */
  operations: z.array(operationSchema),
  details: stakingPositionDetailsSchema.optional(),
});
export type StakingPosition = z.infer<typeof stakingPositionSchema>;

// --- Plans and their steps
export const stakingOptionValueSchema = z.union([
  z.boolean(),
  z.number(),
  z.string(),
  z.array(z.string()),
]);
export const stakingOperationOptionsSchema = z.record(z.string(), stakingOptionValueSchema);
export type StakingOperationOptions = z.infer<typeof stakingOperationOptionsSchema>;

export const stakingStepSchema = z.strictObject({
  id: z.string().min(1),
  kind: z.enum(STAKING_STEP_KINDS),
  awaitConfirmation: z.boolean(),
  review: z.enum(STAKING_STEP_REVIEWS),
  /** The product's own. */
  payload: z.unknown(),
});
export type StakingPlanStep = z.infer<typeof stakingStepSchema>;

export const stakingPlanSchema = z.strictObject({
  productId: stakingProductIdSchema,
  operation: operationSchema,
  amount: stakingAmountSchema.nullable(),
  options: stakingOperationOptionsSchema,
  steps: z.array(stakingStepSchema).min(1),
});
export type StakingPlan = z.infer<typeof stakingPlanSchema>;

const feeLevelSchema = z.union([
  z.strictObject({
    type: z.literal('error'),
    error: z.string(),
    errorMessage: z
      .strictObject({ id: z.string(), values: z.record(z.string(), z.string()).optional() })
      .nullable(),
  }),
  z.strictObject({
    type: z.enum(['final', 'nonfinal']),
    fee: z.string(),
    totalSpent: z.string(),
    feePerUnit: z.string().nullable(),
    feeLimit: z.string().nullable(),
    max: z.string().nullable(),
    extras: z.strictObject({
      bytes: z.number().nullable(),
      estimatedFeeLimit: z.string().optional(),
      maxFeePerGas: z.string().optional(),
      maxPriorityFeePerGas: z.string().optional(),
    }),
  }),
]);
const FEE_LABELS = ['high', 'normal', 'economy', 'low', 'custom'] as const;
export const stakingFeeLevelsSchema = z.partialRecord(
  z.enum(FEE_LABELS),
  feeLevelSchema.optional(),
);

export const composedStakingStepSchema = z.strictObject({
  feeLevels: stakingFeeLevelsSchema,
  outputs: z.array(z.strictObject({ address: z.string().min(1), amount: stakingAmountSchema })),
  unsignedTx: z.unknown(),
  /** For how long after composing it can be signed. */
  validityMs: z.int().positive().nullable(),
});
export type ComposedStakingStep = z.infer<typeof composedStakingStepSchema>;

export const signedStakingStepSchema = z.strictObject({ serializedTx: z.string().min(1) });
export type SignedStakingStep = z.infer<typeof signedStakingStepSchema>;
/** Servers may say more. */
export const stakingBroadcastResultSchema = z.object({ txid: z.string().min(1) });
export type StakingBroadcastResult = z.infer<typeof stakingBroadcastResultSchema>;

const price = z.string().regex(/^\d+(\.\d+)?$/);
export const stakingCustomFeeSchema = z.strictObject({
  feePerUnit: price,
  feeLimit: z.string().regex(/^\d+$/).optional(),
  maxFeePerGas: price.optional(),
  maxPriorityFeePerGas: price.optional(),
});
export type StakingCustomFee = z.infer<typeof stakingCustomFeeSchema>;

export const stakingSessionKeySchema = z.string().min(1).brand<'StakingSessionKey'>();
/** An account has one session for each product and operation. */
export type StakingSessionKey = z.infer<typeof stakingSessionKeySchema>;
