import {
  asCoinSymbol,
  getKorvelConnect,
  getOriginalTxids,
  getPreviousTxids,
} from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import { selectAddressDisplayType, selectBitcoinAmountUnit } from '@velto-common/wallet-settings';
import type { FinalTransaction, FormState } from '@velto-common/wallet-types';
import { hasNetworkFeatures } from '@velto-common/wallet-utils';
import { CANCELLED_SIGNING, selectIsSigningWanted } from '../cancelSigning';
import {
  failedToSign,
  getCommandType,
  getDeviceSelector,
  refuseToSign,
  type SendFailure,
  type SignArguments,
  type SignedPayload,
} from '../commands';
import { datetimeToLocktime } from './locktime';

type Referenced = { txid: string; hex: string }[];

/** What the device has to see besides the transaction itself. */
async function getReferenced(
  coin: string,
  { inputs, outputs }: FinalTransaction,
  callId: string | undefined,
) {
  const txs = [...getPreviousTxids(inputs, coin), ...getOriginalTxids(inputs, outputs)];
  if (!txs.length) return { success: true as const, payload: [] as Referenced };
  const request = { coin: asCoinSymbol(coin), txs, hexOnly: true, callId };
  const answer = await getKorvelConnect().blockchainGetTransactions(request);
  return answer.success ? { ...answer, payload: answer.payload as Referenced } : answer;
}

function getLocktime({ bitcoinLocktimeBlockHeight, bitcoinLocktimeDatetime }: FormState) {
  if (bitcoinLocktimeBlockHeight) return Number(bitcoinLocktimeBlockHeight);
  return datetimeToLocktime(bitcoinLocktimeDatetime);
}

export const signBitcoinSendFormTransactionThunk = createThunk<
  SignedPayload,
  SignArguments,
  SendFailure
>(
  getCommandType('signBitcoinSendFormTransactionThunk'),
  async (
    { formState, precomposedTransaction, selectedAccount, device, paymentRequests, callId },
    { getState, rejectWithValue },
  ) => {
    const { symbol, addresses, networkType, unlockPath } = selectedAccount;
    if (networkType !== 'bitcoin') return rejectWithValue(refuseToSign('Invalid network type.'));
    const referenced = await getReferenced(symbol, precomposedTransaction, callId);
    if (!referenced.success) return rejectWithValue(failedToSign(referenced));
    if (!selectIsSigningWanted(getState(), precomposedTransaction))
      return rejectWithValue(CANCELLED_SIGNING);

    const { inputs, outputs } = precomposedTransaction;
    const answer = await getKorvelConnect().signTransaction({
      device: getDeviceSelector(device),
      callId,
      coin: asCoinSymbol(symbol),
      inputs,
      // A request is about all that leaves the wallet.
      outputs: paymentRequests?.length
        ? outputs.map((output) => (output.address ? { ...output, payment_req_index: 0 } : output))
        : outputs,
      account: { addresses, transactions: referenced.payload },
      locktime: getLocktime(formState),
      unlockPath,
      paymentRequests: paymentRequests?.slice(0, 1),
      chunkify: selectAddressDisplayType(getState()) === AddressDisplayOptions.CHUNKED,
      // The device is to show amounts as the form does.
      ...(hasNetworkFeatures(selectedAccount, 'amount-unit') && {
        amountUnit: selectBitcoinAmountUnit(getState()),
      }),
    });
    if (!answer.success) return rejectWithValue(failedToSign(answer));
    const { serializedTx = '', signedTransaction } = answer.payload;
    return { serializedTx, signedTransaction };
  },
);
