/*
 * Provides hooks that return functions for reporting the steps of buying, selling and exchanging.
 * The buy and sell hooks join a quote, passed in or selected in the store, with its coin info and
 * add the resulting details to each report. Exchange reports carry the step and action alone.
 * Other hooks fix the step in advance or choose the function by trade type.
 */
import { useSelector, useServices } from '@velto-common/redux-utils';
import {
  type BuyQuote,
  type SellQuote,
  selectTradingBuySelectedQuote,
  selectTradingCoinInfoByCryptoId,
  selectTradingSellSelectedQuote,
  type TradingType,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useCallback, useMemo } from 'react';
import { getAnalyticsTradingBuyPayload, getAnalyticsTradingSellPayload } from './payloads';

export type FlowAction = 'visit' | 'continue' | 'cancel' | 'retry';
export type ReportStep = (step: string, action: FlowAction) => void;

type BuyStep = 'buy-form' | 'account-selection' | 'buy-preview';
type BuyAction = Exclude<FlowAction, 'retry'>;

/**
 * A quote passed in wins over the one selected in the store, so a screen can report on a trade
 * that isn't the current selection.
 */
export function useBuyAnalyticReportCallback(given?: BuyQuote) {
  const { analytics } = useServices(injectNativeAnalytics);
  const selected = useSelector(selectTradingBuySelectedQuote);
  const quote = given ?? selected;
  const coinInfo = useSelector((state) =>
    selectTradingCoinInfoByCryptoId(state, quote?.receiveCurrency),
  );
  // The memo keeps the details the same object until the quote or coin changes. Without it the
  // returned function would be new in each render, and effects that depend on it would run again.
  const details = useMemo(
    () => getAnalyticsTradingBuyPayload({ quote, coinInfo }),
    [quote, coinInfo],
  );
  // While the details are null, spreading them adds nothing, so the step and action are still
  // reported.
  return useCallback(
    (step: BuyStep, action: BuyAction) =>
      analytics.report({
        type: events.tradingBuyEvent.name,
        payload: { step, action, ...details },
      }),
    [analytics, details],
  );
}

/**
 * Works like the buy hook, but looks the coin up by the currency that is sold and accepts a free
 * step name and "retry".
 */
export function useSellAnalyticReportCallback(given?: SellQuote): ReportStep {
  const { analytics } = useServices(injectNativeAnalytics);
  const selected = useSelector(selectTradingSellSelectedQuote);
  const quote = given ?? selected;
  const coinInfo = useSelector((state) =>
    selectTradingCoinInfoByCryptoId(state, quote?.cryptoCurrency),
  );
  const details = useMemo(
    () => getAnalyticsTradingSellPayload({ quote, coinInfo }),
    [quote, coinInfo],
  );
  return useCallback(
    (step, action) =>
      analytics.report({
        type: events.tradingSellEvent.name,
        payload: { step, action, ...details },
      }),
    [analytics, details],
  );
}

export function useExchangeAnalyticReportCallback(): ReportStep {
  const { analytics } = useServices(injectNativeAnalytics);
  return useCallback(
    (step, action) =>
      analytics.report({ type: events.tradingExchangeEvent.name, payload: { step, action } }),
    [analytics],
  );
}

/**
 * Fixes the step, so a screen passes just the action. The quote is the one selected in the store.
 */
export function useBuyAnalyticsStepReport(step: BuyStep) {
  const report = useBuyAnalyticReportCallback();
  return useCallback((action: BuyAction) => report(step, action), [report, step]);
}

export function useExchangeAnalyticsStepReport(step: string) {
  const report = useExchangeAnalyticReportCallback();
  return useCallback((action: FlowAction) => report(step, action), [report, step]);
}

/**
 * Being a constant outside the hook, this function keeps its identity between renders, as the
 * memoized callbacks built on it need.
 */
const reportNothing: ReportStep = () => {};

/**
 * Both hooks run whatever the type is, because React doesn't allow conditional hooks; the type
 * just picks a result. For "buy" or no type the function reports nothing, so purchases have to use
 * the buy hook.
 */
export function useTradingAnalyticReportCallback(type: TradingType | undefined): ReportStep {
  const exchange = useExchangeAnalyticReportCallback();
  const sell = useSellAnalyticReportCallback();
  if (type === 'exchange') return exchange;
  return type === 'sell' ? sell : reportNothing;
}

export type ExchangeIssueName =
  | 'price-impact-warning'
  | 'price-impact-critical'
  | 'high-risk'
  | 'high-risk-with-price-impact'
  | 'slippage-too-low';

/**
 * Issues go out as an event type of their own, apart from the steps of an exchange, and the caller
 * says whether the issue came from a simulation.
 */
export function useExchangeIssueAnalyticReportCallback() {
  const { analytics } = useServices(injectNativeAnalytics);
  return useCallback(
    (issue: ExchangeIssueName, isSimulation: boolean) =>
      analytics.report({
        type: events.tradingExchangeIssueEvent.name,
        payload: { issue, isSimulation },
      }),
    [analytics],
  );
}
