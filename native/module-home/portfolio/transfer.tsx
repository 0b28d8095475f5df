// The ways to pay and to be paid.
import { VELTO_REFERRAL } from '@korvel/urls';
import { useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectIsPortfolioTrackerDevice, selectSelectedDevice } from '@velto-common/device';
import { selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice } from '@velto-common/firmware-authenticity';
import { type RootState, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, ButtonPair } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { ReceiveStackRoutes, RootStackRoutes, SendStackRoutes } from '@velto-native/navigation';
import { selectIsWalletEmpty } from './alerts';

export function useReceiveNavigation() {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  // An address of such a device may be somebody else's.
  const isCompromised = useSelector(selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice);
  const navigateToReceive = () => {
    analytics.report({
      type: events.receiveFlowEnteredEvent.name,
      payload: { location: 'dashboard' },
    });
    navigation.navigate(RootStackRoutes.ReceiveStack, {
      screen: ReceiveStackRoutes.ReceiveCrossroads,
    });
  };
  return { isReceiveAvailable: !isCompromised, navigateToReceive };
}

function useSendNavigation() {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const isTracker = useSelector(selectIsPortfolioTrackerDevice);
  const navigateToSend = () => {
    analytics.report({
      type: events.sendFlowEnteredEvent.name,
      payload: { location: 'dashboard' },
    });
    navigation.navigate(RootStackRoutes.SendStack, { screen: SendStackRoutes.SendAccounts });
  };
  // Accounts that are only watched can't sign.
  return { isSendAvailable: !isTracker, navigateToSend };
}

export const selectAreTransferButtonsVisible = (state: RootState): boolean =>
  selectVisibleDeviceAccounts(state).length > 0;

const QUIET = { intent: 'neutral', priority: 'secondary' } as const;

/** The likely one is filled. Nobody is led to pay into a wallet that a mistyped passphrase may have opened. */
export function TransferButtons() {
  const isEmpty = useSelector(selectIsWalletEmpty);
  const isPassphraseWallet = useSelector(selectSelectedDevice)?.useEmptyPassphrase === false;
  const { isReceiveAvailable, navigateToReceive } = useReceiveNavigation();
  const { isSendAvailable, navigateToSend } = useSendNavigation();
  const areVisible = useSelector(selectAreTransferButtonsVisible);
  if (!areVisible || !(isSendAvailable || isReceiveAvailable)) return null;
  return (
    <ButtonPair>
      {isSendAvailable && (
        <Button
          isFullWidth
          {...(isEmpty && QUIET)}
          iconLeft="arrowLineUp"
          onPress={navigateToSend}
          testID="@home/send"
        >
          <Translation id="moduleHome.buttons.send" />
        </Button>
      )}
      {isReceiveAvailable && (
        <Button
          isFullWidth
          {...((!isEmpty || isPassphraseWallet) && QUIET)}
          iconLeft="arrowLineDown"
          onPress={navigateToReceive}
          testID="@home/receive"
        >
          <Translation id="moduleHome.buttons.receive" />
        </Button>
      )}
    </ButtonPair>
  );
}

/** For those who have a device to recommend. */
export function ReferralButton() {
  const isTracker = useSelector(selectIsPortfolioTrackerDevice);
  const { analytics } = useServices(injectNativeAnalytics);
  const openLink = useOpenLink();
  if (isTracker) return null;
  const open = () => {
    analytics.report({ type: events.referralButtonPressEvent.name });
    openLink(VELTO_REFERRAL);
  };
  return (
    <Button intent="neutral" priority="secondary" iconLeft="users" onPress={open}>
      <Translation id="moduleHome.buttons.referral" />
    </Button>
  );
}
