import { useNavigation } from '@react-navigation/native';
import { AnimatedView, BannerFull, type LoadingState, TextButton } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { FadeIn, FadeOut } from 'react-native-reanimated';
import { DebugModeView, WaitingCard } from '../atoms';
import {
  useDispatchProviderConfirmationStatus,
  useProviderConfirmationStatus,
} from './confirmationStatus';

type ConfirmationInProgressProps = {
  loadingState?: LoadingState;
  companyName: string;
  onConfirmationComplete?: () => void;
};

export const ConfirmationInProgress = ({
  loadingState,
  companyName,
  onConfirmationComplete,
}: ConfirmationInProgressProps) => (
  <WaitingCard
    title={
      <Translation
        id="moduleTrading.tradingSellCompletionScreen.finishingTitle"
        values={{ companyName }}
      />
    }
    subtitle={
      <Translation
        id="moduleTrading.tradingSellCompletionScreen.finishingSubtitle"
        values={{ companyName }}
      />
    }
    loadingState={loadingState}
    onComplete={onConfirmationComplete}
    testID="@trading/sell-completion/provider-confirmation-in-progress"
  />
);

const ALERT = 'moduleTrading.tradingSellPreviewScreen.providerStatus.cannotBeCompletedAlert';

export function ConfirmationFailed() {
  const navigation = useNavigation();
  return (
    <AnimatedView entering={FadeIn} exiting={FadeOut}>
      <BannerFull
        intent="neutral"
        iconName="info"
        title={<Translation id={`${ALERT}.title`} />}
        description={<Translation id={`${ALERT}.description`} />}
        primaryButtonLabel={<Translation id={`${ALERT}.button`} />}
        onPressPrimaryButton={navigation.goBack}
        testID="@trading/sell-completion/provider-confirmation-failed"
      />
    </AnimatedView>
  );
}

type ProviderConfirmationStatusInfoProps = {
  companyName: string;
  /** The mark has been drawn: what comes next may show. */
  onConfirmationComplete?: () => void;
};

/** How far the provider is. Nothing before its page was opened. */
export function ProviderConfirmationStatusInfo({
  companyName,
  onConfirmationComplete,
}: ProviderConfirmationStatusInfoProps) {
  const status = useProviderConfirmationStatus();
  if (status === 'inactive') return null;
  if (status === 'confirmation_failed') return <ConfirmationFailed />;
  return (
    <ConfirmationInProgress
      companyName={companyName}
      loadingState={status === 'confirmation_success' ? 'success' : 'idle'}
      onConfirmationComplete={onConfirmationComplete}
    />
  );
}

const STATUSES = [
  'window_opened',
  'window_closed_incomplete',
  'window_closed_with_success',
  'confirmation_failed',
] as const;

/** Plays the provider, for developers. */
export function ProviderStatusDevButtons() {
  const setStatus = useDispatchProviderConfirmationStatus();
  return (
    <DebugModeView>
      {STATUSES.map((status) => (
        <TextButton key={status} size="small" onPress={() => setStatus(status)}>
          {status}
        </TextButton>
      ))}
    </DebugModeView>
  );
}
