import {
  connectPopupActions,
  selectConnectPopupCall,
  selectPendingCallback,
} from '@velto-common/connect-popup';
import { type Services, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { doCallbacksNeedPress, useOpenLink } from '@velto-native/link';
import { RootStackRoutes } from '@velto-native/navigation';
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useRequestScreen } from './useRequestScreen';

const injectStorePersistor = ({ storePersistor }: Services) => ({ storePersistor });

/** Phones open no other app for one that isn't in front. */
function useIsInFront(): boolean {
  const [isInFront, setIsInFront] = useState(AppState.currentState === 'active');
  useEffect(() => {
    const { remove } = AppState.addEventListener('change', (state) =>
      setIsInFront(state === 'active'),
    );
    return remove;
  }, []);
  return isInFront;
}

/** Hands each answer to the app that waits for it. */
function useOpenCallbacks(): void {
  const dispatch = useDispatch();
  const openLink = useOpenLink();
  const { storePersistor } = useServices(injectStorePersistor);
  const callbackUrl = useSelector(selectPendingCallback)?.callbackUrl;
  const isInFront = useIsInFront();
  const opening = useRef<string>(undefined);
  useEffect(() => {
    if (!callbackUrl) opening.current = undefined;
    if (!callbackUrl || !isInFront || doCallbacksNeedPress) return;
    // Back in front before the last word about it: the other app has it already.
    if (opening.current === callbackUrl) return;
    opening.current = callbackUrl;
    const open = async () => {
      // The phone may end this app as soon as the other one is in front.
      await storePersistor.flush();
      // A phone says that nothing opens the schemes of other apps, and opens them all the same.
      await openLink(callbackUrl, { enforce: true });
      dispatch(connectPopupActions.callbackOpened({ callbackUrl }));
    };
    open();
  }, [callbackUrl, isInFront, storePersistor, openLink, dispatch]);
}

/** Shows the popup as long as another app's request, or its answer, needs the user. */
export function useConnectPopupNavigation(): void {
  useOpenCallbacks();
  const call = useSelector(selectConnectPopupCall);
  const hasCallback = useSelector(selectPendingCallback) !== undefined && doCallbacksNeedPress;
  const request = call?.isLeft ? 'left' : 'open';
  useRequestScreen(RootStackRoutes.ConnectPopup, call || hasCallback ? request : undefined);
}
