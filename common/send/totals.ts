import { BigNumber, type BigNumberValue } from '@korvel/utils';
import { toPlainText } from '@velto-common/wallet-utils';

/** What can be sent at most, never below nothing. */
export function calculateMax(availableBalance: BigNumberValue, fee: BigNumberValue): string {
  try {
    const max = new BigNumber(availableBalance).minus(fee);
    if (max.isNaN()) {
      console.error('calculateMax: Amount is not a number');
      return '0';
    }
    return max.lt(0) ? '0' : toPlainText(max);
  } catch (error) {
    console.error('calculateMax: error', error);
    return '0';
  }
}

export const calculateTotal = (amount: BigNumberValue, fee: BigNumberValue): string =>
  toPlainText(new BigNumber(amount).plus(fee));
