import { BigNumber, type BigNumberValue, invariant } from '@korvel/utils';
import { toPlainText } from '../amounts/amounts';

const ETHER_DECIMALS = 18;
const GWEI_DECIMALS = 9;

const toHexText = (amount: BigNumber): string => {
  // "0xNaN" or a fraction would go to the device as an amount.
  invariant(amount.isInteger() && !amount.isNegative(), `${amount.toFixed()} has no hex form`);
  return `0x${amount.toString(16)}`;
};

class EvmAmount {
  private readonly wei: BigNumber;

  constructor(amount: BigNumberValue, decimals: number) {
    // Parts of a wei don't exist: they are cut, never rounded up.
    this.wei = new BigNumber(amount).shiftedBy(decimals).integerValue(BigNumber.ROUND_DOWN);
  }

  toWei(form?: 'hex'): string {
    return form === 'hex' ? toHexText(this.wei) : toPlainText(this.wei);
  }

  toGwei(): string {
    return toPlainText(this.wei.shiftedBy(-GWEI_DECIMALS));
  }

  toEther(): string;
  toEther(form: 'bignumber'): BigNumber;
  toEther(form?: 'bignumber') {
    const ether = this.wei.shiftedBy(-ETHER_DECIMALS);
    return form === 'bignumber' ? ether : toPlainText(ether);
  }
}

export const fromWei = (wei: BigNumberValue) => new EvmAmount(wei, 0);
export const fromGwei = (gwei: BigNumberValue) => new EvmAmount(gwei, GWEI_DECIMALS);
export const fromEther = (ether: BigNumberValue) => new EvmAmount(ether, ETHER_DECIMALS);

export const fromIntegerString = (integer: string) => ({
  toHex: () => toHexText(new BigNumber(integer)),
});

export const fromHex = (hex: string) => {
  const value = new BigNumber(hex.replace(/^0x/i, ''), 16);
  return {
    toBigNumber: () => value,
    toIntegerString: () => toPlainText(value),
    asWei: () => fromWei(value),
  };
};

/** In wei, as the price is. */
export const calculateTotalGasCost = (gasPrice: BigNumberValue, gasLimit: BigNumberValue): string =>
  toPlainText(new BigNumber(gasPrice || 0).times(gasLimit || 0));
