import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import {
  SOLANA_BLOCKHASH_VALIDITY_BLOCKS,
  SOLANA_BLOCKHASH_VALIDITY_MS,
} from '@korvel/solana/constants';
import { createThunk } from '@velto-common/redux-utils';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import { selectAddressDisplayType } from '@velto-common/wallet-settings';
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

export const signSolanaSendFormTransactionThunk = createThunk<
  SignedPayload,
  SignArguments,
  SendFailure
>(
  getCommandType('signSolanaSendFormTransactionThunk'),
  async (args, { dispatch, getState, rejectWithValue }) => {
    const { formState, precomposedTransaction, selectedAccount, device, paymentRequests } = args;
    const { callId } = args;
    const { token, feeLimit, feePerByte, outputs } = precomposedTransaction;
    const { transactionData, destinationTag } = formState;
    if (!feeLimit || !feePerByte) return rejectWithValue(refuseToSign('Fee limit missing.'));
    if (selectedAccount.networkType !== 'solana')
      return rejectWithValue(refuseToSign('Invalid network type.'));
    if (token && !token.accounts?.length)
      return rejectWithValue(refuseToSign('Missing token accounts.'));

    const connect = getKorvelConnect();
    const { symbol, descriptor, path } = selectedAccount;
    const identity = getAccountIdentity(selectedAccount);
    const toAddress = outputs[0]?.address ?? '';
    const amount = String(outputs[0]?.amount ?? '0');
    const transfer = await getTokenTransferInfo(
      selectedAccount,
      token,
      toAddress,
      Boolean(transactionData),
      callId,
    );
    if (!transfer.success) return rejectWithValue(failedToSign(transfer));
    // The last of what is asked for: a transaction lives for a minute from here.
    const info = await connect.blockchainGetInfo({
      coin: asCoinSymbol(symbol),
      identity,
      callId,
    });
    if (!info.success || !info.payload.blockHash)
      return rejectWithValue(refuseToSign('Failed to fetch blockchain info.'));
    const composed = await connect.solanaComposeTransaction({
      fromAddress: descriptor,
      toAddress,
      amount: token
        ? convertAmountSubunitsToUnits(getMovedAmount(amount, token), token.decimals)
        : formatNetworkAmount(amount, symbol),
      tokenTransfer: transfer.payload,
      blockHash: info.payload.blockHash,
      lastValidBlockHeight: info.payload.blockHeight,
      memo: destinationTag || undefined,
      priorityFees: { computeUnitPrice: feePerByte, computeUnitLimit: feeLimit },
      serializedTx: transactionData || undefined,
    });
    if (!composed.success) return rejectWithValue(failedToSign(composed));
    const place = selectSigningPlace(getState(), precomposedTransaction);
    if (!place) return rejectWithValue(CANCELLED_SIGNING);
    // The network's height, as the app knows it, is the last for a blockhash of now.
    const height = info.payload.blockHeight + SOLANA_BLOCKHASH_VALIDITY_BLOCKS;
    const around = Date.now() + SOLANA_BLOCKHASH_VALIDITY_MS;
    dispatch(sendFormActions.storeSigningLimit({ height, around }, place));

    const { serializedTx, additionalInfo } = composed.payload;
    const { tokenAccountInfo } = additionalInfo ?? {};
    const answer = await connect.solanaSignTransaction({
      device: getDeviceSelector(device),
      callId,
      path,
      serializedTx,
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
