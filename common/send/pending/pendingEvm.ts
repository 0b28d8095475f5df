import { createThunk } from '@velto-common/redux-utils';
import { transactionsActions } from '@velto-common/transactions';
import type {
  Account,
  AccountToken,
  AccountTransaction,
  FinalTransaction,
  FormState,
} from '@velto-common/wallet-types';
import {
  ensureHexPrefix,
  fromGwei,
  getEvmTransactionTextSignature,
  isEip1559,
  isEvmYieldTxByTextSignature,
} from '@velto-common/wallet-utils';
import { getCommandType } from '../commands';
import { ethereumGetCurrentNonceThunk } from '../evm';
import { getDeadline } from '../limits';
import { createPendingRecord, createTokenTransfer } from './pendingRecord';

const toWei = (gwei = '0') => fromGwei(gwei).toWei();

function getPrices({ feePerByte, maxFeePerGas, maxPriorityFeePerGas }: FinalTransaction) {
  return isEip1559({ maxFeePerGas })
    ? { maxFeePerGas: toWei(maxFeePerGas), maxPriorityFeePerGas: toWei(maxPriorityFeePerGas) }
    : { gasPrice: toWei(feePerByte) };
}

export function buildFakePendingEvmTx({
  precomposedTransaction,
  precomposedForm: { transactionData },
  txid,
  account,
  nonce,
  token,
}: {
  precomposedTransaction: FinalTransaction;
  precomposedForm: FormState;
  txid: string;
  account: Account;
  nonce: string;
  token?: AccountToken;
}): AccountTransaction {
  const [output] = precomposedTransaction.outputs;
  const address = output?.address ?? '';
  const amount = String(output?.amount ?? '0');
  const calledAddress = token && !transactionData ? token.contract : address;
  return createPendingRecord(account, {
    txid,
    fee: precomposedTransaction.fee,
    rbf: false,
    ...getDeadline(undefined),
    ethereumSpecific: {
      status: -1,
      nonce: Number(nonce),
      gasLimit: Number(precomposedTransaction.feeLimit ?? '0'),
      ...getPrices(precomposedTransaction),
      data: ensureHexPrefix(transactionData),
    },
    ...(token
      ? {
          amount: '0',
          tokens: [createTokenTransfer(account, token, { to: address, amount })],
          details: {
            vout: [{ n: 0, addresses: [calledAddress], isAddress: true, value: '0' }],
          } as AccountTransaction['details'],
        }
      : { amount, target: { addresses: [address], amount } }),
  });
}

/** A call that has the token's name on it may do anything; only these move it. */
function findMovedToken({ token }: FinalTransaction, { transactionData }: FormState) {
  if (!transactionData) return token;
  const signature = getEvmTransactionTextSignature(transactionData);
  return signature === 'transfer' || isEvmYieldTxByTextSignature(signature) ? token : undefined;
}

export const addFakePendingEvmTxThunk = createThunk(
  getCommandType('addFakePendingEvmTxThunk'),
  async (
    {
      precomposedTransaction,
      precomposedForm,
      txid,
      account,
      ethereumNonce,
    }: {
      precomposedTransaction: FinalTransaction;
      precomposedForm?: FormState;
      txid: string;
      account: Account;
      ethereumNonce?: string;
    },
    { dispatch },
  ) => {
    if (
      account.networkType !== 'ethereum' ||
      !precomposedForm ||
      !precomposedTransaction.outputs.length
    )
      return;
    const nonce =
      ethereumNonce ??
      (
        await dispatch(
          ethereumGetCurrentNonceThunk({ selectedAccount: account, fetchConfirmedNonce: false }),
        ).unwrap()
      ).nonce;
    const transaction = buildFakePendingEvmTx({
      precomposedTransaction,
      precomposedForm,
      txid,
      account,
      nonce,
      token: findMovedToken(precomposedTransaction, precomposedForm),
    });
    dispatch(transactionsActions.addTransaction({ transactions: [transaction], account }));
  },
);
