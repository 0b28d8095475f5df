import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  type BuyQuote,
  type BuyRequest,
  bestQuotePerPaymentMethodProjection,
  buyThunks,
  cryptoIdToNetworkAndContractAddress,
  findChosenOffer,
  findNearestLimit,
  selectBuySelectedReceiveAccount,
  selectTradingBuy,
  selectTradingCoinInfoByCryptoId,
  selectTradingReceiveCoin,
  sortOffers,
  tradingActions,
  tradingBuyActions,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, LinkRow, RowsCard, VStack } from '@velto-native/atoms';
import { Form, useFormContext, useWatch } from '@velto-native/forms';
import { PaymentMethodIcon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import { useEffect, useMemo, useState } from 'react';
import { useTradeAmounts } from '../atoms';
import {
  AmountField,
  ConciergeAlert,
  CRYPTO_MAX_FORM_TYPE,
  isFullySelectedReceiveAccount,
  MoneyField,
  OfferSection,
  ReceiveAccountRow,
  ReceiveCoinPicker,
  TradingCountryRow,
  TradingCountrySubdivisionPickerButton,
  TradingTabFrame,
  useQuotes,
  useResidenceInForm,
} from '../forms';
import { useBuyAnalyticReportCallback } from '../reporting';
import { PaymentMethodSheet } from '../sheets/PaymentMethodSheet';
import { type BuyFormValues, useBuyForm, useBuyRequest } from './buyForm';

const FIRST_COIN = 'bitcoin';
/** As much as any provider counts. */
const MOST_COIN_DECIMALS = 8;

const askForQuotes = (request: BuyRequest) => buyThunks.requestQuotesThunk(request);
const getClearRequestAction = () => tradingBuyActions.clearRequest(undefined);
const getClearStateAction = () => tradingBuyActions.clearState();

/** One offer for each provider: its best, or the one for the way to pay that was chosen. */
function pickPerProvider(offers: readonly BuyQuote[], paymentMethod?: string): BuyQuote[] {
  const seen = new Set<string>();
  const payable = offers.filter((offer) => !paymentMethod || offer.paymentMethod === paymentMethod);
  return (payable.length ? payable : offers).filter(({ exchange }) => {
    const isNew = !seen.has(exchange);
    seen.add(exchange);
    return isNew;
  });
}

function useBuyOffers(request: BuyRequest | undefined) {
  const { quotes, ...state } = useQuotes({
    type: 'buy',
    request,
    askForQuotes,
    getClearRequestAction,
    getClearStateAction,
  });
  const { choice } = useSelector(selectTradingBuy);
  const offers = useMemo(
    () => sortOffers(quotes, request?.wantCrypto ? 'to' : 'from'),
    [quotes, request?.wantCrypto],
  );
  const methods = useMemo(
    // The offers are sorted already, whatever their rates say.
    () => bestQuotePerPaymentMethodProjection(offers, () => 0),
    [offers],
  );
  return {
    ...state,
    quotes,
    choice,
    methods,
    offers: useMemo(
      () => pickPerProvider(offers, choice.paymentMethod),
      [offers, choice.paymentMethod],
    ),
    chosen: findChosenOffer(offers, choice),
  };
}

/** The amount that isn't typed follows the offer. */
function useFollowOffer(chosen: BuyQuote | undefined) {
  const { setValue, getValues } = useFormContext<BuyFormValues>();
  const { fiatStringAmount = '', receiveStringAmount = '' } = chosen ?? {};
  useEffect(() => {
    if (getValues('typed') === 'fiat') setValue('cryptoValue', receiveStringAmount);
    else setValue('fiatValue', fiatStringAmount);
  }, [fiatStringAmount, receiveStringAmount, setValue, getValues]);
}

function useLimit(quotes: readonly BuyQuote[], request: BuyRequest | undefined) {
  const { writeCoins, writeMoney } = useTradeAmounts();
  if (!request) return undefined;
  const typed = request.wantCrypto ? request.cryptoStringAmount : request.fiatStringAmount;
  const limit = findNearestLimit(quotes, typed ?? '0');
  return (
    limit && {
      kind: limit.kind,
      amount: request.wantCrypto
        ? writeCoins(request.receiveCurrency, limit.amount)
        : writeMoney(request.fiatCurrency, limit.amount),
    }
  );
}

function FiatField() {
  const { translate } = useTranslate();
  const { setValue } = useFormContext<BuyFormValues>();
  const [value, currency] = useWatch<BuyFormValues, ['fiatValue', 'fiatCurrency']>({
    name: ['fiatValue', 'fiatCurrency'],
  });
  return (
    <MoneyField
      tradingType="buy"
      name="fiatValue"
      label={translate('moduleTrading.form.youPay')}
      value={value}
      currency={currency}
      onChange={(typed) => {
        setValue('typed', 'fiat');
        setValue('fiatValue', typed);
        setValue('cryptoValue', '');
      }}
      onCurrencyChange={(chosen) => setValue('fiatCurrency', chosen)}
    />
  );
}

function CryptoField() {
  const { setValue } = useFormContext<BuyFormValues>();
  const cryptoValue = useWatch<BuyFormValues, 'cryptoValue'>({ name: 'cryptoValue' });
  const { translate } = useTranslate();
  const cryptoId = useSelector((state) => selectTradingReceiveCoin(state, 'buy'));
  const { network } = cryptoIdToNetworkAndContractAddress(cryptoId);
  return (
    <AmountField
      name="cryptoValue"
      label={translate('moduleTrading.form.youGet')}
      value={cryptoValue}
      decimals={Math.min(network?.decimals ?? MOST_COIN_DECIMALS, MOST_COIN_DECIMALS)}
      onChange={(value) => {
        setValue('typed', 'crypto');
        setValue('cryptoValue', value);
        setValue('fiatValue', '');
      }}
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
  const { analytics } = useServices(injectNativeAnalytics);
  const form = useFormContext<BuyFormValues>();
  useResidenceInForm();
  const cryptoId = useSelector((state) => selectTradingReceiveCoin(state, 'buy'));
  const isKnown = useSelector((state) => !!selectTradingCoinInfoByCryptoId(state, FIRST_COIN));
  useEffect(() => {
    if (!cryptoId && isKnown)
      dispatch(tradingActions.chooseReceiveCoin({ type: 'buy', cryptoId: FIRST_COIN }));
  }, [cryptoId, isKnown, dispatch]);

  const request = useBuyRequest(form as never);
  const { quotes, offers, methods, chosen, choice, isLoading, failure, retry } =
    useBuyOffers(request);
  useFollowOffer(chosen);
  const limit = useLimit(quotes, request);
  const isTooMuch = !chosen && limit?.kind === 'maximum' && !!request?.wantCrypto;
  useEffect(() => {
    if (isTooMuch) form.setError('cryptoValue', { type: CRYPTO_MAX_FORM_TYPE });
    else form.clearErrors('cryptoValue');
  }, [isTooMuch, form]);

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
      countryPicker={
        <RowsCard>
          <TradingCountryRow tradingType="buy" />
        </RowsCard>
      }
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
        <FiatField />
        <CryptoField />
      </VStack>
      <OfferSection
        tradingType="buy"
        isAsked={!!request}
        offers={offers}
        chosen={chosen}
        isLoading={isLoading}
        failure={failure}
        onRetry={retry}
        limit={limit}
        onChoose={({ exchange }) => {
          dispatch(tradingBuyActions.chooseOffer({ ...choice, exchange }));
          analytics.report({
            type: events.tradingParameterChangedEvent.name,
            payload: { type: 'buy', parameter: 'provider' },
          });
        }}
      />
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

export function BuyForm() {
  const form = useBuyForm();
  return (
    <Form form={form}>
      <BuyFormContent />
    </Form>
  );
}
