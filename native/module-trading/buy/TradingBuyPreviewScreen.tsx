import { useSelector } from '@velto-common/redux-utils';
import {
  type BuyQuote,
  getChange,
  selectBuySelectedReceiveAccount,
  selectIsTradingBuyOfferRenewed,
  selectTradingBuy,
  selectTradingBuySelectedQuote,
  selectTradingCoinSymbolByCryptoId,
  selectTradingProviderCompanyName,
} from '@velto-common/trading';
import { BannerInline, Button, Card, SectionHeader, VStack } from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { useEffect } from 'react';
import { useTradeAmounts } from '../atoms';
import { getReceiveAccountAddressText } from '../forms';
import { TradingAccountCard, TradingPreviewErrorScreen, TradingPreviewInfoCard } from '../preview';
import { useBuyAnalyticsStepReport } from '../reporting';
import { useBuyPreviewFlow } from './useBuyPreviewFlow';

const TEXTS = 'moduleTrading.tradingBuyPreviewScreen';

type OfQuote = { quote: BuyQuote };
type Flow = ReturnType<typeof useBuyPreviewFlow>;

export const BuyGeneralErrorScreen = () => (
  <TradingPreviewErrorScreen screenName="TradingBuyPreviewScreen" />
);

export function BuyPreviewReceiveCard({ quote }: OfQuote) {
  const receive = useSelector(selectBuySelectedReceiveAccount);
  return (
    <TradingAccountCard
      title={<Translation id={`${TEXTS}.youGet`} />}
      account={receive?.account}
      cryptoId={quote.receiveCurrency}
      amount={getChange(quote).toValue}
      direction="to"
      testID="@trading/buy-preview/receive"
    />
  );
}

export const BuyPreviewInfoCard = ({ quote }: OfQuote) => (
  <TradingPreviewInfoCard
    quote={quote}
    tradingType="buy"
    fiatAmountLabel={<Translation id={`${TEXTS}.youPay`} />}
  />
);

function ReceiveAddress({ companyName }: { companyName: string }) {
  const address = getReceiveAccountAddressText(useSelector(selectBuySelectedReceiveAccount));
  return (
    address && (
      <VStack spacing="sp8">
        <SectionHeader title={<Translation id={`${TEXTS}.address`} values={{ companyName }} />} />
        <Card testID="@trading/buy-preview/address">
          <AddressGrid variant="body-md-strong" address={address} />
        </Card>
      </VStack>
    )
  );
}

const problemTexts = {
  reserve: 'obstacles.reserve',
  trustLine: 'obstacles.trustLine',
  'device-compromised': 'obstacles.compromised',
  'foreign-address': 'obstacles.foreign',
  'not-confirmed': 'obstacles.notConfirmed',
  noReceiver: 'obstacles.noReceiver',
  blocked: 'blocked',
  refused: 'refused',
  notOrdered: 'notOrdered',
} as const;

type ProblemProps = OfQuote & { companyName: string; flow: Flow };

function Problem({ quote, companyName, flow: { problem, obstacle } }: ProblemProps) {
  const { writeCoins } = useTradeAmounts();
  const coin = useSelector((state) =>
    selectTradingCoinSymbolByCryptoId(state, quote.receiveCurrency),
  );
  const isReceiverKnown = useSelector(selectBuySelectedReceiveAccount) !== undefined;
  const hasFailed = useSelector((state) => !!selectTradingBuy(state).lastErrorMessage);
  const type = isReceiverKnown
    ? (obstacle?.type ?? problem ?? (hasFailed ? 'notOrdered' : undefined))
    : 'noReceiver';
  if (!type) return null;
  const amount =
    obstacle?.type === 'reserve' ? writeCoins(quote.receiveCurrency, obstacle.amount) : '';
  return (
    <BannerInline
      intent={type === 'blocked' ? 'warning' : 'critical'}
      title={
        <Translation
          id={`${TEXTS}.${problemTexts[type]}`}
          values={{ companyName, coin: coin ?? '', amount }}
        />
      }
      testID="@trading/buy-preview/problem"
    />
  );
}

type ContinueButtonProps = {
  companyName: string;
  flow: Pick<Flow, 'confirmTrade' | 'canProceed' | 'isLoading'>;
};

export const BuyPreviewContinueButton = ({
  companyName,
  flow: { confirmTrade, canProceed, isLoading },
}: ContinueButtonProps) => (
  <Button
    isFullWidth
    iconRight="arrowSquareOut"
    isDisabled={!canProceed}
    isLoading={isLoading}
    onPress={confirmTrade}
    testID="@trading/buy-preview/continue-button"
  >
    <Translation id={`${TEXTS}.buyVia`} values={{ companyName }} />
  </Button>
);

function BuyPreview({ quote, companyName }: OfQuote & { companyName: string }) {
  const flow = useBuyPreviewFlow();
  const isRenewed = useSelector(selectIsTradingBuyOfferRenewed);
  const report = useBuyAnalyticsStepReport('buy-preview');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a visit, however often the offer changes
  useEffect(() => report('visit'), []);
  return (
    <Screen
      header={<ScreenHeader closeActionType="back" title={<Translation id={`${TEXTS}.title`} />} />}
      footer={<BuyPreviewContinueButton companyName={companyName} flow={flow} />}
    >
      <VStack spacing="sp24">
        {isRenewed && (
          <BannerInline
            intent="warning"
            title={<Translation id={`${TEXTS}.renewed`} />}
            testID="@trading/buy-preview/renewed"
          />
        )}
        {flow.isComparing && (
          <BannerInline
            intent="info"
            title={<Translation id={`${TEXTS}.confirmOnDevice`} />}
            testID="@trading/buy-preview/compare"
          />
        )}
        <Problem quote={quote} companyName={companyName} flow={flow} />
        <BuyPreviewReceiveCard quote={quote} />
        <ReceiveAddress companyName={companyName} />
        <BuyPreviewInfoCard quote={quote} />
        <BannerInline
          intent="info"
          iconName="arrowSquareOut"
          title={<Translation id={`${TEXTS}.payThere`} values={{ companyName }} />}
        />
      </VStack>
    </Screen>
  );
}

export function TradingBuyPreviewScreen() {
  const quote = useSelector(selectTradingBuySelectedQuote);
  const companyName = useSelector((state) =>
    selectTradingProviderCompanyName(state, quote?.exchange, 'buy'),
  );
  return quote && companyName ? (
    <BuyPreview quote={quote} companyName={companyName} />
  ) : (
    <BuyGeneralErrorScreen />
  );
}
