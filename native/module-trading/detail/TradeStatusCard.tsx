import { useSelector } from '@velto-common/redux-utils';
import {
  hasFailed,
  selectAreCoinsKept,
  selectTradingProviderCompanyName,
  type TradingTrade,
} from '@velto-common/trading';
import { Card, type Step, StepList, TextButton } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import type { ReactNode } from 'react';
import {
  getSafeLink,
  getStepState,
  getTradeProgress,
  getTradeStatusUrl,
  type TradeProgressStage,
  type TradeStepState,
} from '../watching';

const texts = 'moduleTrading.tradeHistory.detail.steps';

export const TradeStatusCard = ({ children }: { children: ReactNode }) => (
  <Card testID="@trading-history/detail/status-stepper">{children}</Card>
);

const STAGES: TradeProgressStage[] = ['customerAction', 'providerProcessing', 'completed'];

const states: Record<TradeStepState, Step['state']> = {
  completed: 'done',
  active: 'active',
  pending: 'open',
};

/**
 * A trade that has failed takes no further step. Whether somebody has paid for a purchase that came to nothing, the provider
 * alone knows.
 */
function useStages(trade: TradingTrade): TradeProgressStage[] {
  const areCoinsKept = useSelector((state) => selectAreCoinsKept(state, trade));
  if (!hasFailed(trade)) return STAGES;
  if (areCoinsKept) return ['customerAction'];
  return trade.tradeType === 'buy'
    ? ['providerProcessing']
    : ['customerAction', 'providerProcessing'];
}

/** The steps tell whose turn it is, and where to look. */
export function TradeSteps({ trade }: { trade: TradingTrade }) {
  const { tradeType, data } = trade;
  const openLink = useOpenLink();
  const { translate } = useTranslate();
  const provider =
    useSelector((state) => selectTradingProviderCompanyName(state, data.exchange, tradeType)) ??
    data.exchange;
  const progress = getTradeProgress(trade);
  const link = getSafeLink(getTradeStatusUrl(trade));
  // The link of an unpaid purchase leads to the same page.
  const isLinkShown = link && !(tradeType === 'buy' && progress === 'customerAction');
  const stages = useStages(trade);
  return (
    <TradeStatusCard>
      <StepList
        steps={stages.map((step, place): Step => {
          const state = getStepState({ progress, step });
          const isFailed = hasFailed(trade) && place === stages.length - 1;
          return {
            title: translate(`${texts}.${tradeType}.${step}`, { provider }),
            state: isFailed ? 'failed' : states[state],
            children: isLinkShown && step === (stages[1] ?? stages[0]) && (
              <TextButton
                size="small"
                iconRight="arrowUpRight"
                style={{ alignSelf: 'flex-start', paddingTop: 4 }}
                onPress={() => openLink(link)}
                testID="@trading-history/detail/status-link"
              >
                <Translation id={`${texts}.statusLink`} values={{ provider }} />
              </TextButton>
            ),
          };
        })}
      />
    </TradeStatusCard>
  );
}
