import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  type BuyQuote,
  type BuyRequest,
  bestQuotePerPaymentMethodProjection,
  cryptoIdToNetworkAndContractAddress,
  selectBuySelectedReceiveAccount,
  selectTradingCoinInfoByCryptoId,
  selectTradingReceiveCoin,
  tradingActions,
  tradingBuyActions,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, LinkRow, RowsCard, VStack } from '@velto-native/atoms';
import { Form, useFormContext } from '@velto-native/forms';
import { PaymentMethodIcon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import { useEffect, useMemo, useState } from 'react';
import {
  AmountField,
  ConciergeAlert,
  CRYPTO_MAX_FORM_TYPE,
  isFullySelectedReceiveAccount,
  MOST_COIN_DECIMALS,
  MoneyField,
  OfferSection,
  ReceiveAccountRow,
  ReceiveCoinPicker,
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
import { useBuyAnalyticReportCallback } from '../reporting';
import { PaymentMethodSheet } from '../sheets/PaymentMethodSheet';

const FIRST_COIN = 'bitcoin';

/** Each provider has one offer: its best, or the one for the way to pay that was chosen. */
function pickPerProvider(offers: readonly BuyQuote[], paymentMethod?: string): BuyQuote[] {
  const seen = new Set<string>();
  const payable = offers.filter((offer) => !paymentMethod || offer.paymentMethod === paymentMethod);
  return (payable.length ? payable : offers).filter(({ exchange }) => {
    const isNew = !seen.has(exchange);
    seen.add(exchange);
    return isNew;
  });
}

/** The providers are asked nothing while something is missing in the form. */
function useBuyRequest(): BuyRequest | undefined {
  const receiveCurrency = useSelector((state) => selectTradingReceiveCoin(state, 'buy'));
  const asked = useMoneyQuestion('buy');
  return asked && receiveCurrency
    ? { receiveCurrency, wantCrypto: asked.isCryptoTyped, ...asked.question }
    : undefined;
}

function useBuyOffers() {
  const found = useOffers('buy', useBuyRequest());
  const { offers, choice } = found;
  const methods = useMemo(
    // The offers are sorted already, whatever their rates say.
    () => bestQuotePerPaymentMethodProjection(offers, () => 0),
    [offers],
  );
  const perProvider = useMemo(
    () => pickPerProvider(offers, choice.paymentMethod),
    [offers, choice.paymentMethod],
  );
  return { found: { ...found, offers: perProvider }, methods };
}

function CryptoField() {
  const { names, crypto, typeCrypto } = useMoneyFields('buy');
  const { translate } = useTranslate();
  const cryptoId = useSelector((state) => selectTradingReceiveCoin(state, 'buy'));
  const { network } = cryptoIdToNetworkAndContractAddress(cryptoId);
  return (
    <AmountField
      name={names.crypto}
      label={translate('moduleTrading.form.youGet')}
      value={crypto}
      decimals={Math.min(network?.decimals ?? MOST_COIN_DECIMALS, MOST_COIN_DECIMALS)}
      onChange={typeCrypto}
      picker={<ReceiveCoinPicker tradingType="buy" />}
      testID="@trading/crypto-amount"
    />
  );
}

type PaymentMethodRowProps = { methods: readonly BuyQuote[]; chosen: BuyQuote };

function PaymentMethodRow({ methods, chosen }: PaymentMethodRowProps) {
  const dispatch = useDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const { analytics } = useServices(injectNativeAnalytics);
  return (
    <>
      <LinkRow
        icon={<PaymentMethodIcon paymentMethod={chosen.paymentMethod} size={24} />}
        title={chosen.paymentMethodName ?? chosen.paymentMethod}
        note={<Translation id="moduleTrading.form.paymentMethod" />}
        onPress={() => setIsOpen(true)}
        testID="@trading/payment-method"
      />
      <PaymentMethodSheet
        title={<Translation id="moduleTrading.paymentMethodSheet.title" />}
        quotes={methods}
        selectedQuote={chosen}
        isVisible={isOpen}
        onClose={() => setIsOpen(false)}
        onQuoteSelect={({ paymentMethod }) => {
          dispatch(tradingBuyActions.chooseOffer({ paymentMethod }));
          analytics.report({
            type: events.tradingParameterChangedEvent.name,
            payload: { type: 'buy', parameter: 'paymentMethod' },
          });
        }}
      />
    </>
  );
}

function BuyFormContent() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { setError, clearErrors } = useFormContext();
  useResidenceInForm();
  const cryptoId = useSelector((state) => selectTradingReceiveCoin(state, 'buy'));
  const isKnown = useSelector((state) => !!selectTradingCoinInfoByCryptoId(state, FIRST_COIN));
  useEffect(() => {
    if (!cryptoId && isKnown)
      dispatch(tradingActions.chooseReceiveCoin({ type: 'buy', cryptoId: FIRST_COIN }));
  }, [cryptoId, isKnown, dispatch]);

  const { found, methods } = useBuyOffers();
  const { chosen, limit } = found;
  useFollowOffer('buy', chosen);
  const isTooMuch = !chosen && limit?.nearest?.kind === 'maximum' && limit.typed.isCrypto;
  useEffect(() => {
    if (isTooMuch) setError('cryptoValue', { type: CRYPTO_MAX_FORM_TYPE });
    else clearErrors('cryptoValue');
  }, [isTooMuch, setError, clearErrors]);

  const receive = useSelector(selectBuySelectedReceiveAccount);
  const report = useBuyAnalyticReportCallback(chosen);
  const isReceiverFitting =
    isFullySelectedReceiveAccount(receive) &&
    receive?.account.symbol === cryptoIdToNetworkAndContractAddress(cryptoId).network?.symbol;
  const goOn = () => {
    if (!chosen) return;
    dispatch(tradingBuyActions.openPreview(chosen));
    report('buy-form', 'continue');
    navigation.navigate(RootStackRoutes.TradingStack, {
      screen: TradingStackRoutes.TradingBuyPreview,
    });
  };
  return (
    <TradingTabFrame
      type="buy"
      footer={
        <Button
          isFullWidth
          isDisabled={!chosen || !isReceiverFitting}
          onPress={goOn}
          testID="@trading/buy/continue"
        >
          <Translation id="moduleTrading.form.checkPurchase" />
        </Button>
      }
    >
      <VStack spacing="sp16">
        <MoneyField tradingType="buy" />
        <CryptoField />
      </VStack>
      <OfferSection tradingType="buy" found={found} />
      <ConciergeAlert tradingType="buy" />
      <RowsCard>
        {cryptoId && <ReceiveAccountRow type="buy" cryptoId={cryptoId} selected={receive} />}
        {chosen?.paymentMethod && <PaymentMethodRow methods={methods} chosen={chosen} />}
        <TradingCountryRow tradingType="buy" />
      </RowsCard>
      <TradingCountrySubdivisionPickerButton testID="@trading/subdivision" />
    </TradingTabFrame>
  );
}

export const BuyForm = () => (
  <Form form={useMoneyForm('buy')}>
    <BuyFormContent />
  </Form>
);
