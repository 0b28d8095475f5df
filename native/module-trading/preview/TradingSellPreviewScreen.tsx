import { StackActions, useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import {
  getChange,
  type SellQuote,
  selectSellSelectedSendAccount,
  selectTradingProviderCompanyName,
  selectTradingSellIsLoading,
  selectTradingSellSelectedQuote,
} from '@velto-common/trading';
import { Button, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader, TradingStackRoutes } from '@velto-native/navigation';
import { useSellAnalyticReportCallback } from '../reporting';
import { TradingAccountCard } from './accountCard';
import { TradingPreviewInfoCard } from './infoCards';
import { TradingPreviewErrorScreen } from './TradingPreviewErrorScreen';

const TEXTS = 'moduleTrading.tradingSellPreviewScreen';

export function SellFromAccountCard({ quote }: { quote: SellQuote }) {
  const account = useSelector(selectSellSelectedSendAccount);
  return (
    <TradingAccountCard
      account={account}
      cryptoId={quote.cryptoCurrency}
      amount={getChange(quote).fromValue}
      direction="from"
      title={<Translation id={`${TEXTS}.youPay`} />}
    />
  );
}

export const SellPreviewView = ({ quote }: { quote: SellQuote }) => (
  <VStack spacing="sp16">
    <SellFromAccountCard quote={quote} />
    <TradingPreviewInfoCard
      quote={quote}
      tradingType="sell"
      fiatAmountLabel={<Translation id={`${TEXTS}.youGet`} />}
    />
  </VStack>
);

export function useSellPreviewFlow() {
  const navigation = useNavigation();
  const quote = useSelector(selectTradingSellSelectedQuote);
  const account = useSelector(selectSellSelectedSendAccount);
  const isLoading = useSelector(selectTradingSellIsLoading);
  const report = useSellAnalyticReportCallback();
  const canProceed = !!quote && !!account && !isLoading;
  const continueToProvider = () => {
    if (!canProceed) return;
    report('transaction-preview', 'continue');
    // The way back leads to the form: an order that was begun isn't begun again.
    navigation.dispatch(StackActions.replace(TradingStackRoutes.TradingSellCompletion));
  };
  return { canProceed, isLoading, continueToProvider };
}

export function SellPreviewContinueButton({ companyName }: { companyName: string }) {
  const { canProceed, isLoading, continueToProvider } = useSellPreviewFlow();
  return (
    <Button
      isFullWidth
      iconRight="arrowSquareOut"
      isDisabled={!canProceed}
      isLoading={isLoading}
      onPress={continueToProvider}
      testID="@trading/sell-preview/continue-button"
    >
      <Translation id={`${TEXTS}.sellVia`} values={{ companyName }} />
    </Button>
  );
}

export function TradingSellPreviewScreen() {
  const quote = useSelector(selectTradingSellSelectedQuote);
  const companyName = useSelector((state) =>
    selectTradingProviderCompanyName(state, quote?.exchange, 'sell'),
  );
  if (!quote || !companyName)
    return <TradingPreviewErrorScreen screenName="TradingSellPreviewScreen" />;
  return (
    <Screen
      header={<ScreenHeader closeActionType="back" title={<Translation id={`${TEXTS}.title`} />} />}
      footer={<SellPreviewContinueButton companyName={companyName} />}
    >
      <SellPreviewView quote={quote} />
    </Screen>
  );
}
