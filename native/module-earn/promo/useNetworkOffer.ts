import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { selectIsDeviceInViewOnlyMode } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { useBottomSheetModal } from '@velto-native/atoms';
import {
  AddCoinAccountStackRoutes,
  type EarnFlowParams,
  RootStackRoutes,
} from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';

type Offer = {
  networkSymbol: NetworkSymbol;
  /** The new account leads here. */
  earnFlowParams: EarnFlowParams;
  /** An account has turned up by itself. */
  onFound: () => void;
};

/** Offers in a sheet to add a network where the wallet has no account to earn with. */
export function useNetworkOffer() {
  const navigation = useNavigation();
  const { getState } = useStore<RootState>();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const [offer, setOffer] = useState<Offer>();
  const [isOpen, setIsOpen] = useState(false);
  const isFound = useSelector(
    (state) =>
      isOpen &&
      !!offer &&
      selectVisibleDeviceAccountsByNetworkSymbol(state, offer.networkSymbol).length > 0,
  );

  const search = ({ networkSymbol, earnFlowParams }: Offer) =>
    navigation.navigate(RootStackRoutes.AddCoinAccountStack, {
      screen: AddCoinAccountStackRoutes.AddCoinDiscoveryRunning,
      params: { networkSymbol, flowType: 'earn', earnFlowParams },
    });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the account that turns up counts
  useEffect(() => {
    if (!isFound) return;
    setIsOpen(false);
    closeModal();
    offer?.onFound();
  }, [isFound]);

  return {
    bottomSheetRef,
    /** Answers whether the user is asked. Nobody has to add what is being looked for already. */
    show: (wanted: Offer): boolean => {
      const state = getState();
      if (
        selectHasRunningDiscovery(state) &&
        selectEnabledNetworks(state).includes(wanted.networkSymbol)
      ) {
        search(wanted);
        return false;
      }
      setOffer(wanted);
      setIsOpen(true);
      openModal();
      return true;
    },
    /** Answers whether the search begins: without its device a wallet can't be searched. */
    accept: (): boolean => {
      setIsOpen(false);
      closeModal();
      if (!offer || selectIsDeviceInViewOnlyMode(getState())) return false;
      search(offer);
      return true;
    },
    onClosed: () => setIsOpen(false),
  };
}
