import {
  selectArePaymentRequestsEnabled,
  setArePaymentRequestsEnabled,
} from '@velto-common/app-settings';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, TouchableSwitchRow } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

const TEXTS = 'moduleSettings.experimental.slip24';

/** An experiment: few providers sign what they ask for yet. */
export function PaymentRequestsSwitch() {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const isEnabled = useSelector(selectArePaymentRequestsEnabled);
  const toggle = () => {
    const value = !isEnabled;
    dispatch(setArePaymentRequestsEnabled(value));
    analytics.report({
      type: events.settingsToggleExperimentalFeatureEvent.name,
      payload: { feature: 'slip24', value },
    });
  };
  return (
    <Box paddingHorizontal="sp16" paddingVertical="sp12">
      <TouchableSwitchRow
        icon="signature"
        text={<Translation id={`${TEXTS}.title`} />}
        description={<Translation id={`${TEXTS}.description`} />}
        isChecked={isEnabled}
        onChange={toggle}
        testID="@settings/slip24"
      />
    </Box>
  );
}
