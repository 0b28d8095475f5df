import {
  type RouteProp,
  StackActions,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { selectVisibleDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { selectDeviceStaticSessionId, selectIsDeviceInViewOnlyMode } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { useAccountAlerts } from '@velto-native/accounts';
import {
  type AddCoinAccountStackParamList,
  AddCoinAccountStackRoutes,
} from '@velto-native/navigation';
import { changeCoinVisibilityThunk } from '@velto-native/wallet-core';
import { useEffect, useRef, useState } from 'react';
import { BusyScreen } from './BusyScreen';
import { useAddCoinAccountFlow } from './flow/useAddCoinAccountFlow';

/** A search that has not begun by then never will: the device is busy, locked or gone. */
const BEGINS_WITHIN_MS = 5000;

/**
 * Whether the search for the accounts of a coin that was switched on is over. One that was under way may have
 * ended for it, and begins anew.
 */
function useIsSearchOver(hasFound: boolean): boolean {
  const isRunning = useSelector(selectHasRunningDiscovery);
  const wasRunning = useRef(false);
  const [isLate, setIsLate] = useState(false);
  if (isRunning) wasRunning.current = true;
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), BEGINS_WITHIN_MS);
    return () => clearTimeout(timer);
  }, []);
  return !isRunning && ((wasRunning.current && hasFound) || isLate);
}

/** Switches a coin on, and waits for its accounts. */
export function AddCoinDiscoveryRunningScreen() {
  const { params } =
    useRoute<
      RouteProp<AddCoinAccountStackParamList, AddCoinAccountStackRoutes.AddCoinDiscoveryRunning>
    >();
  const { networkSymbol, flowType, earnFlowParams } = params;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const isViewOnly = useSelector(selectIsDeviceInViewOnlyMode);
  const { showViewOnlyAddAccountAlert } = useAccountAlerts();
  const { navigateToSuccessorScreen, navigateToFailureScreen } = useAddCoinAccountFlow();
  const accounts = useSelector((state) =>
    selectVisibleDeviceAccountsByNetworkSymbol(state, networkSymbol),
  );
  const isOver = useIsSearchOver(accounts.length > 0);
  const isSearched = useSelector(
    (state) =>
      selectHasRunningDiscovery(state) && selectEnabledNetworks(state).includes(networkSymbol),
  );

  const askForDevice = () => {
    showViewOnlyAddAccountAlert();
    navigation.goBack();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen comes up
  useEffect(() => {
    if (isViewOnly) askForDevice();
    else if (!isSearched)
      dispatch(changeCoinVisibilityThunk({ symbol: networkSymbol, shouldBeVisible: true }));
  }, []);

  // A PIN or passphrase that is asked for meanwhile covers this screen; it may also open another wallet.
  const isFocused = useIsFocused();
  const wallet = useSelector(selectDeviceStaticSessionId);
  const [searchedWallet] = useState(wallet);
  const isDone = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the end of the search alone moves on
  useEffect(() => {
    if (!isOver || isDone.current || !isFocused) return;
    isDone.current = true;
    if (searchedWallet && wallet !== searchedWallet) return navigation.goBack();
    const [account, ...others] = accounts.filter(({ failed }) => !failed);
    // The device was unplugged in the middle of the search.
    if (!account && isViewOnly) askForDevice();
    else if (!account) navigateToFailureScreen({ flowType, errorString: accounts[0]?.error });
    else if (others.length)
      navigation.dispatch(
        StackActions.replace(AddCoinAccountStackRoutes.AddCoinDiscoveryFinished, {
          networkSymbol,
          flowType,
          earnFlowParams,
        }),
      );
    else
      navigateToSuccessorScreen({
        flowType,
        accountKey: account.key,
        symbol: networkSymbol,
        accountType: account.accountType,
        accountIndex: account.index,
        earnFlowParams,
      });
  }, [isOver, isFocused]);

  return <BusyScreen id="moduleAddAccounts.searching" testID="@add-account/searching" />;
}
