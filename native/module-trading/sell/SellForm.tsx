import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { type SellRequest, selectTradingSendCoin, tradingSellActions } from '@velto-common/trading';
import { Button, RowsCard, VStack } from '@velto-native/atoms';
import { Form } from '@velto-native/forms';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import {
  ConciergeAlert,
  MoneyField,
  OfferSection,
  TradingCountryRow,
  TradingCountrySubdivisionPickerButton,
  TradingTabFrame,
  useFollowOffer,
  useMoneyFields,
  useMoneyForm,
  useMoneyQuestion,
  useOffers,
  useResidenceInForm,
} from '../forms';
import { useSellAnalyticReportCallback } from '../reporting';
import { isMoreThan, SendAmountField, SendFees, useSendFees, useSendSide } from '../sending';

/** The providers are asked nothing while something is missing in the form. */
function useSellRequest(): SellRequest | undefined {
  const cryptoCurrency = useSelector((state) => selectTradingSendCoin(state, 'sell'));
  const asked = useMoneyQuestion('sell');
  return asked && cryptoCurrency
    ? { cryptoCurrency, amountInCrypto: asked.isCryptoTyped, ...asked.question }
    : undefined;
}

function SellFormContent() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  useResidenceInForm();
  const side = useSendSide('sell');
  const found = useOffers('sell', useSellRequest());
  const { chosen } = found;
  useFollowOffer('sell', chosen);
  const { names, crypto: amount, typeCrypto } = useMoneyFields('sell');
  const fees = useSendFees('sell', side, amount);
  const report = useSellAnalyticReportCallback(chosen);

  const goOn = () => {
    if (!chosen) return;
    dispatch(tradingSellActions.openPreview(chosen));
    report('sell-form', 'continue');
    navigation.navigate(RootStackRoutes.TradingStack, {
      screen: TradingStackRoutes.TradingSellPreview,
    });
  };
  return (
    <TradingTabFrame
      type="sell"
      footer={
        <Button
          isFullWidth
          isDisabled={!chosen || !side || isMoreThan(amount, fees.max)}
          onPress={goOn}
          testID="@trading/sell/continue"
        >
          <Translation id="moduleTrading.sending.checkSale" />
        </Button>
      }
    >
      <VStack spacing="sp16">
        <SendAmountField
          type="sell"
          name={names.crypto}
          side={side}
          value={amount}
          max={fees.max}
          onChange={typeCrypto}
        />
        <MoneyField tradingType="sell" />
      </VStack>
      <OfferSection tradingType="sell" found={found} />
      <ConciergeAlert tradingType="sell" />
      {side && <SendFees side={side} fees={fees} />}
      <RowsCard>
        <TradingCountryRow tradingType="sell" />
      </RowsCard>
      <TradingCountrySubdivisionPickerButton testID="@trading/subdivision" />
    </TradingTabFrame>
  );
}

export const SellForm = () => (
  <Form form={useMoneyForm('sell')}>
    <SellFormContent />
  </Form>
);
