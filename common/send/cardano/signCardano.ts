import { getKorvelConnect } from '@korvel/connect';
import { loadCardanoLibrary } from '@korvel/network-cardano-coin-selection/loader';
import { createThunk } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import { selectAddressDisplayType } from '@velto-common/wallet-settings';
import { getDerivationType, getNetworkId, getProtocolMagic } from '@velto-common/wallet-utils';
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

/** Milliseconds that a payment has to be good for when the device is asked. */
const TIME_TO_CONFIRM = 600_000;

export const signCardanoSendFormTransactionThunk = createThunk<
  SignedPayload,
  Omit<SignArguments, 'formState'>,
  SendFailure
>(
  getCommandType('signCardanoSendFormTransactionThunk'),
  async (
    { precomposedTransaction, device, selectedAccount, callId },
    { dispatch, getState, rejectWithValue },
  ) => {
    const { symbol, accountType, networkType } = selectedAccount;
    if (networkType !== 'cardano') return rejectWithValue(refuseToSign('Invalid network type.'));
    const { inputs, outputs, fee } = precomposedTransaction;
    const unsignedTx =
      'unsignedTx' in precomposedTransaction ? precomposedTransaction.unsignedTx : undefined;
    const ttl = 'ttl' in precomposedTransaction ? precomposedTransaction.ttl : undefined;
    if (!unsignedTx) return rejectWithValue(refuseToSign('Invalid input data.'));
    const place = selectSigningPlace(getState(), precomposedTransaction);
    if (!place) return rejectWithValue(CANCELLED_SIGNING);
    if (ttl !== undefined) {
      const { getTimeOfSlot } = await loadCardanoLibrary();
      const time = getTimeOfSlot(ttl, isTestnet(symbol));
      if (time - Date.now() < TIME_TO_CONFIRM)
        return rejectWithValue(refuseToSign('The payment was prepared too long ago.'));
      dispatch(sendFormActions.storeSigningLimit({ time }, place));
    }
    const answer = await getKorvelConnect().cardanoSignTransaction({
      device: getDeviceSelector(device),
      callId,
      inputs,
      outputs: outputs.map((output) => ({ ...output, amount: String(output.amount) })),
      fee,
      ttl,
      unsignedTx,
      protocolMagic: getProtocolMagic(symbol),
      networkId: getNetworkId(),
      derivationType: getDerivationType(accountType),
      chunkify: selectAddressDisplayType(getState()) === AddressDisplayOptions.CHUNKED,
    });
    return answer.success
      ? { serializedTx: answer.payload.serializedTx ?? '' }
      : rejectWithValue(failedToSign(answer));
  },
);
