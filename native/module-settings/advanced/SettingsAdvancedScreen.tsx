import { HELP_CENTER_FIRMWARE_REVISION_CHECK_MOBILE } from '@korvel/urls';
import {
  selectAreTestnetsEnabled,
  selectIsDeviceAuthenticityCheckEnabled,
  selectIsFirmwareAuthenticityCheckEnabled,
  setCheckFirmwareAuthenticityEnabled,
  setDeviceAuthenticityCheckEnabled,
  toggleAreTestnetsEnabled,
} from '@velto-common/app-settings';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import {
  selectAddressDisplayType,
  selectIsNetworkReserveEnabled,
  selectIsNetworkReserveSettingsVisible,
  setAddressDisplayType,
  setNetworkReserve,
} from '@velto-common/wallet-settings';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Card, TouchableSwitchRow } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { SettingsStackRoutes } from '@velto-native/navigation';
import { SettingsPage } from '../SettingsPage';
import { useSettingsNavigateTo } from '../useSettingsNavigateTo';

/** Switched on at once; off only where the next screen is confirmed. */
function ToggleDeviceAuthenticityCheckCard() {
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const navigateTo = useSettingsNavigateTo();
  return (
    <Card>
      <TouchableSwitchRow
        icon="shieldCheckered"
        text={<Translation id="moduleSettings.advanced.authenticityChecks.device.title" />}
        description={
          <Translation id="moduleSettings.advanced.authenticityChecks.device.subtitle" />
        }
        accessibilityLabel={translate('moduleSettings.switchLabels.deviceCheck')}
        isChecked={useSelector(selectIsDeviceAuthenticityCheckEnabled)}
        onChange={(isOn) =>
          isOn
            ? dispatch(setDeviceAuthenticityCheckEnabled(true))
            : navigateTo(SettingsStackRoutes.TurnOffDeviceAuthenticityCheck)
        }
      />
    </Card>
  );
}

function ToggleFirmwareAuthenticityCheckCard() {
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const navigateTo = useSettingsNavigateTo();
  const openLink = useOpenLink();
  return (
    <Card>
      <TouchableSwitchRow
        icon="shieldCheck"
        text={<Translation id="moduleSettings.advanced.authenticityChecks.firmware.title" />}
        description={
          <Translation id="moduleSettings.advanced.authenticityChecks.firmware.subtitle" />
        }
        accessibilityLabel={translate('moduleSettings.switchLabels.firmwareCheck')}
        onLearnMorePress={() => openLink(HELP_CENTER_FIRMWARE_REVISION_CHECK_MOBILE)}
        isChecked={useSelector(selectIsFirmwareAuthenticityCheckEnabled)}
        onChange={(isOn) =>
          isOn
            ? dispatch(setCheckFirmwareAuthenticityEnabled(true))
            : navigateTo(SettingsStackRoutes.TurnOffFirmwareAuthenticityCheck)
        }
      />
    </Card>
  );
}

function ToggleAddressDisplayCard() {
  const dispatch = useDispatch();
  const { CHUNKED, ORIGINAL } = AddressDisplayOptions;
  return (
    <Card>
      <TouchableSwitchRow
        icon="slideshow"
        text={<Translation id="moduleSettings.advanced.addressDisplay.title" />}
        description={<Translation id="moduleSettings.advanced.addressDisplay.subtitle" />}
        isChecked={useSelector(selectAddressDisplayType) === CHUNKED}
        onChange={(isOn) => dispatch(setAddressDisplayType(isOn ? CHUNKED : ORIGINAL))}
        testID="@settings/address-display"
      />
    </Card>
  );
}

function ToggleTestnetsCard() {
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const toggle = (enabled: boolean) => {
    dispatch(toggleAreTestnetsEnabled());
    analytics.report({
      type: events.settingsTestnetNetworksToggleEvent.name,
      payload: { enabled },
    });
  };
  return (
    <Card>
      <TouchableSwitchRow
        icon="coinSlash"
        text={<Translation id="moduleSettings.advanced.testnets.title" />}
        description={<Translation id="moduleSettings.advanced.testnets.description" />}
        accessibilityLabel={translate('moduleSettings.switchLabels.testnets')}
        isChecked={useSelector(selectAreTestnetsEnabled)}
        onChange={toggle}
        testID="settings/testnets-touchable-row"
      />
    </Card>
  );
}

function ToggleNetworkReserveCheckCard() {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const toggle = (enabled: boolean) => {
    dispatch(setNetworkReserve(enabled));
    analytics.report({ type: events.settingsNetworkReserveToggleEvent.name, payload: { enabled } });
  };
  return (
    <Card>
      <TouchableSwitchRow
        icon="piggyBank"
        text={<Translation id="moduleSettings.advanced.networkReserve.title" />}
        description={<Translation id="moduleSettings.advanced.networkReserve.subtitle" />}
        isChecked={useSelector(selectIsNetworkReserveEnabled)}
        onChange={toggle}
        testID="@settings/network-reserve"
      />
    </Card>
  );
}

export const SettingsAdvancedScreen = () => (
  <SettingsPage title={<Translation id="moduleSettings.advanced.title" />}>
    <ToggleDeviceAuthenticityCheckCard />
    <ToggleFirmwareAuthenticityCheckCard />
    <ToggleAddressDisplayCard />
    <ToggleTestnetsCard />
    {useSelector(selectIsNetworkReserveSettingsVisible) && <ToggleNetworkReserveCheckCard />}
  </SettingsPage>
);
