import { ONBOARDING_SURVEY_URL } from '@korvel/urls';
import { useDispatch, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { BannerFull, Button, HStack } from '@velto-native/atoms';
import { setIsOnboardingFeedbackBannerEnabled } from '@velto-native/banners';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';

/** Asks once, right after a device was set up. */
export function OnboardingFeedbackBanner() {
  const dispatch = useDispatch();
  const openLink = useOpenLink();
  const { analytics } = useServices(injectNativeAnalytics);
  const leave = (action: 'cta' | 'close') => {
    analytics.report({
      type: events.onboardingFeedbackBannerClickedEvent.name,
      payload: { platform: 'mobile', origin: 'postOnboardingDashboard', action },
    });
    if (action === 'cta') openLink(ONBOARDING_SURVEY_URL);
    dispatch(setIsOnboardingFeedbackBannerEnabled(false));
  };
  return (
    <BannerFull
      intent="brand"
      testID="@home/onboarding-feedback"
      title={<Translation id="moduleHome.onboardingFeedback.title" />}
      description={<Translation id="moduleHome.onboardingFeedback.description" />}
    >
      <HStack spacing="sp8" flexWrap="wrap">
        <Button size="small" intent="brand" onPress={() => leave('cta')}>
          <Translation id="moduleHome.onboardingFeedback.button" />
        </Button>
        <Button size="small" intent="brand" priority="secondary" onPress={() => leave('close')}>
          <Translation id="moduleHome.onboardingFeedback.close" />
        </Button>
      </HStack>
    </BannerFull>
  );
}
