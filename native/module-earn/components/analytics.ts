import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { AnalyticsEvent } from '@velto-common/analytics';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { DoubleViewName } from '@velto-native/forms';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback, useEffect, useRef } from 'react';

type Vault = { networkSymbol?: NetworkSymbol; vaultId?: string };

export function useYieldCurrencyToggleAnalytics({ networkSymbol, vaultId }: Vault) {
  const { analytics } = useServices(injectNativeAnalytics);
  return useCallback(
    (mode: DoubleViewName) =>
      analytics.report({
        type: events.yieldInteractionEvent.name,
        payload: {
          element: 'amount-currency-toggle',
          value: mode === 'secondary' ? 'fiat' : 'crypto',
          networkSymbol,
          vaultId,
        },
      }),
    [analytics, networkSymbol, vaultId],
  );
}

export const BACK_ACTIONS = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/**
 * Reports that the user went back from this screen. The function that it answers is called by a screen that
 * leaves by itself, as that is nobody's decision.
 */
export function useNavigateBackAnalytics(event: AnalyticsEvent, isEnabled = true): () => void {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const isFocused = useIsFocused();
  const latest = useRef({ event, isFocused });
  latest.current = { event, isFocused };
  const isSuppressed = useRef(false);
  useEffect(() => {
    if (isFocused) isSuppressed.current = false;
  }, [isFocused]);
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data: { action } }) => {
        const isHeard = isEnabled && latest.current.isFocused && !isSuppressed.current;
        if (isHeard && BACK_ACTIONS.includes(action.type)) analytics.report(latest.current.event);
      }),
    [navigation, analytics, isEnabled],
  );
  return useCallback(() => {
    isSuppressed.current = true;
  }, []);
}
