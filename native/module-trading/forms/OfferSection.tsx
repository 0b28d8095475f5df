import { useServices } from '@velto-common/redux-utils';
import type { NearestLimit, QuotesFailure, TradeType, TradingQuote } from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  BannerInline,
  Box,
  Card,
  ListItemSkeleton,
  SectionHeader,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useEffect, useState } from 'react';
import { OfferRow } from '../sheets/OfferRow';
import { ProviderSheet } from '../sheets/ProviderSheet';

type OfferSectionProps<Quote extends TradingQuote> = {
  tradingType: TradeType;
  /** The best first, one for each provider. */
  offers: readonly Quote[];
  chosen: Quote | undefined;
  isLoading: boolean;
  failure: QuotesFailure | undefined;
  onRetry: () => void;
  onChoose: (quote: Quote) => void;
  /** Why nobody offers anything, with the amount as text. */
  limit?: { kind: NearestLimit['kind']; amount: string };
  /** Whether anything was asked for at all. */
  isAsked: boolean;
};

function useReportQuotes(type: TradeType, hasOffers: boolean) {
  const { analytics } = useServices(injectNativeAnalytics);
  useEffect(() => {
    if (hasOffers)
      analytics.report({ type: events.tradingQuoteReceivedEvent.name, payload: { type } });
  }, [analytics, type, hasOffers]);
  return () => analytics.report({ type: events.tradingCompareOffersEvent.name, payload: { type } });
}

/** The offer that the form goes on with; the others are a press away. */
export function OfferSection<Quote extends TradingQuote>({
  tradingType,
  offers,
  chosen,
  isLoading,
  failure,
  onRetry,
  onChoose,
  limit,
  isAsked,
}: OfferSectionProps<Quote>) {
  const [isOpen, setIsOpen] = useState(false);
  const reportComparison = useReportQuotes(tradingType, offers.length > 0);
  const open = () => {
    reportComparison();
    setIsOpen(true);
  };
  if (!isAsked) return null;
  if (failure)
    return (
      <BannerInline
        intent="critical"
        title={<Translation id={`moduleTrading.form.failures.${failure}`} />}
        buttonLabel={<Translation id="generic.buttons.tryAgain" />}
        onButtonPress={onRetry}
        testID="@trading/quotes-failed"
      />
    );
  if (isLoading)
    return (
      <Card noPadding testID="@trading/quotes-loading">
        <Box padding="sp16">
          <ListItemSkeleton />
        </Box>
      </Card>
    );
  if (!chosen)
    return (
      <BannerInline
        intent="neutral"
        title={
          limit ? (
            <Translation
              id={`moduleTrading.form.${limit.kind}`}
              values={{ amount: limit.amount }}
            />
          ) : (
            <Translation id="moduleTrading.form.noOffers" />
          )
        }
        testID="@trading/no-offers"
      />
    );
  return (
    <VStack spacing="sp8">
      <SectionHeader
        title={<Translation id="moduleTrading.form.offer" />}
        link={
          offers.length > 1 ? (
            <Translation id="moduleTrading.form.allOffers" values={{ count: offers.length }} />
          ) : undefined
        }
        onPressLink={open}
        testID="@trading/offers"
      />
      <Card noPadding testID="@trading/chosen-offer">
        <OfferRow quote={chosen} tradingType={tradingType} best={offers[0]} onPress={open} />
      </Card>
      <ProviderSheet
        tradingType={tradingType}
        quotes={offers}
        selectedQuote={chosen}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onQuoteSelect={onChoose}
      />
    </VStack>
  );
}
