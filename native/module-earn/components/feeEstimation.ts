import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback, useEffect, useRef, useState } from 'react';

/** Keeps a failure for the amount that it belongs to: a new amount starts without it. */
export function useEarnFeeEstimationError(contextKey: string) {
  const [failedKey, setFailedKey] = useState<string>();
  const [feeEstimationRetryKey, setRetryKey] = useState(0);
  const setHasFeeEstimationError = useCallback(
    (hasError: boolean) => setFailedKey(hasError ? contextKey : undefined),
    [contextKey],
  );
  const retryFeeEstimation = useCallback(() => {
    setFailedKey(undefined);
    setRetryKey((count) => count + 1);
  }, []);
  return {
    feeEstimationRetryKey,
    hasFeeEstimationError: failedKey === contextKey,
    retryFeeEstimation,
    setHasFeeEstimationError,
  };
}

type FeeAnalyticsOptions = {
  contextKey: string;
  flow: string;
  networkSymbol?: NetworkSymbol;
  isEnabled: boolean;
  hasEstimationError: boolean;
  isFeeUnavailable: boolean;
  isReady: boolean;
  retry: () => void;
};

/**
 * Reports when fees can't be had, and when they can again. The function that it answers takes the place of
 * `retry`.
 */
export function useEarnFeeAnalytics({
  contextKey,
  flow,
  networkSymbol,
  isEnabled,
  hasEstimationError,
  isFeeUnavailable,
  isReady,
  retry,
}: FeeAnalyticsOptions): () => void {
  const { analytics } = useServices(injectNativeAnalytics);
  const record = useRef<{ key: string; phase: 'initial' | 'failed' | 'retrying' }>({
    key: contextKey,
    phase: 'initial',
  });
  const report = useCallback(
    (element: string) =>
      analytics.report({
        type: events.yieldInteractionEvent.name,
        payload: { element, value: flow, networkSymbol },
      }),
    [analytics, flow, networkSymbol],
  );
  const hasFailed = hasEstimationError || isFeeUnavailable;
  useEffect(() => {
    if (record.current.key !== contextKey) record.current = { key: contextKey, phase: 'initial' };
    if (!isEnabled) return;
    const { phase } = record.current;
    if (hasFailed && phase !== 'failed') {
      report(hasEstimationError ? 'fee-estimation-error-banner' : 'fee-unavailable-banner');
      record.current.phase = 'failed';
    } else if (!hasFailed && isReady && phase !== 'initial') {
      report('fee-estimation-recovered');
      record.current.phase = 'initial';
    }
  }, [contextKey, isEnabled, hasFailed, hasEstimationError, isReady, report]);
  return useCallback(() => {
    const { key, phase } = record.current;
    if (isEnabled && key === contextKey && phase === 'failed') {
      report('fee-estimation-retry');
      record.current.phase = 'retrying';
    }
    retry();
  }, [contextKey, isEnabled, report, retry]);
}
