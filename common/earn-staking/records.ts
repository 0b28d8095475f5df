// Small functions over the engine's records.
import type { AccountKey, AccountTransaction } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  type ComposedStakingStep,
  type SignedStakingStep,
  type StakingAssetSymbol,
  type StakingOperation,
  type StakingPlan,
  type StakingPosition,
  type StakingProductAsset,
  type StakingProductId,
  type StakingProductParts,
  type StakingProductType,
  type StakingSessionKey,
  stakingAssetSymbolSchema,
  stakingProductIdSchema,
  stakingProductPartsSchema,
  stakingSessionKeySchema,
} from './schemas';

type OfNetwork = { networkSymbol: NetworkSymbol; asset: StakingProductAsset };

export const getStakingAssetSymbol = ({ networkSymbol, asset }: OfNetwork): StakingAssetSymbol =>
  asset.kind === 'native' ? stakingAssetSymbolSchema.parse(networkSymbol) : asset.symbol;

export const getStakingProductId = ({
  providerId,
  type,
  ...asset
}: OfNetwork & { providerId: string; type: StakingProductType }): StakingProductId =>
  stakingProductIdSchema.parse(
    [asset.networkSymbol, getStakingAssetSymbol(asset), providerId, type].join(':'),
  );

/** Nothing for a text that is no id. */
export function parseStakingProductId(text: string): StakingProductParts | null {
  if (!stakingProductIdSchema.safeParse(text).success) return null;
  const [networkSymbol, assetSymbol, providerId, type] = text.split(':');
  const parts = stakingProductPartsSchema.safeParse({
    networkSymbol,
    assetSymbol,
    providerId,
    type,
  });
  return parts.success ? parts.data : null;
}

export const getStakingSessionKey = ({
  accountKey,
  productId,
  operation,
}: {
  accountKey: AccountKey;
  productId: StakingProductId;
  operation: StakingOperation;
}): StakingSessionKey =>
  stakingSessionKeySchema.parse([accountKey, productId, operation].join(':'));

export const isPendingStakingTransaction = ({
  solanaSpecific,
  blockHeight,
}: AccountTransaction): boolean =>
  solanaSpecific?.status !== 'confirmed' && !((blockHeight ?? 0) > 0);

/** Under which flow the transaction of an operation is tracked. */
export const getEarnTransactionFlow = (operation: StakingOperation) =>
  operation === 'redelegate' ? 'vote' : operation;

// Where the engine takes what a product answered for a record of its kind.
export function assertStakingPosition(_: unknown): asserts _ is StakingPosition {}
export function assertStakingPlan(_: unknown): asserts _ is StakingPlan {}
export function assertComposedStakingStep(_: unknown): asserts _ is ComposedStakingStep {}
export function assertSignedStakingStep(_: unknown): asserts _ is SignedStakingStep {}
