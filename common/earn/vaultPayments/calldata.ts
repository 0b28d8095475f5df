// Calls of vaults and of the wrapped coin are encoded here as they go to the device.

import { convertAmountUnitsToSubunits, fromIntegerString } from '@velto-common/wallet-utils';
import { Calldata, type EncodedCalldata } from '@velto-networks/ethereum';
import type { YieldFlowData } from '../vaults/flowData';

const { erc4626, weth } = Calldata.evm;

function requireData(what: string, { isValid, data, errors }: EncodedCalldata): string {
  if (isValid && data) return data;
  const reason = errors.length ? `: ${errors.map(({ code }) => code).join(', ')}` : '.';
  throw new Error(`Failed to encode ${what} calldata${reason}`);
}

type Movement = {
  amount: string;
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

/** Encodes a redemption, which names a number of shares, or a withdrawal, which names an amount of the asset. */
export function buildYieldWithdrawCalldata({
  amount,
  flowData: { token, receiptToken },
  ownerAddress: owner,
  receiverAddress: receiver,
  flowType,
}: Movement & { flowType: string }): string {
  const options = { sender: owner };
  if (flowType !== 'redeem') {
    const assets = convertAmountUnitsToSubunits(amount, token.decimals);
    return requireData('withdraw', erc4626.withdraw.encode({ assets, receiver, owner }, options));
  }
  const shares = convertAmountUnitsToSubunits(amount, receiptToken.decimals);
  return requireData('withdraw', erc4626.redeem.encode({ shares, receiver, owner }, options));
}

export const buildYieldWrapTransactionData = ({
  wrapAmount,
  decimals,
}: {
  wrapAmount: string;
  decimals: number;
}) => {
  const { isValid, data } = weth.deposit.encode({});
  if (!isValid || !data) throw new Error('Failed to encode WETH deposit calldata.');
  const subunits = convertAmountUnitsToSubunits(wrapAmount, decimals);
  return { data, value: fromIntegerString(subunits).toHex() };
};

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
