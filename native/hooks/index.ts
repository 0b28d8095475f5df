export { useCountdownTimer, useIsPastDeadline, useNow, useTimer } from './timers';
export { useBackPress } from './useBackPress';
export { useDebounce, useDebouncedValue, usePreviousDefined } from './values';
