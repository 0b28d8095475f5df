import { BigNumber, type BigNumberValue } from '@korvel/utils';

import { toPlainText } from './amounts';

/** In wei, as the price is. */
export const calculateTotalGasCost = (gasPrice: BigNumberValue, gasLimit: BigNumberValue): string =>
  toPlainText(new BigNumber(gasPrice || 0).times(gasLimit || 0));
