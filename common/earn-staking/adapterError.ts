export const STAKING_OPERATION_ERROR_CODES = {
  /** The product does not offer the operation. */
  notSupported: 'not-supported',
  /** The product offers it, but not through the engine. */
  notImplemented: 'not-implemented',
} as const;
export type StakingOperationErrorCode =
  (typeof STAKING_OPERATION_ERROR_CODES)[keyof typeof STAKING_OPERATION_ERROR_CODES];

/** A refusal that is expected of a product. Whatever else it throws is a fault. */
export class StakingAdapterError extends Error {
  override readonly name = 'StakingAdapterError';

  constructor(readonly code: StakingOperationErrorCode) {
    super(`Staking product: ${code}`);
  }
}

export const isStakingAdapterError = (thrown: unknown): thrown is StakingAdapterError =>
  thrown instanceof StakingAdapterError;
