import { useSelector } from '@velto-common/redux-utils';
import {
  selectIsTradingCountrySet,
  selectIsTradingResidenceSelectionAvailable,
  selectTradingResidence,
} from '@velto-common/trading';
import { CompactCardWithIconLayout } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { SettingsStackRoutes } from '@velto-native/navigation';
import { useCountryName } from '@velto-native/trading-residence';
import { useSettingsNavigateTo } from '../useSettingsNavigateTo';

/** Stands out until the country is chosen. */
export function TradingSettingsCard() {
  const navigateTo = useSettingsNavigateTo();
  const isSet = useSelector(selectIsTradingCountrySet);
  const country = useCountryName(useSelector(selectTradingResidence).country);
  if (!useSelector(selectIsTradingResidenceSelectionAvailable)) return null;
  const id = 'moduleSettings.items.general.trading';
  return (
    <CompactCardWithIconLayout
      noShadow
      icon="arrowsLeftRight"
      variant={isSet ? 'normal' : 'primary'}
      title={<Translation id={isSet ? `${id}.title` : `${id}.titleInactive`} />}
      subtitle={country ?? <Translation id={`${id}.${isSet ? 'subtitle' : 'subtitleInactive'}`} />}
      onPress={() => navigateTo(SettingsStackRoutes.SettingsTradingLocation)}
      testID="@settings/trading"
    />
  );
}
