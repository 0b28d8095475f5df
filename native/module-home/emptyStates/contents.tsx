// What the home screen shows while there are no accounts to show.
import { useNavigation } from '@react-navigation/native';
import { selectDeviceModelWithFlagshipFallback } from '@velto-common/device';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, Pictogram, type PictogramVariant, TextButton, VStack } from '@velto-native/atoms';
import { PromoBanners, selectIsOnboardingFeedbackBannerEnabled } from '@velto-native/banners';
import { DeviceImage } from '@velto-native/device';
import type { IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes } from '@velto-native/navigation';
import { useHomeActions } from '../homeActions';
import { type Obstacle, selectObstacle } from '../homeState';
import { EmptyStateCard } from './EmptyStateCard';
import { AddAssetsSvg, ConnectKorvelSvg } from './illustrations';
import { OnboardingFeedbackBanner } from './OnboardingFeedbackBanner';

/** For those who have no device at hand. */
function WatchAccountButton({ onPress }: { onPress?: () => void }) {
  const { watchAccount } = useHomeActions();
  return (
    <Button
      intent="neutral"
      priority="secondary"
      onPress={() => {
        onPress?.();
        watchAccount();
      }}
      testID="@home/watch-account"
    >
      <Translation id="moduleHome.actions.watchAccount" />
    </Button>
  );
}

/** Helps those who have no device at all to find out whether they want one. */
function QuestionnaireButton() {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const open = () => {
    analytics.report({ type: events.demoAccountQuestionnaireDashboardEvent.name });
    navigation.navigate(RootStackRoutes.DemoAccountQuestionnaireStack);
  };
  return (
    <TextButton onPress={open} testID="@home/questionnaire">
      <Translation id="moduleHome.actions.noKorvelYet" />
    </TextButton>
  );
}

/** There is neither a device nor an account yet. */
export function EmptyPortfolioCrossroads() {
  const { connectDevice } = useHomeActions();
  const { analytics } = useServices(injectNativeAnalytics);
  const report = (action: 'syncCoins' | 'connectDevice') =>
    analytics.report({ type: events.emptyDashboardActionEvent.name, payload: { action } });
  return (
    <VStack spacing="sp16">
      <EmptyStateCard
        testID="@home/noDevice"
        picture={<ConnectKorvelSvg />}
        title={<Translation id="moduleHome.emptyState.noDevice.title" />}
        subtitle={<Translation id="moduleHome.emptyState.noDevice.subtitle" />}
      >
        <Button
          onPress={() => {
            report('connectDevice');
            connectDevice();
          }}
          testID="@home/next-step"
        >
          <Translation id="moduleHome.actions.connectDevice" />
        </Button>
        <WatchAccountButton onPress={() => report('syncCoins')} />
        <QuestionnaireButton />
      </EmptyStateCard>
      <PromoBanners />
    </VStack>
  );
}

/** The user looks at watched accounts, and there are none. */
export const EmptyPortfolioTrackerState = () => (
  <EmptyStateCard
    testID="@home/nothing-watched"
    picture={<AddAssetsSvg />}
    title={<Translation id="moduleHome.emptyState.nothingWatched.title" />}
    subtitle={<Translation id="moduleHome.emptyState.nothingWatched.subtitle" />}
  >
    <WatchAccountButton />
  </EmptyStateCard>
);

const DevicePicture = () => (
  <DeviceImage deviceModel={useSelector(selectDeviceModelWithFlagshipFallback)} />
);

export function UninitializedConnectedDeviceState() {
  const { setUpDevice } = useHomeActions();
  return (
    <EmptyStateCard
      testID="@home/withoutWallet"
      picture={<DevicePicture />}
      title={<Translation id="moduleHome.emptyState.withoutWallet.title" />}
      subtitle={<Translation id="moduleHome.emptyState.withoutWallet.subtitle" />}
    >
      <Button onPress={setUpDevice} testID="@home/next-step">
        <Translation id="moduleHome.actions.setUpDevice" />
      </Button>
    </EmptyStateCard>
  );
}

export function NoNetworksConfigured() {
  const { enableCoins } = useHomeActions();
  const isFeedbackAsked = useSelector(selectIsOnboardingFeedbackBannerEnabled);
  return (
    <VStack spacing="sp16">
      <EmptyStateCard
        testID="@home/no-coins"
        picture={<AddAssetsSvg />}
        title={<Translation id="moduleHome.emptyState.initializedDevice.title" />}
        subtitle={<Translation id="moduleHome.emptyState.initializedDevice.subtitle" />}
      >
        <Button onPress={enableCoins} testID="@home/get-started-button">
          <Translation id="moduleHome.emptyState.initializedDevice.button" />
        </Button>
      </EmptyStateCard>
      {isFeedbackAsked && <OnboardingFeedbackBanner />}
    </VStack>
  );
}

type Advice = {
  /** In place of a picture of the device. */
  mark?: { variant: PictogramVariant; icon: IconName };
  /** Only where the app can do something. */
  action?: 'connectDevice' | 'findAccounts' | 'unlock' | 'pair' | 'takeDevice' | 'installFirmware';
};

const advices: Record<Obstacle, Advice> = {
  unfinished: { mark: { variant: 'warning', icon: 'plugsConnected' }, action: 'findAccounts' },
  deviceAway: { action: 'connectDevice' },
  locked: { action: 'unlock' },
  notPaired: { action: 'pair' },
  usedElsewhere: { action: 'takeDevice' },
  needsFirmware: { mark: { variant: 'warning', icon: 'cpu' }, action: 'installFirmware' },
  unreadable: { mark: { variant: 'warning', icon: 'plugs' } },
  busy: {},
};

/** The search for accounts has not come to its end, or could not even begin. */
export function DiscoveryNotFinished() {
  const obstacle = useSelector(selectObstacle);
  const actions = useHomeActions();
  const { mark, action } = advices[obstacle];
  const textId = obstacle === 'unfinished' ? 'discoveryNotFinished' : obstacle;
  return (
    <EmptyStateCard
      testID={`@home/${textId}`}
      picture={mark ? <Pictogram {...mark} /> : <DevicePicture />}
      title={<Translation id={`moduleHome.emptyState.${textId}.title`} />}
      subtitle={<Translation id={`moduleHome.emptyState.${textId}.subtitle`} />}
    >
      {action && (
        <Button onPress={actions[action]} testID="@home/next-step">
          <Translation id={`moduleHome.actions.${action}`} />
        </Button>
      )}
    </EmptyStateCard>
  );
}
