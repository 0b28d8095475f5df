import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectIsDeviceInViewOnlyMode } from '@velto-common/device';
import { type RootState, useServices } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { useAccountAlerts } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useBottomSheetModal } from '@velto-native/atoms';
import {
  navigateByYieldAccountState,
  useStablecoinYieldFirmwareUpdateAlert,
  useYieldEntryNavigationAnalytics,
  type VaultReference,
} from '@velto-native/earn';
import { AddCoinAccountStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useEarnPortfolioTrackerGuard } from '../dashboard/EarnPortfolioTrackerGuard';

export type YieldPromoItem = VaultReference & { networkSymbol: NetworkSymbol };
type SheetName = 'enable-network-sheet' | 'choose-account-sheet';

/** What a press on a vault does, in every state of the wallet. */
export function useYieldPromoNavigation() {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  const reportEntry = useYieldEntryNavigationAnalytics();
  const { isFirmwareSupported, showFirmwareUpdateAlert } = useStablecoinYieldFirmwareUpdateAlert();
  const { showViewOnlyAddAccountAlert } = useAccountAlerts();
  const { isPortfolioTrackerDevice, openPortfolioTrackerSheet } = useEarnPortfolioTrackerGuard();
  const accountSheet = useBottomSheetModal();
  const networkSheet = useBottomSheetModal();
  const [accounts, setAccounts] = useState<Account[]>([]);
  const [pressedItem, setPressedItem] = useState<YieldPromoItem>();
  /** A sheet that closes while it is still here was given up, not answered. */
  const openSheet = useRef<{ from: SheetName; item: YieldPromoItem }>(undefined);

  const route = (account: Account, item: YieldPromoItem) =>
    navigateByYieldAccountState(
      account,
      item,
      navigation.navigate,
      isFirmwareSupported,
      showFirmwareUpdateAlert,
    );

  const ask = (item: YieldPromoItem, from: SheetName, sheet: typeof accountSheet) => {
    openSheet.current = { from, item };
    sheet.openModal();
    reportEntry({ destination: from, item, from: 'earn-dashboard' });
  };

  const onPress = (item: YieldPromoItem) => {
    if (isPortfolioTrackerDevice) return openPortfolioTrackerSheet();
    setPressedItem(item);
    const ofNetwork = selectVisibleDeviceAccounts(getState()).filter(
      ({ symbol }) => symbol === item.networkSymbol,
    );
    const [first, ...others] = ofNetwork;
    if (!first) return ask(item, 'enable-network-sheet', networkSheet);
    if (!others.length)
      return reportEntry({ destination: route(first, item), item, from: 'earn-dashboard' });
    setAccounts(ofNetwork);
    ask(item, 'choose-account-sheet', accountSheet);
  };

  const openAccount = (account: Account) => {
    const asked = openSheet.current;
    openSheet.current = undefined;
    accountSheet.closeModal();
    if (!asked) return;
    const { item, from } = asked;
    reportEntry({ destination: route(account, item), item, from });
  };

  const confirmNetwork = () => {
    if (!pressedItem) return;
    networkSheet.closeModal();
    if (selectIsDeviceInViewOnlyMode(getState())) return showViewOnlyAddAccountAlert();
    openSheet.current = undefined;
    const { networkSymbol, yieldId, underlyingTokenContract, receiptTokenContract } = pressedItem;
    navigation.navigate(RootStackRoutes.AddCoinAccountStack, {
      screen: AddCoinAccountStackRoutes.AddCoinDiscoveryRunning,
      params: {
        networkSymbol,
        flowType: 'earn',
        earnFlowParams: {
          earnType: 'yield',
          yieldId,
          underlyingTokenContract,
          receiptTokenContract,
        },
      },
    });
  };

  const onSheetClosed = (from: SheetName) => {
    if (openSheet.current?.from !== from) return;
    const { item } = openSheet.current;
    openSheet.current = undefined;
    analytics.report({
      type: events.yieldNavigateEvent.name,
      payload: {
        action: 'cancel',
        from,
        to: 'earn-dashboard',
        networkSymbol: item.networkSymbol,
        vaultId: item.yieldId,
      },
    });
  };

  return {
    onPress,
    openAccount,
    confirmNetwork,
    onSheetClosed,
    accounts,
    pressedItem,
    accountSheetRef: accountSheet.bottomSheetRef,
    networkSheetRef: networkSheet.bottomSheetRef,
  };
}
