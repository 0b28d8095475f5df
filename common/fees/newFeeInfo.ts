// What a backend's estimate becomes: the fee levels that the app offers.
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber } from '@korvel/utils';
import { getNetworkFeatures } from '@velto-common/wallet-config';
import type { FeeLevel, FeeLevelLabel, NetworkFeeInfo } from '@velto-common/wallet-types';
import { isEip1559 } from '@velto-common/wallet-utils';
import type { Network, NetworkSymbol } from '@velto-networks/core';

const LEVEL_ORDER: readonly FeeLevelLabel[] = ['low', 'economy', 'normal', 'high'];

/** Satoshi for each virtual byte. Nodes pass on cheaper payments, but miners hardly take them. */
const BITCOIN_MINIMUM: Partial<Record<FeeLevelLabel, string>> = { normal: '0.2', high: '2' };

const NOBODY = '0x0000000000000000000000000000000000000000';

/** The cheapest first. */
export const sortLevels = (a: Pick<FeeLevel, 'label'>, b: Pick<FeeLevel, 'label'>): number =>
  LEVEL_ORDER.indexOf(a.label) - LEVEL_ORDER.indexOf(b.label);

export const getEip1559Availability = ({
  symbol,
  feeLevel,
}: {
  symbol: NetworkSymbol;
  feeLevel?: FeeLevel;
}): boolean => getNetworkFeatures(symbol).includes('eip1559') && isEip1559(feeLevel);

function raiseToMinimum(level: FeeLevel): FeeLevel {
  const minimum = BITCOIN_MINIMUM[level.label];
  return minimum && new BigNumber(level.feePerUnit).lte(minimum)
    ? { ...level, feePerUnit: minimum }
    : level;
}

function getEvmLevels(symbol: NetworkSymbol, levels: FeeLevel[]): FeeLevel[] {
  const [first] = levels;
  if (!first || getEip1559Availability({ symbol, feeLevel: first })) return levels;
  const { baseFeePerGas, maxFeePerGas, maxPriorityFeePerGas, ...legacy } = first;
  return [{ ...legacy, label: 'normal' }];
}

/** Nothing when the backend had no estimate. */
export async function getNewFeeInfo({
  network: { symbol, networkType },
}: {
  network: Network;
}): Promise<NetworkFeeInfo | undefined> {
  const coin = asCoinSymbol(symbol);
  const { blockchainEstimateFee } = getKorvelConnect();
  if (networkType === 'ethereum') {
    // The backend learns from the addresses that it is a plain payment, and tells the gas for one.
    const request = { blocks: [2], feeLevels: 'smart', specific: { from: NOBODY, to: NOBODY } };
    const estimate = await blockchainEstimateFee({ coin, request });
    if (!estimate.success || !estimate.payload.levels.length) return undefined;
    const { levels, ...info } = estimate.payload;
    return { minPriorityFee: 0, ...info, levels: getEvmLevels(symbol, levels) };
  }
  const estimate = await blockchainEstimateFee({ coin, request: { feeLevels: 'smart' } });
  if (!estimate.success) return undefined;
  const { levels, ...info } = estimate.payload;
  const offered = levels.filter(({ label }) => label !== 'low').sort(sortLevels);
  return {
    minPriorityFee: 0,
    ...info,
    levels: symbol === 'btc' ? offered.map(raiseToMinimum) : offered,
  };
}
