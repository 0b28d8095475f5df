import { BigNumber } from '@korvel/utils';
import type { AccountToken, PrecomposedTransaction } from '@velto-common/wallet-types';
import { Calldata } from '@velto-networks/ethereum';

const { erc20 } = Calldata.evm;

/** A contract call that only moves a token, shown and signed as the token's transfer that it is. */
export function getPrecomposedTxWithAccountToken<Transaction extends PrecomposedTransaction>({
  precomposedTx,
  contract,
  data,
  accountTokens = [],
}: {
  precomposedTx: Transaction;
  contract: string;
  data?: string;
  accountTokens?: readonly AccountToken[];
}): Transaction {
  if (precomposedTx.type !== 'final' || precomposedTx.token || !data) return precomposedTx;
  const transfer = erc20.transfer.decode(data);
  const token = accountTokens.find(
    (owned) => owned.contract.toLowerCase() === contract.toLowerCase(),
  );
  const [output] = precomposedTx.outputs;
  if (!transfer || !token || !output || !new BigNumber(output.amount).isZero())
    return precomposedTx;
  const amount = transfer.amount.toString();
  return {
    ...precomposedTx,
    outputs: [{ address: transfer.to, amount, script_type: 'PAYTOADDRESS' }],
    totalSpent: amount,
    token,
    isTokenKnown: false,
  };
}
