// The forms of all trades are made of these parts.
export {
  AmountField,
  CRYPTO_MAX_FORM_TYPE,
  MOST_COIN_DECIMALS,
  useInputFieldControls,
} from './amountInputs';
export { ConciergeAlert } from './ConciergeAlert';
export { emptyFields, useResidence } from './formFields';
export { MoneyField } from './MoneyField';
export { useFollowOffer, useMoneyFields, useMoneyForm, useMoneyQuestion } from './moneyForm';
export { OfferSection } from './OfferSection';
export { Picker } from './Picker';
export { ReceiveAccountRow } from './ReceiveAccountRow';
export { ReceiveCoinPicker } from './ReceiveCoinPicker';
export { getReceiveAccountAddressText, isFullySelectedReceiveAccount } from './receiveAccounts';
export {
  TradingCountryRow,
  TradingCountrySubdivisionPickerButton,
  useResidenceInForm,
} from './TradingCountry';
export { TradingTabFrame } from './TradingTabFrame';
export { useTradingTabs } from './tabs';
export { useFocusedValueWatch } from './useFocusedValueWatch';
export { useOffers } from './useOffers';
export { useSaveTyped } from './useSaveTyped';
