import { redactNumericalSubstring, useDiscreetMode } from '@velto-native/atoms';
import { useCallback } from 'react';

/** For balances within a sentence, while the user wants no amounts to be seen. What is signed is never hidden. */
export function useHideFigures(): (text: string) => string {
  const { isDiscreetMode } = useDiscreetMode();
  return useCallback(
    (text) => (isDiscreetMode ? redactNumericalSubstring(text) : text),
    [isDiscreetMode],
  );
}
