import { selectSelectedDevice } from '@velto-common/device';
import { createThunk } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import {
  getAddressForNetworkType,
  getAddressParameters,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
  getPublicKeyForNetworkType,
} from '@velto-common/wallet-utils';
import { toDeviceSelector } from '../call/deviceCalls';
import { askWhileOpen } from '../call/deviceTurns';
import type { SelectAccountCandidate, SelectAccountState } from '../state/activeCall';
import { selectConnectPopupCallWithState } from '../state/selectors';
import { CONNECT_POPUP_PREFIX, connectPopupActions } from '../state/slice';
import { getTabAccountType } from './candidates';
import { connectInTurns } from './connectInTurns';

type Identity = Pick<SelectAccountCandidate, 'accountIndex' | 'accountTypeKey'>;

const isOne =
  ({ accountIndex, accountTypeKey }: Identity) =>
  (one: SelectAccountCandidate) =>
    one.accountIndex === accountIndex && one.accountTypeKey === accountTypeKey;

type Outcome = Pick<SelectAccountCandidate, 'validated' | 'mac'>;

/** Has the device show a row. It counts as checked only if the device has the same there. */
export const connectPopupVerifySelectAccountThunk = createThunk(
  `${CONNECT_POPUP_PREFIX}/verifySelectAccount`,
  async (identity: Identity, store) => {
    const { dispatch, getState } = store;
    const device = selectSelectedDevice(getState());
    const call = selectConnectPopupCallWithState(getState(), 'select-account');
    const target = call?.candidates.find(isOne(identity));
    if (!device || !call || !(target?.address || target?.xpub)) return;

    const patch = (changes: Partial<SelectAccountCandidate>) => {
      const latest = selectConnectPopupCallWithState(getState(), 'select-account');
      const isSame = (one: SelectAccountCandidate) =>
        isOne(identity)(one) && one.address === target.address && one.xpub === target.xpub;
      if (latest?.callId !== call.callId || !latest.candidates.some(isSame)) return;
      const candidates = latest.candidates.map((one) =>
        isSame(one) ? { ...one, ...changes } : one,
      );
      dispatch(connectPopupActions.updateSelectAccount({ candidates }));
    };
    if (call.candidates.some(({ verifying }) => verifying)) return;
    patch({ verifying: true });
    const connect = connectInTurns(askWhileOpen(store, call.callId));
    const outcome = await show(target, call, { device: toDeviceSelector(device), connect }).catch(
      (error): Outcome => {
        console.error('connectPopupVerifySelectAccountThunk', error);
        return { validated: 'failed' };
      },
    );
    patch({ verifying: false, mac: undefined, ...outcome });
  },
);

async function show(
  target: SelectAccountCandidate,
  call: SelectAccountState & { callId: string },
  {
    device,
    connect,
  }: {
    device: ReturnType<typeof toDeviceSelector>;
    connect: ReturnType<typeof connectInTurns>;
  },
): Promise<Outcome> {
  const { symbol: coin, path, xpub, address, accountIndex, accountTypeKey } = target;
  const { networkType } = getNetwork(coin);
  const tab = call.options.accountTypeTabs.find(({ key }) => key === accountTypeKey);
  const derivationType = getDerivationType(getTabAccountType(tab ?? { key: '' }));
  // By its id the popup ends what the device shows when it is closed.
  const { callId } = call;
  const request = { device, networkType, path, coin, showOnKorvel: true, callId };
  if (xpub) {
    const answer = await getPublicKeyForNetworkType({ ...request, derivationType }, connect);
    const { xpubSegwit, xpub: plain, publicKey } = answer.success ? answer.payload : {};
    const isSame = [xpubSegwit, plain, publicKey].includes(xpub);
    return { validated: isSame ? 'valid' : 'failed' };
  }
  const isInAccount = call.manualPhase === 'address';
  const index = isInAccount ? (call.manualAccountIndex ?? accountIndex) : accountIndex;
  const cardano =
    networkType === 'cardano'
      ? {
          addressParameters: getAddressParameters({ index }, path),
          protocolMagic: getProtocolMagic(coin),
          networkId: getNetworkId(),
          derivationType,
        }
      : undefined;
  const answer = await getAddressForNetworkType({ ...request, cardano }, connect);
  const isSame = answer.success && answer.payload.address === address;
  return {
    validated: isSame ? 'valid' : 'failed',
    mac: answer.success && isSame ? answer.payload.mac : undefined,
  };
}
