import { isStakingAdapterError, type StakingOperationErrorCode } from '../adapterError';

export type StakingAdapterResult<T> =
  | { success: true; payload: T }
  | { success: false; code: StakingOperationErrorCode | null; error: unknown };

/** Whatever a product throws ends here. */
export async function callStakingAdapter<T>(
  call: () => Promise<T>,
): Promise<StakingAdapterResult<T>> {
  try {
    return { success: true, payload: await call() };
  } catch (error) {
    return { success: false, code: isStakingAdapterError(error) ? error.code : null, error };
  }
}

/** Without a code it is a fault of the product, which a developer should see. */
export function warnStakingAdapterFailure(
  label: string,
  { code, error }: Extract<StakingAdapterResult<unknown>, { success: false }>,
): void {
  if (code === null && error instanceof Error) console.warn(`Staking: ${label} failed`, error);
}
