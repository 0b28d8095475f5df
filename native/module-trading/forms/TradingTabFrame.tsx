import { useNavigation } from '@react-navigation/native';
import { fetchCountryCodeThunk } from '@velto-common/geolocation';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  loadTradingCatalogueThunk,
  selectIsAmountInputActive,
  selectIsRegionRestricted,
  selectIsTradingCatalogueMissing,
  selectIsTradingCountryRefused,
  selectIsTradingTypeEnabled,
  selectTradingCountry,
  selectTradingEnvironment,
  type TradingType,
} from '@velto-common/trading';
import { BannerInline, IconButton, RowsCard, SegmentedControl, VStack } from '@velto-native/atoms';
import { DeviceManagerScreenHeader } from '@velto-native/device-manager';
import { Translation, useTranslate } from '@velto-native/intl';
import { RootStackRoutes, Screen, TradingStackRoutes } from '@velto-native/navigation';
import { useCountryName } from '@velto-native/trading-residence';
import { type ReactNode, useEffect, useState } from 'react';
import { WarningCard } from '../atoms';
import { Footer } from '../sheets/Footer';
import { RestrictionCard } from '../stack/guards';
import { TradingCountryRow } from './TradingCountry';
import { TradingTypeDisabled } from './TradingTypeDisabled';
import { TABS, useTradingTabs } from './tabs';

function TradingHeader() {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  return (
    <DeviceManagerScreenHeader>
      <IconButton
        iconName="clock"
        intent="neutral"
        priority="secondary"
        size="medium"
        accessibilityLabel={translate('moduleTrading.tradingScreen.history')}
        onPress={() =>
          navigation.navigate(RootStackRoutes.TradingStack, {
            screen: TradingStackRoutes.TradingHistoryList,
          })
        }
        testID="@trading/history"
      />
    </DeviceManagerScreenHeader>
  );
}

function TradingTabs() {
  const { activeTab, setActiveTab } = useTradingTabs();
  return (
    <SegmentedControl
      selectedValue={activeTab}
      onValueChange={setActiveTab}
      options={TABS.map((value) => ({
        value,
        label: <Translation id={`moduleTrading.tradingScreen.tabs.${value}`} />,
      }))}
      testID="@trading/tabs"
    />
  );
}

/** Developers read on which server they trade: nobody should take its trades for real ones. */
function EnvironmentBanner() {
  const name = useSelector(selectTradingEnvironment);
  return (
    name !== 'production' && (
      <BannerInline
        intent="warning"
        title={<Translation id="moduleTrading.tradingScreen.environment" values={{ name }} />}
        testID="@trading/environment"
      />
    )
  );
}

/** Some rules name the countries that may trade. */
function CountryRefusal() {
  const code = useSelector(selectTradingCountry);
  const country = useCountryName(code);
  return country ? (
    <WarningCard
      title={<Translation id="moduleTrading.form.countryRefused.title" values={{ country }} />}
    >
      <Translation id="moduleTrading.form.countryRefused.description" />
    </WarningCard>
  ) : (
    <WarningCard title={<Translation id="moduleTrading.form.countryRefused.unknownTitle" />}>
      <Translation id="moduleTrading.form.countryRefused.unknownDescription" />
    </WarningCard>
  );
}

/** The form would just seem dead without coins and offers, so it says that they are missing. */
function CatalogueFailure() {
  const dispatch = useDispatch();
  const isMissing = useSelector(selectIsTradingCatalogueMissing);
  const [isAsking, setIsAsking] = useState(false);
  if (!isMissing) return null;
  const retry = async () => {
    setIsAsking(true);
    await dispatch(loadTradingCatalogueThunk());
    setIsAsking(false);
  };
  return (
    <BannerInline
      intent="critical"
      title={<Translation id="moduleTrading.form.failures.silent" />}
      buttonLabel={<Translation id="generic.buttons.tryAgain" />}
      onButtonPress={retry}
      buttonProps={{ isLoading: isAsking }}
      testID="@trading/catalogue-failed"
    />
  );
}

/** Rules depend on the country. A guess by the network's address serves until the user names one. */
function useLocate(): void {
  const dispatch = useDispatch();
  const isCountryKnown = useSelector((state) => selectTradingCountry(state) !== undefined);
  useEffect(() => {
    if (!isCountryKnown) dispatch(fetchCountryCodeThunk());
  }, [dispatch, isCountryKnown]);
}

type TradingTabFrameProps = {
  type: TradingType;
  children: ReactNode;
  footer?: ReactNode;
};

/** The frame lies around each form, and stands in its place where there is nothing to trade. */
export function TradingTabFrame({ type, children, footer }: TradingTabFrameProps) {
  useLocate();
  const isTyping = useSelector(selectIsAmountInputActive);
  const isRestricted = useSelector(selectIsRegionRestricted);
  const isEnabled = useSelector((state) => selectIsTradingTypeEnabled(state, type));
  const isCountryRefused = useSelector(selectIsTradingCountryRefused);
  if (isRestricted)
    return (
      <Screen header={<TradingHeader />}>
        <RestrictionCard />
      </Screen>
    );
  const isOpen = isEnabled && !isCountryRefused;
  return (
    <Screen header={<TradingHeader />} footer={isOpen ? footer : undefined}>
      <VStack spacing="sp24" flex={1}>
        <EnvironmentBanner />
        {!isTyping && <TradingTabs />}
        {!isEnabled && <TradingTypeDisabled tradingType={type} />}
        {isEnabled && isCountryRefused && (
          <VStack spacing="sp16">
            <CountryRefusal />
            <RowsCard>
              <TradingCountryRow tradingType={type === 'concierge' ? 'buy' : type} />
            </RowsCard>
          </VStack>
        )}
        {isOpen && type !== 'concierge' && <CatalogueFailure />}
        {isOpen && children}
        {isOpen && (
          <VStack flex={1} justifyContent="flex-end">
            <Footer />
          </VStack>
        )}
      </VStack>
    </Screen>
  );
}
