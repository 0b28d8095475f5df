import type { MessagesSchema } from '@korvel/messages';
import { invariant, throwError } from '@korvel/utils';
import { ERC20_TRANSFER } from '@velto-common/wallet-constants';
import type { AccountToken } from '@velto-common/wallet-types';
import { convertAmountUnitsToSubunits } from '../amounts/amounts';
import { isEvmApprovalTx } from './calls';
import { sanitizeHex, strip } from './hex';
import { fromEther, fromGwei, fromIntegerString } from './units';

type SentToken = Pick<AccountToken, 'contract' | 'decimals'>;

const WORD = 64;
const NO_VALUE = '0x00';

const toValue = (ether?: string) => (ether ? fromEther(ether).toWei('hex') : NO_VALUE);

function getTransferData(to: string, amount: string, { decimals }: SentToken): string {
  const units = fromIntegerString(convertAmountUnitsToSubunits(amount || '0', decimals)).toHex();
  const words = [to, units].map((value) => strip(value).padStart(WORD, '0'));
  return `0x${ERC20_TRANSFER}${words.join('')}`;
}

/** What a backend needs to estimate the gas of a transfer or a contract call. Amounts are whole. */
export function getEthereumEstimateFeeParams(
  to: string,
  amount: string,
  token?: SentToken,
  data?: string,
): { to: string; value: string; data: string } {
  if (!token) return { to, value: toValue(amount), data: data || '' };
  if (data) return { to, value: '0x0', data };
  return { to: token.contract, value: '0x0', data: getTransferData(to, amount, token) };
}

type Fees = { gasPrice?: string; maxFeePerGas?: string; maxPriorityFeePerGas?: string };

const toWeiHex = (gwei: string) => fromGwei(gwei).toWei('hex');

function prepareFees({ gasPrice, maxFeePerGas, maxPriorityFeePerGas }: Fees) {
  if (maxFeePerGas)
    return {
      maxFeePerGas: toWeiHex(maxFeePerGas),
      maxPriorityFeePerGas: toWeiHex(maxPriorityFeePerGas || '0'),
    };
  if (gasPrice) return { gasPrice: toWeiHex(gasPrice) };
  return throwError('No gas price or maxFeePerGas and maxPriorityFeePerGas provided');
}

type TransactionCall = { to: string; value: string; data?: string };

function prepareCall({
  to,
  amount,
  token,
  data,
}: {
  to: string;
  amount?: string;
  token?: SentToken;
  data?: string;
}): TransactionCall {
  if (!token) return { to, value: toValue(amount), ...(data && { data: sanitizeHex(data) }) };
  const hasCall = data !== undefined && strip(data) !== '';
  if (hasCall && !isEvmApprovalTx(data)) return { to, value: NO_VALUE, data: sanitizeHex(data) };
  const contractCall = { to: token.contract, value: NO_VALUE };
  if (hasCall) return { ...contractCall, data };
  // In call data a name, or half an address, would become the address of nobody.
  invariant(/^0x[0-9a-f]{40}$/i.test(to), `${to} is no address`);
  return { ...contractCall, data: getTransferData(to, amount ?? '0', token) };
}

/** The transaction as the device signs it: fees are given in gwei, the amount in whole coins. */
export function prepareEthereumTransaction({
  to,
  amount,
  token,
  data,
  chainId,
  nonce,
  gasLimit,
  payment_req,
  ...fees
}: {
  to: string;
  amount?: string;
  token?: SentToken;
  data?: string;
  chainId: number;
  nonce: string;
  gasLimit: string;
  payment_req?: MessagesSchema.PaymentRequest;
} & Fees) {
  return {
    ...prepareCall({ to, amount, token, data }),
    chainId,
    nonce: fromIntegerString(nonce).toHex(),
    gasLimit: fromIntegerString(gasLimit).toHex(),
    payment_req,
    ...prepareFees(fees),
  };
}
