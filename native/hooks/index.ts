export { useCountdownTimer, useIsPastDeadline, useNow, useTimer } from './timers';
export { useAccessibilityFocus } from './useAccessibilityFocus';
export { useBackPress } from './useBackPress';
export { useIsThere } from './useIsThere';
export { useDebounce, useDebouncedValue } from './values';
export { selectAccountTransactions, useDisplayBaseCurrency } from './wallet';
