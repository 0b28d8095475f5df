export { useCountdownTimer, useIsPastDeadline, useNow, useTimer } from './timers';
export { useAccessibilityFocus } from './useAccessibilityFocus';
export { useBackPress } from './useBackPress';
export { useDebounce, useDebouncedValue, usePreviousDefined } from './values';
export {
  selectAccountByKey,
  selectAccounts,
  selectAccountTransactions,
  selectAddressDisplayType,
  selectBaseCurrency,
  selectBitcoinAmountUnit,
  selectFiatRatesByFiatRateKey,
  selectIsAmountInSats,
  selectIsBaseCurrencyInSats,
  selectIsSpecificCoinDefinitionKnown,
  useDisplayBaseCurrency,
} from './wallet';
