import { type RouteProp, useRoute } from '@react-navigation/native';
import type { TradingType } from '@velto-common/trading';
import type { AppTabsParamList, AppTabsRoutes } from '@velto-native/navigation';
import { type ComponentType, useEffect } from 'react';
import { BuyForm } from './buy/BuyForm';
import { ConciergeForm } from './concierge/ConciergeForm';
import { ExchangeForm } from './exchange';
import { useTradingTabs } from './forms';
import { SellForm } from './sell';
import { TradingMetadataProvider } from './stack/metadata';

const forms: Partial<Record<TradingType, ComponentType>> = {
  buy: BuyForm,
  sell: SellForm,
  exchange: ExchangeForm,
  concierge: ConciergeForm,
};

/** The Trading tab. Each form brings its own footer, so each draws the whole screen. */
export function TradingScreen() {
  const { params } = useRoute<RouteProp<AppTabsParamList, AppTabsRoutes.Trading>>();
  const { activeTab, setActiveTab } = useTradingTabs();
  // Whoever leads here may say what for; from then on the user chooses.
  useEffect(() => {
    if (params?.tradingType) setActiveTab(params.tradingType);
  }, [params, setActiveTab]);
  const TradingForm = forms[activeTab] ?? BuyForm;
  return (
    <TradingMetadataProvider>
      <TradingForm />
    </TradingMetadataProvider>
  );
}
