// Watched accounts have no keys to stake with. The dashboard shows all the same, and its offers explain it.
import { useNavigation } from '@react-navigation/native';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  Text,
  useBottomSheetModal,
  useDismissAllSheets,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { AuthorizeDeviceStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { createContext, type ReactNode, type Ref, useContext, useEffect, useMemo } from 'react';

export type EarnPortfolioTrackerGuardValue = {
  isPortfolioTrackerDevice: boolean;
  /** Closes all other sheets first. */
  openPortfolioTrackerSheet: () => void;
  closePortfolioTrackerSheet: () => void;
};

const GuardContext = createContext<EarnPortfolioTrackerGuardValue | null>(null);

export function useEarnPortfolioTrackerGuard(): EarnPortfolioTrackerGuardValue {
  const value = useContext(GuardContext);
  if (!value)
    throw new Error('useEarnPortfolioTrackerGuard must be used within EarnPortfolioTrackerGuard');
  return value;
}

type PortfolioTrackerEarnBottomSheetProps = {
  bottomSheetRef: Ref<BottomSheetHandle>;
  onConnect: () => void;
};

const PortfolioTrackerEarnBottomSheet = ({
  bottomSheetRef,
  onConnect,
}: PortfolioTrackerEarnBottomSheetProps) => (
  <BottomSheetModal
    ref={bottomSheetRef}
    title={<Translation id="earn.earnScreen.portfolioTracker.title" />}
    testID="@earn/portfolio-tracker-sheet"
  >
    <VStack spacing="sp24">
      <Text color="contentSecondary">
        <Translation id="earn.earnScreen.portfolioTracker.description" />
      </Text>
      <Button isFullWidth onPress={onConnect}>
        <Translation id="earn.earnScreen.portfolioTracker.connect" />
      </Button>
    </VStack>
  </BottomSheetModal>
);

export function EarnPortfolioTrackerGuard({ children }: { children: ReactNode }) {
  const isPortfolioTrackerDevice = useSelector(selectIsPortfolioTrackerDevice);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  // Once a device is there, its wallet is shown and no longer the watched one.
  useEffect(() => {
    if (!isPortfolioTrackerDevice) closeModal();
  }, [isPortfolioTrackerDevice, closeModal]);
  const dismissAll = useDismissAllSheets();
  const navigation = useNavigation();
  const connect = () => {
    closeModal();
    navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, {
      screen: AuthorizeDeviceStackRoutes.ConnectDeviceCrossroads,
    });
  };
  const value = useMemo(
    () => ({
      isPortfolioTrackerDevice,
      openPortfolioTrackerSheet: () => {
        dismissAll();
        openModal();
      },
      closePortfolioTrackerSheet: closeModal,
    }),
    [isPortfolioTrackerDevice, dismissAll, openModal, closeModal],
  );
  return (
    <GuardContext value={value}>
      {children}
      <PortfolioTrackerEarnBottomSheet bottomSheetRef={bottomSheetRef} onConnect={connect} />
    </GuardContext>
  );
}
