import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectIsDeviceInViewOnlyMode } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { useBottomSheetModal } from '@velto-native/atoms';
import {
  type MobileStakingSupport,
  navigateByAccountState,
  resolveStakingPromoAccounts,
  useStakingNavigateAnalytics,
} from '@velto-native/earn';
import { useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { useState } from 'react';
import { useStore } from 'react-redux';
import { useEarnPortfolioTrackerGuard } from '../dashboard/EarnPortfolioTrackerGuard';
import { useNetworkOffer } from './useNetworkOffer';

type Choice = { accounts: Account[]; support?: MobileStakingSupport };

/** Leads on from a press on a network, in every state of the wallet. */
export function useStakingPromoNavigation() {
  const navigation = useNavigation();
  // The state is read at the press: a list that was drawn before may not know the newest accounts.
  const { getState } = useStore<RootState>();
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  const reportEntry = useStakingNavigateAnalytics();
  const { isPortfolioTrackerDevice, openPortfolioTrackerSheet } = useEarnPortfolioTrackerGuard();
  const accountSheet = useBottomSheetModal();
  const networkOffer = useNetworkOffer();
  const desktopSheet = useBottomSheetModal();
  const [choice, setChoice] = useState<Choice>({ accounts: [] });
  const [pressedSymbol, setPressedSymbol] = useState<NetworkSymbol>();

  const showNetworkAlert = (
    symbol: NetworkSymbol,
    key: 'enableNetworkModal.viewOnlyAlert' | 'viewOnlyStakingAlert',
  ) => {
    const networkName = getNetwork(symbol).name;
    showAlert({
      title: translate(`earn.earnScreen.${key}.title`, { networkName }),
      description: translate(`earn.earnScreen.${key}.description`, { networkName }),
      primaryButtonTitle: translate('generic.buttons.gotIt'),
      onPressPrimaryButton: () => hideAlert(),
    });
  };

  const openAccount = (account: Account) => {
    accountSheet.closeModal();
    reportEntry(account);
    navigateByAccountState(account, navigation.navigate);
  };

  const onPress = (symbol: NetworkSymbol) => {
    const resolution = resolveStakingPromoAccounts({
      symbol,
      accounts: selectVisibleDeviceAccounts(getState()),
      isDeviceInViewOnlyMode: selectIsDeviceInViewOnlyMode(getState()),
    });
    setPressedSymbol(symbol);
    if (resolution.type === 'desktop-only') return desktopSheet.openModal();
    if (isPortfolioTrackerDevice) return openPortfolioTrackerSheet();
    if (resolution.type === 'enable-network') {
      networkOffer.show({
        networkSymbol: symbol,
        earnFlowParams: { earnType: 'staking' },
        onFound: () => onPress(symbol),
      });
      return;
    }
    if (resolution.type === 'connect-device')
      return showNetworkAlert(symbol, 'viewOnlyStakingAlert');
    const [first, ...others] = resolution.navigableAccounts;
    if (first && !others.length) return openAccount(first);
    setChoice({ accounts: resolution.navigableAccounts, support: resolution.support });
    accountSheet.openModal();
  };

  const confirmNetwork = () => {
    if (!networkOffer.accept() && pressedSymbol)
      showNetworkAlert(pressedSymbol, 'enableNetworkModal.viewOnlyAlert');
  };

  return {
    onPress,
    confirmNetwork,
    openAccount,
    choice,
    pressedSymbol,
    accountSheetRef: accountSheet.bottomSheetRef,
    networkSheetRef: networkOffer.bottomSheetRef,
    onNetworkSheetClosed: networkOffer.onClosed,
    desktopSheetRef: desktopSheet.bottomSheetRef,
  };
}
