/*
 * Shows a seller how the provider's confirmation is going and lets developers set its status by
 * hand. ProviderConfirmationStatusInfo reads the status through a hook that also runs the time
 * limit, watches for the payment and resets the status on unmount. From that status it picks
 * nothing, a waiting card, a failure banner or a ready banner. The developer buttons write to the
 * same store, so they drive the same views.
 */
import { useNavigation } from '@react-navigation/native';
import {
  AnimatedView,
  BannerFull,
  BannerInline,
  type LoadingState,
  TextButton,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useState } from 'react';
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

/**
 * The title, description and button texts of the failure banner share this prefix.
 */
const ALERT = 'moduleTrading.tradingSellPreviewScreen.providerStatus.cannotBeCompletedAlert';

/**
 * This banner need not be the end: a payment that gets ready later turns the status into success,
 * and the parent then draws the waiting card in its success state.
 */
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
  /** The provider is followed also while the screen has something else to say. */
  isHidden: boolean;
};

/** The provider's progress ends with the word that the coins can be sent. Before its page was opened there is none. */
export function ProviderConfirmationStatusInfo({
  companyName,
  isHidden,
}: ProviderConfirmationStatusInfoProps) {
  // The hook must stay above the early returns. To silence this component, pass isHidden instead
  // of unmounting it, since unmounting sets the status back to "inactive" and stops the countdown.
  const status = useProviderConfirmationStatus();
  // Becomes true when the waiting card reports completion while the status is already confirmed.
  const [isDrawn, setIsDrawn] = useState(false);
  if (isHidden || status === 'inactive') return null;
  if (status === 'confirmation_failed') return <ConfirmationFailed />;
  const isConfirmed = status === 'confirmation_success';
  // Both conditions are needed: with the confirmation alone, the banner would replace the card
  // before it had shown its success state.
  if (isConfirmed && isDrawn)
    return (
      <BannerInline
        intent="info"
        title={<Translation id="moduleTrading.sale.ready" values={{ companyName }} />}
        testID="@trading/sell-completion/ready"
      />
    );
  // Waiting and success use the same element, so React keeps the card mounted and just its loading
  // state changes. A completion reported before the confirmation stores false and so can't skip
  // the success state.
  return (
    <ConfirmationInProgress
      companyName={companyName}
      loadingState={isConfirmed ? 'success' : 'idle'}
      onConfirmationComplete={() => setIsDrawn(isConfirmed)}
    />
  );
}

/**
 * Success has no button, because the hook sets it by itself once a payment is ready after a close.
 * Pressing either closed status starts the real 85 s countdown.
 */
const STATUSES = [
  'window_opened',
  'window_closed_incomplete',
  'window_closed_with_success',
  'confirmation_failed',
] as const;

/** Developers can play the provider. */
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
