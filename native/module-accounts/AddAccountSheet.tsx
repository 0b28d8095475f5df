/*
 * Offers the ways to add an account in a bottom sheet: a coin account on the device, or one that
 * is only watched. Each card closes the sheet through the parent's callback and then navigates to
 * another stack of the root navigator.
 */
import { useNavigation } from '@react-navigation/native';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  CompactCardWithIconLayout,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  AccountsImportStackRoutes,
  AddCoinAccountStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import type { Ref } from 'react';

/**
 * Common start of the text keys: with '.title' it gives the same key that labels the plus button
 * in AccountsScreen.
 */
const TEXTS = 'moduleAccountManagement.accountsScreen.add';

/**
 * The parent owns the sheet: ref lets it open the modal, onClose lets the cards shut it. The ref
 * arrives as an ordinary prop, without forwardRef.
 */
type AddAccountSheetProps = { ref: Ref<BottomSheetHandle>; onClose: () => void };

/** An account of the device, or one that is only watched. */
export function AddAccountSheet({ ref, onClose }: AddAccountSheetProps) {
  const navigation = useNavigation();
  // With the portfolio tracker selected there is no device to hold a new account, so the first
  // card is left out and watching remains.
  const isWatchOnly = useSelector(selectIsPortfolioTrackerDevice);
  const addCoin = () => {
    // The open state belongs to the parent and navigating does not change it, so the sheet is
    // closed explicitly before the other screen comes up.
    onClose();
    navigation.navigate(RootStackRoutes.AddCoinAccountStack, {
      screen: AddCoinAccountStackRoutes.AddCoinAccount,
      params: { flowType: 'accounts' },
    });
  };
  const watch = () => {
    onClose();
    navigation.navigate(RootStackRoutes.AccountsImportStack, {
      screen: AccountsImportStackRoutes.SelectNetwork,
    });
  };
  return (
    <BottomSheetModal ref={ref} title={<Translation id={`${TEXTS}.title`} />}>
      <VStack spacing="sp12">
        {!isWatchOnly && (
          <CompactCardWithIconLayout
            icon="plus"
            noShadow
            borderColor="borderNeutral"
            title={<Translation id={`${TEXTS}.device.title`} />}
            subtitle={<Translation id={`${TEXTS}.device.subtitle`} />}
            onPress={addCoin}
            testID="@accounts/add/device"
          />
        )}
        <CompactCardWithIconLayout
          icon="eye"
          noShadow
          borderColor="borderNeutral"
          title={<Translation id={`${TEXTS}.watch.title`} />}
          subtitle={<Translation id={`${TEXTS}.watch.subtitle`} />}
          onPress={watch}
          testID="@accounts/add/watch"
        />
      </VStack>
    </BottomSheetModal>
  );
}
