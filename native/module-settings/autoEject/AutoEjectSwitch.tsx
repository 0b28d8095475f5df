import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { selectIsDeviceAutoEjectEnabled, setAutoEject } from '@velto-common/wallet-settings';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Card, TouchableSwitchRow } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

/** Wallets that are open already keep what was chosen for them. */
export function AutoEjectSwitch() {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const toggle = (enabled: boolean) => {
    dispatch(setAutoEject(enabled));
    analytics.report({ type: events.settingsAutoEjectToggleEvent.name, payload: { enabled } });
  };
  return (
    <Card>
      <TouchableSwitchRow
        icon="ejectSimple"
        text={<Translation id="moduleSettings.viewOnly.autoEject.switch" />}
        description={<Translation id="moduleSettings.viewOnly.autoEject.switchDescription" />}
        isChecked={useSelector(selectIsDeviceAutoEjectEnabled)}
        onChange={toggle}
        testID="@settings/auto-eject"
      />
    </Card>
  );
}
