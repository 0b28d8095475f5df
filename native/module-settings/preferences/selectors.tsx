// Each choice counts as soon as it is made.
import { type BaseCurrencyCode, baseCurrencies } from '@korvel/blockchain-link-types';
import { AmountUnit } from '@korvel/messages';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { UNIT_ABBREVIATIONS } from '@velto-common/wallet-constants';
import {
  selectBaseCurrency,
  selectBitcoinAmountUnit,
  setBaseCurrency,
  setBitcoinAmountUnits,
} from '@velto-common/wallet-settings';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Select } from '@velto-native/atoms';
import {
  type AppLocaleCode,
  LANGUAGES,
  selectAppLocaleCode,
  setAppLocaleCode,
  Translation,
  type TranslationKey,
  useTranslate,
} from '@velto-native/intl';
import { PreferencesSettingsCard } from './PreferencesSettingsCard';

const languageItems: { value: AppLocaleCode; label: string }[] = [
  { value: 'system', label: 'System' }, // the same in every language, for who can't read this one
  ...Object.entries(LANGUAGES).map(([code, { name }]) => ({
    value: code as AppLocaleCode,
    label: name,
  })),
];

export function LanguageSelector() {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const id: TranslationKey = 'moduleSettings.preferences.languageLabel';
  return (
    <PreferencesSettingsCard iconName="translate" title={<Translation id={id} />}>
      <Select
        labelType="noLabel"
        title={translate(id)}
        items={languageItems}
        value={useSelector(selectAppLocaleCode)}
        onSelectItem={(code) => dispatch(setAppLocaleCode(code))}
        testID="@settings/localization/language-selector"
      />
    </PreferencesSettingsCard>
  );
}

type FiatCurrency = { code: BaseCurrencyCode; label: string };

export const transformFiatCurrencyToSelectItem = ({ code, label }: FiatCurrency) => ({
  value: code,
  label: `${code.toUpperCase()} · ${label}`,
});

const currencyItems = Object.values(baseCurrencies).map(transformFiatCurrencyToSelectItem);

export function CurrencySelector() {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const id: TranslationKey = 'moduleSettings.preferences.fiatCurrencyLabel';
  const choose = (localCurrency: BaseCurrencyCode) => {
    dispatch(setBaseCurrency(localCurrency));
    analytics.report({
      type: events.settingsChangeCurrencyEvent.name,
      payload: { localCurrency },
    });
  };
  return (
    <PreferencesSettingsCard iconName="coins" title={<Translation id={id} />}>
      <Select
        labelType="noLabel"
        title={translate(id)}
        items={currencyItems}
        value={useSelector(selectBaseCurrency)}
        onSelectItem={choose}
        testID="@settings/localization/currency-selector"
      />
    </PreferencesSettingsCard>
  );
}

const unitItems = [
  { value: AmountUnit.BITCOIN, label: 'Bitcoin' },
  { value: AmountUnit.SATOSHI, label: 'Satoshis' },
];

export function BitcoinUnitsSelector() {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const id: TranslationKey = 'moduleSettings.preferences.bitcoinUnitsLabel';
  const choose = (unit: AmountUnit) => {
    dispatch(setBitcoinAmountUnits(unit));
    analytics.report({
      type: events.settingsChangeBtcUnitEvent.name,
      payload: { bitcoinUnit: UNIT_ABBREVIATIONS[unit] },
    });
  };
  return (
    <PreferencesSettingsCard iconName="currencyBtc" title={<Translation id={id} />}>
      <Select
        labelType="noLabel"
        title={translate(id)}
        items={unitItems}
        value={useSelector(selectBitcoinAmountUnit)}
        onSelectItem={choose}
        testID="@settings/localization/bitcoin-units-selector"
      />
    </PreferencesSettingsCard>
  );
}
