import { exhaustive } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import {
  type ExchangeIssue,
  getSimulatedReceiveAmount,
  selectTradingExchange,
  useExchangeIssue as useIssue,
} from '@velto-common/trading';
import { localizePercentage } from '@velto-common/wallet-utils';
import { BannerFull, CheckRow } from '@velto-native/atoms';
import { selectLocale, Translation } from '@velto-native/intl';
import { useEffect } from 'react';
import { type ExchangeIssueName, useExchangeIssueAnalyticReportCallback } from '../reporting';
import { useDexExchangeTxSimulation, useDexSimulationOptions } from './receiveAmount';

export const useExchangeIssue = () => useIssue(useDexSimulationOptions());

export function getTradingExchangeIssue(
  issue: ExchangeIssue | null | undefined,
): ExchangeIssueName | undefined {
  if (!issue) return undefined;
  switch (issue.type) {
    case 'price-impact':
      return `price-impact-${issue.severity}`;
    case 'high-risk':
    case 'high-risk-with-price-impact':
    case 'slippage-too-low':
      return issue.type;
    default:
      return exhaustive(issue);
  }
}

type Shown = {
  issue: ExchangeIssue | null | undefined;
  isSimulationLoading: boolean;
  isSimulation: boolean;
};

/** Each issue that the user has been shown is told once. */
export function useExchangeIssueAnalytics({ issue, isSimulationLoading, isSimulation }: Shown) {
  const report = useExchangeIssueAnalyticReportCallback();
  const name = getTradingExchangeIssue(issue);
  useEffect(() => {
    if (!isSimulationLoading && name) report(name, isSimulation);
  }, [name, isSimulationLoading, isSimulation, report]);
}

/** Such a swap can't be signed at all, whatever the user would accept. */
type SwapObstacle = 'nothing' | 'untold';

export function useSwapObstacle(): SwapObstacle | undefined {
  const { swap, selectedQuote } = useSelector(selectTradingExchange);
  const { isEnabled, isLoading, data } = useDexExchangeTxSimulation();
  if (!swap || swap.orderId !== selectedQuote?.orderId || isLoading) return undefined;
  const isTriedOut = isEnabled && data?.payload.simulation.status === 'Success';
  const brings = getSimulatedReceiveAmount(data, selectedQuote.receive);
  if (isTriedOut && brings === null) return 'nothing';
  return swap.least === undefined && brings === null ? 'untold' : undefined;
}

const TEXTS = 'moduleTrading.issues';

type ExchangeIssueBannerProps = {
  issue: ExchangeIssue | null | undefined;
  obstacle: SwapObstacle | undefined;
  isAccepted: boolean;
  onAcceptedChange: (isAccepted: boolean) => void;
};

/** A danger waits for the user's own word. */
export function ExchangeIssueBanner({
  issue,
  obstacle,
  isAccepted,
  onAcceptedChange,
}: ExchangeIssueBannerProps) {
  const locale = useSelector(selectLocale);
  const type = obstacle ?? issue?.type;
  if (!type) return null;
  const deviation = issue && 'deviation' in issue ? issue.deviation : 0;
  const share = localizePercentage({ valueInFraction: deviation, locale, numDecimals: 0 });
  const isCritical = obstacle !== undefined || issue?.severity === 'critical';
  return (
    <BannerFull
      intent={isCritical ? 'critical' : 'warning'}
      title={<Translation id={`${TEXTS}.${type}.title`} values={{ share }} />}
      description={<Translation id={`${TEXTS}.${type}.description`} values={{ share }} />}
      testID={`@trading/issue/${type}`}
    >
      {!obstacle && issue?.severity === 'critical' && (
        <CheckRow isChecked={isAccepted} onChange={onAcceptedChange} testID="@trading/accept-risk">
          <Translation id={`${TEXTS}.accept`} />
        </CheckRow>
      )}
    </BannerFull>
  );
}
