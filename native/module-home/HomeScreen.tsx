import { useSelector } from '@velto-common/redux-utils';
import {
  Box,
  Button,
  IconButton,
  PictogramTitleHeader,
  type PictogramVariant,
  ScreenHeaderWrapper,
  VStack,
} from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { Screen } from '@velto-native/navigation';
import { RefreshControl } from 'react-native';
import { AccountsByNetwork } from './AccountsByNetwork';
import { useHomeActions, useRefresh } from './homeActions';
import { type Obstacle, selectHomeState } from './homeState';
import { DiscoveryProgress, Notice } from './notices';
import { PortfolioTotal } from './PortfolioTotal';
import { WalletSwitch } from './WalletSwitch';

function AccountsScreen() {
  const { translate } = useTranslate();
  const { isRefreshing, refresh } = useRefresh();
  return (
    <Screen
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
      header={
        <ScreenHeaderWrapper style={{ gap: 12 }}>
          <WalletSwitch />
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
        </ScreenHeaderWrapper>
      }
    >
      <VStack spacing="sp24">
        <PortfolioTotal />
        <Notice />
        <AccountsByNetwork />
      </VStack>
    </Screen>
  );
}

const Header = () => (
  <ScreenHeaderWrapper>
    <WalletSwitch />
  </ScreenHeaderWrapper>
);

const SearchingScreen = () => (
  <Screen header={<Header />}>
    <DiscoveryProgress />
  </Screen>
);

type Advice = {
  variant: PictogramVariant;
  icon: IconName;
  /** Only where the app can do something. */
  action?: 'connectDevice' | 'findAccounts' | 'unlock' | 'takeDevice';
};

const advices = {
  noDevice: { variant: 'info', icon: 'plugs', action: 'connectDevice' },
  deviceAway: { variant: 'info', icon: 'plugs', action: 'connectDevice' },
  discoveryNotFinished: { variant: 'warning', icon: 'plugsConnected', action: 'findAccounts' },
  locked: { variant: 'info', icon: 'password', action: 'unlock' },
  usedElsewhere: { variant: 'info', icon: 'plugsConnected', action: 'takeDevice' },
  withoutWallet: { variant: 'info', icon: 'wallet' },
  needsFirmware: { variant: 'warning', icon: 'cpu' },
  unreadable: { variant: 'warning', icon: 'plugs' },
  busy: { variant: 'info', icon: 'clock' },
} as const satisfies Record<Obstacle, Advice>;

/** Why there are no accounts to see, and the one thing to do next. */
function ObstacleScreen({ obstacle }: { obstacle: Obstacle }) {
  const actions = useHomeActions();
  const { variant, icon, action }: Advice = advices[obstacle];
  return (
    <Screen
      header={<Header />}
      footer={
        action && (
          <Button isFullWidth onPress={actions[action]} testID="@home/next-step">
            <Translation id={`moduleHome.actions.${action}`} />
          </Button>
        )
      }
    >
      <Box flex={1} justifyContent="center" testID={`@home/${obstacle}`}>
        <PictogramTitleHeader
          variant={variant}
          icon={icon}
          title={<Translation id={`moduleHome.emptyState.${obstacle}.title`} />}
          subtitle={<Translation id={`moduleHome.emptyState.${obstacle}.subtitle`} />}
        />
      </Box>
    </Screen>
  );
}

export function HomeScreen() {
  const state = useSelector(selectHomeState);
  if (state === 'accounts') return <AccountsScreen />;
  if (state === 'searching') return <SearchingScreen />;
  return <ObstacleScreen obstacle={state} />;
}
