import { getKorvelConnect } from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import { selectAddressDisplayType } from '@velto-common/wallet-settings';
import { getDerivationType, getNetworkId, getProtocolMagic } from '@velto-common/wallet-utils';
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

export const signCardanoSendFormTransactionThunk = createThunk<
  SignedPayload,
  Omit<SignArguments, 'formState'>,
  SendFailure
>(
  getCommandType('signCardanoSendFormTransactionThunk'),
  async (
    { precomposedTransaction, device, selectedAccount: { symbol, accountType, networkType } },
    { getState, rejectWithValue },
  ) => {
    if (networkType !== 'cardano') return rejectWithValue(refuseToSign('Invalid network type.'));
    const { inputs, outputs, fee } = precomposedTransaction;
    const unsignedTx =
      'unsignedTx' in precomposedTransaction ? precomposedTransaction.unsignedTx : undefined;
    const ttl = 'ttl' in precomposedTransaction ? precomposedTransaction.ttl : undefined;
    if (!unsignedTx) return rejectWithValue(refuseToSign('Invalid input data.'));
    if (!selectIsSigningWanted(getState(), precomposedTransaction))
      return rejectWithValue(CANCELLED_SIGNING);
    const answer = await getKorvelConnect().cardanoSignTransaction({
      device: getDeviceSelector(device),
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
