import { CommonActions, useNavigation } from '@react-navigation/native';
import {
  connectPopupActions,
  selectConnectPopupCall,
  selectPendingCallback,
} from '@velto-common/connect-popup';
import { type Services, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { doCallbacksNeedPress, useOpenLink } from '@velto-native/link';
import { navigationContainerRef, RootStackRoutes } from '@velto-native/navigation';
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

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
  const navigation = useNavigation();
  const { callId, state } = useSelector(selectConnectPopupCall) ?? {};
  // Users who left a payment while it was sent still have to read what may become of it.
  const hasFailed = state === 'error';
  const callbackUrl = useSelector(selectPendingCallback)?.callbackUrl;
  const isNeeded = callId !== undefined || (callbackUrl !== undefined && doCallbacksNeedPress);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what comes next may want the popup that was left
  useEffect(() => {
    const isPopup = ({ name }: { name: string }) => name === RootStackRoutes.ConnectPopup;
    const getRoutes = () => navigationContainerRef.getRootState()?.routes ?? [];
    if (isNeeded) {
      // A screen where the device wants its PIN may lie over it.
      if (!getRoutes().some(isPopup)) navigation.navigate(RootStackRoutes.ConnectPopup);
      return;
    }
    // The answer of a call that has just ended may still want the popup.
    const timer = setTimeout(() => {
      const routes = getRoutes();
      const last = routes.at(-1);
      if (last && isPopup(last)) navigation.goBack();
      else if (routes.some(isPopup))
        navigation.dispatch((state) => {
          const others = state.routes.filter((route) => !isPopup(route));
          return CommonActions.reset({ ...state, routes: others, index: others.length - 1 });
        });
    }, 0);
    return () => clearTimeout(timer);
  }, [isNeeded, callId, hasFailed, callbackUrl, navigation]);
}
