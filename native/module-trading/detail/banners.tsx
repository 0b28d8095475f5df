import { useSelector } from '@velto-common/redux-utils';
import {
  selectIsNothingSent,
  selectIsOverdue,
  selectTradingProviderByNameAndTradeType,
  selectTradingProviderCompanyName,
  type TradeType,
  type TradingBuyTrade,
  type TradingTrade,
} from '@velto-common/trading';
import { BannerFull, BannerInline } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { getBuyTradeProgress, getSafeLink } from '../watching';

const texts = 'moduleTrading.tradeHistory.detail';

export const TradingHistoryDetailBuyPaymentBanner = ({ trade }: { trade: TradingBuyTrade }) =>
  getBuyTradeProgress(trade.data.status) === 'customerAction' ? (
    <BannerFull
      intent="info"
      iconName="arrowSquareOut"
      title={<Translation id={`${texts}.paymentInterruptionBanner.title`} />}
      description={<Translation id={`${texts}.paymentInterruptionBanner.description`} />}
      testID="@trading-history/detail/payment-interruption-banner"
    />
  ) : null;

/** The words "under way" and "failed" both leave open whether coins have left: here they haven't. */
export function NothingSentBanner({ trade }: { trade: TradingTrade }) {
  const isNothingSent = useSelector((state) => selectIsNothingSent(state, trade));
  return isNothingSent ? (
    <BannerInline
      intent="info"
      title={<Translation id={`${texts}.nothingSent`} />}
      testID="@trading-history/detail/nothing-sent"
    />
  ) : null;
}

/** A provider that has forgotten an order says nothing more of it, and "under way" would stand there for ever. */
export function OverdueBanner({ trade }: { trade: TradingTrade }) {
  const { tradeType, data } = trade;
  const isOverdue = useSelector((state) => selectIsOverdue(state, trade));
  const companyName = useSelector((state) =>
    selectTradingProviderCompanyName(state, data.exchange, tradeType),
  );
  return isOverdue ? (
    <BannerInline
      intent="warning"
      title={
        <Translation id={`${texts}.overdue`} values={{ provider: companyName ?? data.exchange }} />
      }
      testID="@trading-history/detail/overdue"
    />
  ) : null;
}

type SupportBannerProps = { providerName?: string; tradeType: TradeType };

export function TradingHistoryDetailSupportBanner({ providerName, tradeType }: SupportBannerProps) {
  const openLink = useOpenLink();
  const provider = useSelector((state) =>
    selectTradingProviderByNameAndTradeType(state, providerName, tradeType),
  );
  const name = provider?.companyName ?? providerName;
  const link = getSafeLink(provider?.supportUrl);
  if (!name || !link) return null;
  return (
    <BannerInline
      intent="neutral"
      iconName="question"
      title={<Translation id={`${texts}.supportBanner.title`} />}
      buttonLabel={
        <Translation id={`${texts}.actionButton.contactProvider`} values={{ providerName: name }} />
      }
      buttonProps={{ priority: 'secondary', testID: '@trading-history/detail/support/button' }}
      onButtonPress={() => openLink(link)}
      testID="@trading-history/detail/support"
    />
  );
}
