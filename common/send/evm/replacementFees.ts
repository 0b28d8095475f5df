import { BigNumber } from '@korvel/utils';
import { ETH_SPEED_UP_TX_MULTIPLIER } from '@velto-common/wallet-constants';
import type { ConvertedFeeInfo, FeeLevel, RbfParams } from '@velto-common/wallet-types';
import { isEip1559 } from '@velto-common/wallet-utils';

type EthereumRbfParams = Extract<RbfParams, { type: 'ethereum' }>;

const GWEI_DECIMALS = 9;
/** Nodes refuse a replacement that offers less than a tenth more. */
const LEAST_RAISE = '1.1';

const raise = (price: BigNumber.Value, factor: string) =>
  new BigNumber(price).times(factor).decimalPlaces(GWEI_DECIMALS, BigNumber.ROUND_UP);

const outbid = (...offers: (string | undefined)[]): string =>
  raise(BigNumber.max(...offers.map((offer) => offer || 0)), ETH_SPEED_UP_TX_MULTIPLIER).toFixed();

/** The fees at which a pending transaction can be replaced. */
export function getEthereumRbfFeeInfo(
  feeInfo: ConvertedFeeInfo,
  rbfParams: EthereumRbfParams,
): ConvertedFeeInfo {
  const { levels, minFee } = feeInfo;
  const [first] = levels;
  if (!first) return feeInfo;

  if (!isEip1559(rbfParams) || !isEip1559(first)) {
    const replaced = rbfParams.gasPrice || rbfParams.maxFeePerGas || '0';
    const least = BigNumber.max(new BigNumber(replaced).plus(minFee), raise(replaced, LEAST_RAISE));
    const feePerUnit = BigNumber.max(first.feePerUnit, least).toFixed();
    return {
      ...feeInfo,
      minFee: least.toNumber(),
      levels: levels.map((level) => ({ ...level, feePerUnit })),
    };
  }
  const reference = levels.find(({ label }) => label === 'high') ?? first;
  const level: FeeLevel = {
    ...reference,
    label: 'normal',
    maxFeePerGas: outbid(rbfParams.maxFeePerGas, reference.maxFeePerGas),
    maxPriorityFeePerGas: outbid(rbfParams.maxPriorityFeePerGas, reference.maxPriorityFeePerGas),
  };
  return { ...feeInfo, levels: [level] };
}
