import { BigNumber } from '@korvel/utils';
import type { ConvertedFeeInfo, FeeLevel, NetworkFeeInfo } from '@velto-common/wallet-types';
import { fromWei, isEip1559 } from '@velto-common/wallet-utils';
import type { NetworkType } from '@velto-networks/core';

const weiToGwei = (wei?: string) => (wei === undefined ? undefined : fromWei(wei).toGwei());

function levelInGwei(level: FeeLevel): FeeLevel {
  const prices = {
    feePerUnit: weiToGwei(level.feePerUnit),
    maxFeePerGas: weiToGwei(level.maxFeePerGas),
    maxPriorityFeePerGas: weiToGwei(level.maxPriorityFeePerGas),
    baseFeePerGas: weiToGwei(level.baseFeePerGas),
  };
  const known = Object.entries(prices).filter(([, price]) => price !== undefined);
  return { ...level, ...Object.fromEntries(known) };
}

/** A network's fees as forms work on them: the user's own level stands beside the offered ones. */
export function getConvertedOrDefaultFeeInfo({
  networkType,
  feeInfo,
}: {
  networkType: NetworkType;
  feeInfo?: NetworkFeeInfo;
}): ConvertedFeeInfo {
  const custom: FeeLevel = { label: 'custom', feePerUnit: '0', blocks: -1 };
  const levels = feeInfo ? [...feeInfo.levels, custom] : [];
  return {
    levels: networkType === 'ethereum' ? levels.map(levelInGwei) : levels,
    blockHeight: feeInfo?.blockHeight ?? 0,
    blockTime: feeInfo?.blockTime ?? 0,
    minFee: feeInfo?.minFee ?? 0,
    maxFee: feeInfo?.maxFee ?? 0,
    minPriorityFee: feeInfo?.minPriorityFee ?? 0,
    dustLimit: feeInfo?.dustLimit ?? 0,
    feeLimit: feeInfo?.feeLimit ?? 0,
  };
}

/** A fee below all that the network was seen to accept may leave the transaction waiting for ever. */
export function isCustomFeeBelowLowestLevel(
  custom: Partial<Pick<FeeLevel, 'feePerUnit' | 'maxFeePerGas'>>,
  levels: readonly FeeLevel[],
): boolean {
  const field = isEip1559(levels[0]) ? 'maxFeePerGas' : 'feePerUnit';
  const offered = levels
    .filter(({ label }) => label !== 'custom')
    .flatMap((level) => level[field] ?? []);
  const fee = new BigNumber(custom[field] ?? Number.NaN);
  return offered.length > 0 && fee.lt(BigNumber.min(...offered));
}
