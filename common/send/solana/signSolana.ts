import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import {
  SOLANA_BLOCKHASH_VALIDITY_BLOCKS,
  SOLANA_BLOCKHASH_VALIDITY_MS,
} from '@korvel/solana/constants';
import { createThunk } from '@velto-common/redux-utils';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import { selectAddressDisplayType } from '@velto-common/wallet-settings';
import type { AccountOf } from '@velto-common/wallet-types';
import {
  convertAmountSubunitsToUnits,
  formatNetworkAmount,
  getAccountIdentity,
  getMovedAmount,
} from '@velto-common/wallet-utils';
import { CANCELLED_SIGNING, selectSigningPlace } from '../cancelSigning';
import {
  failedToSign,
  getCommandType,
  getDeviceSelector,
  refuseToSign,
  type SendFailure,
  type SignArguments,
  type SignedPayload,
} from '../commands';
import { sendFormActions } from '../sendFormActions';
import { getTokenTransferInfo } from './transferInfo';

/** Composed anew, as a transaction lives for a minute from the block that it names. */
async function composeNow(args: SignArguments, account: AccountOf<'solana'>) {
  const { formState, precomposedTransaction, callId } = args;
  const { token, feeLimit, feePerByte, outputs } = precomposedTransaction;
  const { transactionData, destinationTag } = formState;
  if (!feeLimit || !feePerByte) return refuseToSign('Fee limit missing.');
  const connect = getKorvelConnect();
  const toAddress = outputs[0]?.address ?? '';
  const amount = String(outputs[0]?.amount ?? '0');
  const transfer = await getTokenTransferInfo(
    account,
    token,
    toAddress,
    Boolean(transactionData),
    callId,
  );
  if (!transfer.success) return failedToSign(transfer);
  // The last of what is asked for.
  const info = await connect.blockchainGetInfo({
    coin: asCoinSymbol(account.symbol),
    identity: getAccountIdentity(account),
    callId,
  });
  if (!info.success || !info.payload.blockHash)
    return refuseToSign('Failed to fetch blockchain info.');
  const { blockHash, blockHeight } = info.payload;
  const composed = await connect.solanaComposeTransaction({
    fromAddress: account.descriptor,
    toAddress,
    amount: token
      ? convertAmountSubunitsToUnits(getMovedAmount(amount, token), token.decimals)
      : formatNetworkAmount(amount, account.symbol),
    tokenTransfer: transfer.payload,
    blockHash,
    lastValidBlockHeight: blockHeight,
    memo: destinationTag || undefined,
    priorityFees: { computeUnitPrice: feePerByte, computeUnitLimit: feeLimit },
    serializedTx: transactionData || undefined,
  });
  if (!composed.success) return failedToSign(composed);
  // The network's height, as the app knows it, is the last for a blockhash of now.
  const height = blockHeight + SOLANA_BLOCKHASH_VALIDITY_BLOCKS;
  const around = Date.now() + SOLANA_BLOCKHASH_VALIDITY_MS;
  return { ...composed.payload, limit: { height, around } };
}

export const signSolanaSendFormTransactionThunk = createThunk<
  SignedPayload,
  SignArguments,
  SendFailure
>(
  getCommandType('signSolanaSendFormTransactionThunk'),
  async (args, { dispatch, getState, rejectWithValue }) => {
    const { precomposedTransaction, selectedAccount, device, paymentRequests, callId } = args;
    const { token } = precomposedTransaction;
    if (selectedAccount.networkType !== 'solana')
      return rejectWithValue(refuseToSign('Invalid network type.'));
    if (token && !token.accounts?.length)
      return rejectWithValue(refuseToSign('Missing token accounts.'));

    const composed = await composeNow(args, selectedAccount);
    if ('error' in composed) return rejectWithValue(composed);
    const place = selectSigningPlace(getState(), precomposedTransaction);
    if (!place) return rejectWithValue(CANCELLED_SIGNING);
    dispatch(sendFormActions.storeSigningLimit(composed.limit, place));

    const { tokenAccountInfo } = composed.additionalInfo ?? {};
    const answer = await getKorvelConnect().solanaSignTransaction({
      device: getDeviceSelector(device),
      callId,
      path: selectedAccount.path,
      serializedTx: composed.serializedTx,
      payment_req: paymentRequests?.[0],
      serialize: true,
      additionalInfo: tokenAccountInfo && { tokenAccountsInfos: [tokenAccountInfo] },
      chunkify: selectAddressDisplayType(getState()) === AddressDisplayOptions.CHUNKED,
    });
    return answer.success
      ? { serializedTx: answer.payload.serializedTx ?? '' }
      : rejectWithValue(failedToSign(answer));
  },
);
