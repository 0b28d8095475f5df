import { BigNumber } from '@korvel/utils';
import type { ConvertedFeeInfo } from '@velto-common/wallet-types';
import { fromGwei, fromWei } from '@velto-common/wallet-utils';
import type { VaultStep } from '../vaultSessions/steps';

/** These figures are rather too high: coins that are wrapped can't pay for the steps that follow. */
const GAS: Partial<Record<VaultStep, number>> = {
  wrap: 60_000,
  revoke: 60_000,
  approve: 80_000,
  deposit: 400_000,
};
/** Prices rise between the first transaction and the last one. */
const MARGIN = 2;

/** Tells what the steps may cost together, in whole coins. */
export function getGasReserve(
  { levels }: Pick<ConvertedFeeInfo, 'levels'>,
  steps: readonly VaultStep[],
): string {
  const level = levels.find(({ label }) => label === 'normal') ?? levels[0];
  if (!level) return '0';
  const gas = steps.reduce((sum, step) => sum + (GAS[step] ?? 0), 0);
  const price = fromGwei(level.maxFeePerGas || level.feePerUnit).toWei();
  return fromWei(new BigNumber(price).times(gas).times(MARGIN).toFixed(0)).toEther();
}
