import type { AccountTransaction, PrecomposedTransaction } from '@velto-common/wallet-types';
import { fromGwei } from '@velto-common/wallet-utils';

type EthereumSpecific = NonNullable<AccountTransaction['ethereumSpecific']>;

/** What a pending transaction's record becomes when one with other fees has taken its place. */
export function replaceEthereumSpecific(
  { ethereumSpecific }: Pick<AccountTransaction, 'ethereumSpecific'>,
  replacement: PrecomposedTransaction,
): EthereumSpecific | undefined {
  if (!ethereumSpecific || replacement.type !== 'final') return ethereumSpecific;
  const { feeLimit, feePerByte, maxFeePerGas, maxPriorityFeePerGas } = replacement;
  const gasLimit = feeLimit ? Number(feeLimit) : ethereumSpecific.gasLimit;
  return maxFeePerGas
    ? {
        ...ethereumSpecific,
        gasLimit,
        gasPrice: undefined,
        maxFeePerGas: fromGwei(maxFeePerGas).toWei(),
        maxPriorityFeePerGas: fromGwei(maxPriorityFeePerGas ?? '0').toWei(),
      }
    : {
        ...ethereumSpecific,
        gasLimit,
        gasPrice: feePerByte ? fromGwei(feePerByte).toWei() : ethereumSpecific.gasPrice,
      };
}
