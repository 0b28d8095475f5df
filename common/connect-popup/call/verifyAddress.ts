import type { ConnectResponse } from '@korvel/connect';
import { createThunk } from '@velto-common/redux-utils';
import { readExported } from '../flows/plainFlows';
import type { ConnectPopupAddress } from '../state/activeCall';
import { selectConnectPopupCallWithState } from '../state/selectors';
import { CONNECT_POPUP_PREFIX, connectPopupActions } from '../state/slice';
import { callMethod, selectCallDevice, toDeviceSelector, withoutOwnOptions } from './deviceCalls';
import { askWhileOpen } from './deviceTurns';

/** Has the device show one of the listed addresses. It counts as checked only if both are the same. */
export const connectPopupVerifyAddressThunk = createThunk(
  `${CONNECT_POPUP_PREFIX}/verifyAddress`,
  async ({ index }: { index: number }, store) => {
    const { dispatch, getState } = store;
    const call = selectConnectPopupCallWithState(getState(), 'address-confirmation');
    const device = call && selectCallDevice(getState(), call);
    const row = call?.addresses[index];
    if (!device || !call || !row || call.addresses.some(({ loading }) => loading)) return;

    const patch = (changes: Partial<ConnectPopupAddress>) => {
      const latest = selectConnectPopupCallWithState(getState(), 'address-confirmation');
      // Approved, closed or replaced meanwhile: what was read then is nobody's business any more.
      if (latest?.callId !== call.callId || latest.exported) return;
      const addresses = latest.addresses.map((one, place) =>
        place === index ? { ...one, ...changes } : one,
      );
      dispatch(connectPopupActions.confirmAddresses({ addresses, exported: false }));
    };
    const ask = (): Promise<ConnectResponse> =>
      callMethod(call.method, {
        ...withoutOwnOptions(row.validatePayload),
        device: toDeviceSelector(device),
        callId: call.callId,
        showOnKorvel: true,
        chunkify: false,
      });
    patch({ loading: true });
    const access = await askWhileOpen(store, call.callId)(ask);
    const answer = access.success ? access.payload : undefined;
    const isSame = answer?.success === true && readExported(answer.payload) === row.address;
    patch({ loading: false, validated: isSame ? 'valid' : 'failed' });
  },
);
