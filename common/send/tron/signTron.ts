import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import { selectAddressDisplayType } from '@velto-common/wallet-settings';
import { getAccountIdentity } from '@velto-common/wallet-utils';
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
import { getMemoHex } from './composeTron';
import { buildContract, type TronContract } from './contracts';

type Prepared = {
  contract: TronContract;
  options: { fee_limit?: string; data?: string };
};

/** Ties the transaction to a block of now: it ends an hour later. */
async function composeNow(
  { selectedAccount, callId }: SignArguments,
  { contract, options }: Prepared,
) {
  const connect = getKorvelConnect();
  const info = await connect.blockchainGetInfo({
    coin: asCoinSymbol(selectedAccount.symbol),
    identity: getAccountIdentity(selectedAccount),
    callId,
  });
  if (!info.success) return info;
  const { blockHash, blockHeight } = info.payload;
  return connect.tronComposeTransaction({ contract, blockHash, blockHeight, ...options });
}

export const signTronSendFormTransactionThunk = createThunk<
  SignedPayload,
  SignArguments,
  SendFailure
>(
  getCommandType('signTronSendFormTransactionThunk'),
  async (args, { dispatch, getState, rejectWithValue }) => {
    const { formState, precomposedTransaction, selectedAccount, device, paymentRequests } = args;
    if (selectedAccount.networkType !== 'tron')
      return rejectWithValue(refuseToSign('Invalid network type.'));
    const { token, feeLimit, outputs } = precomposedTransaction;
    const { callId } = args;
    const contract = buildContract({
      owner: selectedAccount.descriptor,
      recipient: outputs[0]?.address ?? '',
      amount: String(outputs[0]?.amount ?? '0'),
      token,
      userCallDataHex: formState.transactionData || undefined,
    });
    const isCall = contract.type === 'TriggerSmartContract';
    // Without a limit a call may take all coins of the account for its fee.
    if (isCall && !feeLimit) return rejectWithValue(refuseToSign('Fee limit missing.'));

    const options = { fee_limit: isCall ? feeLimit : undefined, data: getMemoHex(formState) };
    const composed = await composeNow(args, { contract, options });
    if (!composed.success) return rejectWithValue(failedToSign(composed));

    const place = selectSigningPlace(getState(), precomposedTransaction);
    if (!place) return rejectWithValue(CANCELLED_SIGNING);
    const { ref_block_bytes, ref_block_hash, expiration, timestamp } = composed.payload;
    dispatch(sendFormActions.storeSigningLimit({ time: expiration }, place));
    const answer = await getKorvelConnect().tronSignTransaction({
      device: getDeviceSelector(device),
      callId,
      path: selectedAccount.path,
      contract: [contract],
      ref_block_bytes,
      ref_block_hash,
      expiration,
      timestamp,
      ...options,
      payment_req: paymentRequests?.[0],
      chunkify: selectAddressDisplayType(getState()) === AddressDisplayOptions.CHUNKED,
    });
    return answer.success
      ? { serializedTx: answer.payload.serializedTx }
      : rejectWithValue(failedToSign(answer));
  },
);
