import type { TradingType } from '@velto-common/trading';
import { Translation, useTranslate } from '@velto-native/intl';
import { WarningCard } from '../atoms';

/** The maker can switch off each kind of trade. */
export function TradingTypeDisabled({ tradingType }: { tradingType: TradingType }) {
  const { translate } = useTranslate();
  return (
    <WarningCard
      title={
        <Translation
          id="tradingAtoms.error.tradingTypeDisabledTitle"
          values={{ tradingType: translate(`moduleTrading.tradingScreen.tabs.${tradingType}`) }}
        />
      }
    />
  );
}
