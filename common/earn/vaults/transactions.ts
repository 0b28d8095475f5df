// The calls of vaults and of the wrapped coin, as they are handed to the device.

import type { FeeLevel } from '@velto-common/wallet-types';
import {
  convertAmountUnitsToSubunits,
  fromGwei,
  fromIntegerString,
} from '@velto-common/wallet-utils';
import { Calldata, type EncodedCalldata } from '@velto-networks/ethereum';
import type { YieldFlowData } from './flowData';

const { erc4626, weth } = Calldata.evm;

/**
 * Turns an encoder's result into plain calldata or throws, so that no transaction is built around
 * a failed encoding. Missing or empty data fails even if the result is marked valid. The message
 * lists the error codes, or ends in a full stop when there are none.
 */
function requireData(what: string, { isValid, data, errors }: EncodedCalldata): string {
  if (isValid && data) return data;
  const reason = errors.length ? `: ${errors.map(({ code }) => code).join(', ')}` : '.';
  throw new Error(`Failed to encode ${what} calldata${reason}`);
}

type Movement = {
  /**
   * In whole units of whatever is moved: the asset for a deposit or withdrawal, the shares for a
   * redemption. The builders turn it into the smallest unit.
   */
  amount: string;
  /**
   * Both tokens are needed because the asset and the shares may differ in decimals.
   */
  flowData: Pick<YieldFlowData, 'token' | 'receiptToken'>;
  ownerAddress: string;
  receiverAddress: string;
};

export const buildYieldDepositCalldata = ({
  amount,
  flowData,
  ownerAddress,
  receiverAddress,
}: Movement): string =>
  requireData(
    'deposit',
    erc4626.deposit.encode(
      {
        assets: convertAmountUnitsToSubunits(amount, flowData.token.decimals),
        receiver: receiverAddress,
      },
      { sender: ownerAddress },
    ),
  );

/** To redeem names a number of shares, to withdraw an amount of the asset. */
export function buildYieldWithdrawCalldata({
  amount,
  flowData: { token, receiptToken },
  ownerAddress: owner,
  receiverAddress: receiver,
  flowType,
}: Movement & { flowType: string }): string {
  const options = { sender: owner };
  // Any flow type other than 'redeem' ends up here as a withdrawal of assets, since the parameter
  // is a plain string.
  if (flowType !== 'redeem') {
    const assets = convertAmountUnitsToSubunits(amount, token.decimals);
    return requireData('withdraw', erc4626.withdraw.encode({ assets, receiver, owner }, options));
  }
  // Shares are scaled by the decimals of the receipt token; those of the asset would give a wrong
  // number wherever the two differ.
  const shares = convertAmountUnitsToSubunits(amount, receiptToken.decimals);
  return requireData('withdraw', erc4626.redeem.encode({ shares, receiver, owner }, options));
}

/**
 * Takes a decimal string in gwei: '2' becomes 2000000000 wei, written in hex.
 */
const toWei = (gwei: string) => fromGwei(gwei).toWei('hex');

type Priced = {
  /** In gwei. */
  feeLevel: Pick<
    FeeLevel,
    'feePerUnit' | 'maxFeePerGas' | 'maxPriorityFeePerGas' | 'baseFeePerGas'
  >;
  gasLimit: string;
};

/** Networks with a base fee take the first form. A level that has but one of its prices is of the other. */
export function buildEvmFeeFields({ feeLevel, gasLimit }: Priced) {
  const { feePerUnit, maxFeePerGas, maxPriorityFeePerGas } = feeLevel;
  const gas = { gasLimit: fromIntegerString(gasLimit).toHex() };
  // An empty price counts as missing. With a maximum of '30' but no priority fee, the gas price
  // comes from feePerUnit and the '30' is not used.
  return maxFeePerGas && maxPriorityFeePerGas
    ? {
        ...gas,
        maxFeePerGas: toWei(maxFeePerGas),
        maxPriorityFeePerGas: toWei(maxPriorityFeePerGas),
      }
    : { ...gas, gasPrice: toWei(feePerUnit) };
}

export function buildEvmSelectedFee(priced: Priced) {
  const fields = buildEvmFeeFields(priced);
  // The key itself tells the two forms apart, so buildEvmFeeFields must leave maxFeePerGas out of
  // the legacy form rather than set it to undefined.
  return 'maxFeePerGas' in fields
    ? {
        ...fields,
        type: 'eip1559' as const,
        baseFeePerGas: toWei(priced.feeLevel.baseFeePerGas || '0'),
      }
    : { ...fields, type: 'legacy' as const };
}
export type EvmSelectedFee = ReturnType<typeof buildEvmSelectedFee>;

export function buildYieldUnsignedTransaction({
  chainId,
  data,
  feeLevel,
  from,
  gasLimit,
  nonce,
  to,
  value = '0x0',
}: Priced & {
  chainId: number;
  data: string;
  from: string;
  nonce: number;
  to: string;
  /**
   * In hex and in wei. The default sends no coins along, which suits calls that only move tokens;
   * wrapping must pass its own value.
   */
  value?: string;
}) {
  // The gas limit is taken out so that what remains are the prices alone. These decide whether
  // type 2 is set; a legacy transaction gets no type field at all.
  const { gasLimit: gas, ...fees } = buildEvmFeeFields({ feeLevel, gasLimit });
  return {
    from,
    to,
    data,
    value,
    nonce,
    chainId,
    gasLimit: gas,
    ...('maxFeePerGas' in fees && { type: 2 as const }),
    ...fees,
  };
}
export type YieldUnsignedTransaction = ReturnType<typeof buildYieldUnsignedTransaction>;

export const buildYieldWrapTransactionData = ({
  wrapAmount,
  decimals,
}: {
  wrapAmount: string;
  decimals: number;
}) => {
  const { isValid, data } = weth.deposit.encode({});
  if (!isValid || !data) throw new Error('Failed to encode WETH deposit calldata.');
  // The amount to wrap is not part of the calldata. It travels as the transaction's value, so both
  // returned fields must reach the same transaction: 1.5 with 18 decimals is sent as
  // 1500000000000000000 wei.
  const subunits = convertAmountUnitsToSubunits(wrapAmount, decimals);
  return { data, value: fromIntegerString(subunits).toHex() };
};

/**
 * Here the amount is in the calldata and no value is returned, the reverse of wrapping.
 */
export const buildYieldUnwrapTransactionData = ({
  unwrapAmount,
  decimals,
}: {
  unwrapAmount: string;
  decimals: number;
}) => ({
  data: requireData(
    'WETH withdraw',
    weth.withdraw.encode({ wad: convertAmountUnitsToSubunits(unwrapAmount, decimals) }),
  ),
});
