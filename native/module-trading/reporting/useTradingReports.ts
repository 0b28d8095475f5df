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

/** Reports a step of a flow, with the quote that it is about. */
function useReport(type: string, details: object | null): ReportStep {
  const { analytics } = useServices(injectNativeAnalytics);
  return useCallback(
    (step, action) => analytics.report({ type, payload: { step, action, ...details } } as never),
    [analytics, type, details],
  );
}

export function useBuyAnalyticReportCallback(given?: BuyQuote): ReportStep {
  const selected = useSelector(selectTradingBuySelectedQuote);
  const quote = given ?? selected;
  const coinInfo = useSelector((state) =>
    selectTradingCoinInfoByCryptoId(state, quote?.receiveCurrency),
  );
  const details = useMemo(
    () => getAnalyticsTradingBuyPayload({ quote, coinInfo }),
    [quote, coinInfo],
  );
  return useReport(events.tradingBuyEvent.name, details);
}

export function useSellAnalyticReportCallback(given?: SellQuote): ReportStep {
  const selected = useSelector(selectTradingSellSelectedQuote);
  const quote = given ?? selected;
  const coinInfo = useSelector((state) =>
    selectTradingCoinInfoByCryptoId(state, quote?.cryptoCurrency),
  );
  const details = useMemo(
    () => getAnalyticsTradingSellPayload({ quote, coinInfo }),
    [quote, coinInfo],
  );
  return useReport(events.tradingSellEvent.name, details);
}

export const useExchangeAnalyticReportCallback = (): ReportStep =>
  useReport(events.tradingExchangeEvent.name, null);

const bind = (report: ReportStep, step: string) => (action: FlowAction) => report(step, action);

export function useBuyAnalyticsStepReport(step: string) {
  const report = useBuyAnalyticReportCallback();
  return useMemo(() => bind(report, step), [report, step]);
}

export function useExchangeAnalyticsStepReport(step: string) {
  const report = useExchangeAnalyticReportCallback();
  return useMemo(() => bind(report, step), [report, step]);
}

const reportNothing: ReportStep = () => {};

export function useTradingAnalyticReportCallback(type: TradingType | undefined): ReportStep {
  const exchange = useExchangeAnalyticReportCallback();
  const sell = useSellAnalyticReportCallback();
  if (type === 'exchange') return exchange;
  return type === 'sell' ? sell : reportNothing;
}

export function useExchangeIssueAnalyticReportCallback() {
  const { analytics } = useServices(injectNativeAnalytics);
  return useCallback(
    (issue: string, isSimulation: boolean) =>
      analytics.report({
        type: events.tradingExchangeIssueEvent.name,
        payload: { issue, isSimulation },
      } as never),
    [analytics],
  );
}
