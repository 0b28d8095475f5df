import { useFocusEffect } from '@react-navigation/native';
import { selectDeviceModelWithFlagshipFallback } from '@velto-common/device';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  AnimatedView,
  Box,
  Button,
  CenteredTitleHeader,
  HStack,
  IconButton,
  Pictogram,
  type PictogramVariant,
  VStack,
} from '@velto-native/atoms';
import {
  selectIsBluetoothDeviceOsUnpairingRequired,
  useBluetoothAlerts,
} from '@velto-native/bluetooth';
import { DeviceImage } from '@velto-native/device';
import { DeviceManagerScreenHeader } from '@velto-native/device-manager';
import { useIsPastDeadline } from '@velto-native/hooks';
import type { IconName } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { Screen } from '@velto-native/navigation';
import { type ReactNode, useCallback, useState } from 'react';
import { RefreshControl } from 'react-native';
import { AccountsByNetwork } from './AccountsByNetwork';
import { useHomeActions, useRefresh } from './homeActions';
import { type Obstacle, selectHomeState } from './homeState';
import { DiscoveryProgress, Notice } from './notices';
import { PortfolioTotal } from './PortfolioTotal';

function AccountsScreen() {
  const { translate } = useTranslate();
  const { isRefreshing, refresh } = useRefresh();
  return (
    <Screen
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      header={<DeviceManagerScreenHeader />}
    >
      <VStack spacing="sp24">
        <HStack justifyContent="space-between" alignItems="center" spacing="sp12">
          <PortfolioTotal />
          <IconButton
            iconName="arrowsClockwise"
            intent="neutral"
            priority="secondary"
            isLoading={isRefreshing}
            isDisabled={isRefreshing}
            accessibilityLabel={translate('moduleHome.refresh.button')}
            onPress={refresh}
            testID="@home/refresh"
          />
        </HStack>
        <Notice />
        <AccountsByNetwork />
      </VStack>
    </Screen>
  );
}

const SearchingScreen = () => (
  <Screen header={<DeviceManagerScreenHeader />}>
    <DiscoveryProgress />
  </Screen>
);

type Advice = {
  /** In place of a picture of the device. */
  mark?: { variant: PictogramVariant; icon: IconName };
  /** Only where the app can do something. */
  action?: 'chooseCoins' | 'connectDevice' | 'findAccounts' | 'unlock' | 'pair' | 'takeDevice';
};

const advices: Record<Obstacle, Advice> = {
  noDevice: { action: 'connectDevice' },
  deviceAway: { action: 'connectDevice' },
  withoutCoins: { action: 'chooseCoins' },
  locked: { action: 'unlock' },
  notPaired: { action: 'pair' },
  usedElsewhere: { action: 'takeDevice' },
  withoutWallet: {},
  busy: {},
  discoveryNotFinished: {
    mark: { variant: 'warning', icon: 'plugsConnected' },
    action: 'findAccounts',
  },
  needsFirmware: { mark: { variant: 'warning', icon: 'cpu' } },
  unreadable: { mark: { variant: 'warning', icon: 'plugs' } },
};

/** By then a device that was plugged in at the start has been read. */
const TIME_TO_LOOK_AROUND_MS = 1500;

function useHasLookedAround(): boolean {
  const [end] = useState(() => Date.now() + TIME_TO_LOOK_AROUND_MS);
  return useIsPastDeadline(end, { pastDeadlineLeadMs: 0 });
}

/** Keeps its place meanwhile, so that nothing jumps. */
const Withheld = ({ isWithheld, children }: { isWithheld: boolean; children: ReactNode }) => (
  <AnimatedView
    aria-hidden={isWithheld}
    pointerEvents={isWithheld ? 'none' : 'auto'}
    style={{
      opacity: isWithheld ? 0 : 1,
      transitionProperty: 'opacity',
      transitionDuration: 250,
    }}
  >
    {children}
  </AnimatedView>
);

type ObstacleScreenProps = { obstacle: Obstacle; hasLookedAround: boolean };

/** Why there are no accounts to see, and the one thing to do next. */
function ObstacleScreen({ obstacle, hasLookedAround }: ObstacleScreenProps) {
  const actions = useHomeActions();
  const deviceModel = useSelector(selectDeviceModelWithFlagshipFallback);
  const { mark, action } = advices[obstacle];
  const isWithheld = action === 'connectDevice' && !hasLookedAround;
  const { analytics } = useServices(injectNativeAnalytics);
  const takeNextStep = () => {
    if (!action) return;
    if (obstacle === 'noDevice')
      analytics.report({
        type: events.emptyDashboardActionEvent.name,
        payload: { action: 'connectDevice' },
      });
    actions[action]();
  };
  return (
    <Screen
      header={<DeviceManagerScreenHeader />}
      footer={
        action && (
          <Withheld isWithheld={isWithheld}>
            <Button
              isFullWidth
              onPress={takeNextStep}
              testID={action === 'chooseCoins' ? '@home/get-started-button' : '@home/next-step'}
            >
              <Translation id={`moduleHome.actions.${action}`} />
            </Button>
          </Withheld>
        )
      }
    >
      <VStack flex={1} justifyContent="center" spacing="sp24" testID={`@home/${obstacle}`}>
        {mark ? (
          <Box alignItems="center">
            <Pictogram {...mark} />
          </Box>
        ) : (
          <DeviceImage deviceModel={deviceModel} />
        )}
        <Withheld isWithheld={isWithheld}>
          <CenteredTitleHeader
            titleVariant="headline-md"
            title={<Translation id={`moduleHome.emptyState.${obstacle}.title`} />}
            subtitle={<Translation id={`moduleHome.emptyState.${obstacle}.subtitle`} />}
          />
        </Withheld>
      </VStack>
    </Screen>
  );
}

/** Until the phone has forgotten a device that has forgotten the phone, the two can't meet again. */
function useAskForSystemUnpairing(): void {
  const isRequired = useSelector(selectIsBluetoothDeviceOsUnpairingRequired);
  const { showSystemUnpairingAlert } = useBluetoothAlerts();
  useFocusEffect(
    useCallback(() => {
      if (isRequired) showSystemUnpairingAlert();
    }, [isRequired, showSystemUnpairingAlert]),
  );
}

export function HomeScreen() {
  useAskForSystemUnpairing();
  const hasLookedAround = useHasLookedAround();
  const state = useSelector(selectHomeState);
  if (state === 'accounts') return <AccountsScreen />;
  if (state === 'searching') return <SearchingScreen />;
  return <ObstacleScreen obstacle={state} hasLookedAround={hasLookedAround} />;
}
