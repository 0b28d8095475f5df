import { exhaustive } from '@korvel/utils';
import {
  type ConnectPopupActiveCall,
  connectPopupActions,
  selectConnectPopupCall,
  selectIsAwaitingDevice,
  selectPendingCallback,
} from '@velto-common/connect-popup';
import { selectDeviceButtonRequestsCodes, selectDeviceStaticSessionId } from '@velto-common/device';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { Translation } from '@velto-native/intl';
import { doCallbacksNeedPress } from '@velto-native/link';
import { useEffect, useRef } from 'react';
import { ConnectConfirmOnKorvel } from './ConnectConfirmOnKorvel';
import { ConnectLoader } from './ConnectLoader';
import { SendTransactionRequest } from './paying/SendTransactionRequest';
import { AddressConfirmationScreenContent } from './requests/AddressRequest';
import { FailureNotice } from './requests/FailureNotice';
import { PermissionRequest } from './requests/PermissionRequest';
import { RequestScreen } from './requests/RequestScreen';
import { useEndRequest } from './requests/useEndRequest';
import { useLeft } from './requests/useLeft';
import { WayBack } from './requests/WayBack';
import { SelectAccountRequest } from './selecting/SelectAccountRequest';
import { SigningRequest } from './signing/SigningRequest';

function Waiting() {
  const hasButtonRequest = useSelector(selectDeviceButtonRequestsCodes).length > 0;
  const isDeviceWaiting = !useSelector(selectIsAwaitingDevice) && hasButtonRequest;
  return (
    <RequestScreen title={<Translation id="moduleConnectPopup.working" />}>
      {isDeviceWaiting ? (
        <ConnectConfirmOnKorvel />
      ) : (
        <ConnectLoader title={<Translation id="moduleConnectPopup.workingNote" />} />
      )}
    </RequestScreen>
  );
}

function Request({ call }: { call: ConnectPopupActiveCall }) {
  switch (call.state) {
    case 'preparing':
      return <Waiting />;
    case 'permissions':
      return <PermissionRequest call={call} />;
    case 'select-account':
      return <SelectAccountRequest call={call} />;
    case 'address-confirmation':
      return call.exported ? <Waiting /> : <AddressConfirmationScreenContent call={call} />;
    case 'send-transaction':
      return <SendTransactionRequest call={call} />;
    case 'tx-simulation':
      return <SigningRequest call={call} />;
    case 'ongoing':
      return call.isReviewed ? <SigningRequest call={call} /> : <Waiting />;
    case 'error':
      return <FailureNotice call={call} />;
    default:
      return exhaustive(call);
  }
}

/** Another wallet picked in the popup: the call begins anew with it. */
function useFollowWallet(call: ConnectPopupActiveCall | undefined): void {
  const dispatch = useDispatch();
  const wallet = useSelector(selectDeviceStaticSessionId);
  const begunWith = useRef(wallet);
  const isAsked = call !== undefined && !['permissions', 'preparing'].includes(call.state);
  const isFree = isAsked && !call.wallet;
  useEffect(() => {
    if (!wallet || begunWith.current === wallet) return;
    const isOther = begunWith.current !== undefined;
    begunWith.current = wallet;
    if (isOther && isFree) dispatch(connectPopupActions.switchDevice());
  }, [wallet, isFree, dispatch]);
}

/** The request of another app, from its question to its answer. */
export function ConnectPopupScreen() {
  const call = useSelector(selectConnectPopupCall);
  const callback = useSelector(selectPendingCallback);
  useFollowWallet(call);
  const { close } = useEndRequest();
  useLeft(() => {
    if (call) close();
  });
  if (callback && doCallbacksNeedPress) return <WayBack callback={callback} />;
  return call ? <Request call={call} /> : null;
}
