import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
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
import type { NetworkSymbol } from '@velto-networks/core';
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useEarnPortfolioTrackerGuard } from '../dashboard/EarnPortfolioTrackerGuard';
import { useNetworkOffer } from './useNetworkOffer';

export type YieldPromoItem = VaultReference & { networkSymbol: NetworkSymbol };
type SheetName = 'enable-network-sheet' | 'choose-account-sheet';

/** Reports what came of the sheet that a press on a vault has opened. */
function useSheetReports() {
  const { analytics } = useServices(injectNativeAnalytics);
  const reportEntry = useYieldEntryNavigationAnalytics();
  /** A sheet that closes while it is still here was given up, not answered. */
  const openSheet = useRef<{ from: SheetName; item: YieldPromoItem }>(undefined);
  return {
    reportEntry,
    reportSheet: (item: YieldPromoItem, from: SheetName) => {
      openSheet.current = { from, item };
      reportEntry({ destination: from, item, from: 'earn-dashboard' });
    },
    takeAnswered: () => {
      const answered = openSheet.current;
      openSheet.current = undefined;
      return answered;
    },
    reportClosed: (from: SheetName) => {
      if (openSheet.current?.from !== from) return;
      const { networkSymbol, yieldId: vaultId } = openSheet.current.item;
      openSheet.current = undefined;
      analytics.report({
        type: events.yieldNavigateEvent.name,
        payload: { action: 'cancel', from, to: 'earn-dashboard', networkSymbol, vaultId },
      });
    },
  };
}

/** Leads on from a press on a vault, in every state of the wallet. */
export function useYieldPromoNavigation() {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const { reportEntry, reportSheet, takeAnswered, reportClosed } = useSheetReports();
  const { isFirmwareSupported, showFirmwareUpdateAlert } = useStablecoinYieldFirmwareUpdateAlert();
  const { showViewOnlyAddAccountAlert } = useAccountAlerts();
  const { isPortfolioTrackerDevice, openPortfolioTrackerSheet } = useEarnPortfolioTrackerGuard();
  const accountSheet = useBottomSheetModal();
  const networkOffer = useNetworkOffer();
  const [accounts, setAccounts] = useState<Account[]>([]);
  const [pressedItem, setPressedItem] = useState<YieldPromoItem>();

  const route = (account: Account, item: YieldPromoItem) =>
    navigateByYieldAccountState(
      account,
      item,
      navigation.navigate,
      isFirmwareSupported,
      showFirmwareUpdateAlert,
    );

  const offerNetwork = (item: YieldPromoItem) => {
    const { networkSymbol, yieldId, underlyingTokenContract, receiptTokenContract } = item;
    const isAsked = networkOffer.show({
      networkSymbol,
      earnFlowParams: { earnType: 'yield', yieldId, underlyingTokenContract, receiptTokenContract },
      onFound: () => {
        takeAnswered();
        onPress(item);
      },
    });
    if (isAsked) reportSheet(item, 'enable-network-sheet');
  };

  const onPress = (item: YieldPromoItem) => {
    if (isPortfolioTrackerDevice) return openPortfolioTrackerSheet();
    setPressedItem(item);
    const ofNetwork = selectVisibleDeviceAccounts(getState()).filter(
      ({ symbol }) => symbol === item.networkSymbol,
    );
    const [first, ...others] = ofNetwork;
    if (!first) return offerNetwork(item);
    if (!others.length)
      return reportEntry({ destination: route(first, item), item, from: 'earn-dashboard' });
    setAccounts(ofNetwork);
    accountSheet.openModal();
    reportSheet(item, 'choose-account-sheet');
  };

  const openAccount = (account: Account) => {
    const asked = takeAnswered();
    accountSheet.closeModal();
    if (!asked) return;
    const { item, from } = asked;
    reportEntry({ destination: route(account, item), item, from });
  };

  const confirmNetwork = () => {
    if (networkOffer.accept()) takeAnswered();
    else showViewOnlyAddAccountAlert();
  };

  const onSheetClosed = (from: SheetName) => {
    if (from === 'enable-network-sheet') networkOffer.onClosed();
    reportClosed(from);
  };

  return {
    onPress,
    openAccount,
    confirmNetwork,
    onSheetClosed,
    accounts,
    pressedItem,
    accountSheetRef: accountSheet.bottomSheetRef,
    networkSheetRef: networkOffer.bottomSheetRef,
  };
}
