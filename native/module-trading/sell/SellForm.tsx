import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  findChosenOffer,
  findNearestLimit,
  type SellQuote,
  type SellRequest,
  selectTradingSell,
  sellThunks,
  sortOffers,
  tradingSellActions,
} from '@velto-common/trading';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, RowsCard, VStack } from '@velto-native/atoms';
import { Form, useFormContext, useWatch } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import { useEffect, useMemo } from 'react';
import { useTradeAmounts } from '../atoms';
import {
  ConciergeAlert,
  MoneyField,
  OfferSection,
  TradingCountryRow,
  TradingCountrySubdivisionPickerButton,
  TradingTabFrame,
  useQuotes,
  useResidenceInForm,
} from '../forms';
import { useSellAnalyticReportCallback } from '../reporting';
import { isMoreThan, SendAmountField, SendFees, useSendFees, useSendSide } from '../sending';
import { type SellFormValues, useSellForm, useSellRequest } from './sellForm';

const askForQuotes = (request: SellRequest) => sellThunks.requestQuotesThunk(request);
const getClearRequestAction = () => tradingSellActions.clearRequest(undefined);
const getClearStateAction = () => tradingSellActions.clearOffers();

function useSellOffers(request: SellRequest | undefined) {
  const { quotes, ...state } = useQuotes({
    type: 'sell',
    request,
    askForQuotes,
    getClearRequestAction,
    getClearStateAction,
  });
  const { choice } = useSelector(selectTradingSell);
  const requested = request?.amountInCrypto ? 'from' : 'to';
  const offers = useMemo(() => sortOffers(quotes, requested), [quotes, requested]);
  return { ...state, quotes, offers, chosen: findChosenOffer(offers, choice) };
}

/** The amount that isn't typed follows the offer. */
function useFollowOffer(chosen: SellQuote | undefined) {
  const { setValue, getValues } = useFormContext<SellFormValues>();
  const { fiatStringAmount = '', cryptoStringAmount = '' } = chosen ?? {};
  useEffect(() => {
    if (getValues('typed') === 'crypto') setValue('fiatStringAmount', fiatStringAmount);
    else setValue('cryptoStringAmount', cryptoStringAmount);
  }, [fiatStringAmount, cryptoStringAmount, setValue, getValues]);
}

function useLimit(quotes: readonly SellQuote[], request: SellRequest | undefined) {
  const { writeCoins, writeMoney } = useTradeAmounts();
  if (!request) return undefined;
  const { amountInCrypto, cryptoStringAmount, fiatStringAmount } = request;
  const typed = amountInCrypto ? cryptoStringAmount : fiatStringAmount;
  const limit = findNearestLimit(quotes, typed ?? '0');
  return (
    limit && {
      kind: limit.kind,
      amount: amountInCrypto
        ? writeCoins(request.cryptoCurrency, limit.amount)
        : writeMoney(request.fiatCurrency, limit.amount),
    }
  );
}

function FiatField() {
  const { translate } = useTranslate();
  const { setValue } = useFormContext<SellFormValues>();
  const [value, currency] = useWatch<SellFormValues, ['fiatStringAmount', 'fiatCurrency']>({
    name: ['fiatStringAmount', 'fiatCurrency'],
  });
  return (
    <MoneyField
      tradingType="sell"
      name="fiatStringAmount"
      label={translate('moduleTrading.form.youGet')}
      value={value}
      currency={currency}
      onChange={(typed) => {
        setValue('typed', 'fiat');
        setValue('fiatStringAmount', typed);
        setValue('cryptoStringAmount', '');
      }}
      onCurrencyChange={(chosen) => setValue('fiatCurrency', chosen)}
    />
  );
}

function SellFormContent() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const form = useFormContext<SellFormValues>();
  useResidenceInForm();
  const side = useSendSide('sell');
  const request = useSellRequest(form as never);
  const { quotes, offers, chosen, isLoading, failure, retry } = useSellOffers(request);
  useFollowOffer(chosen);
  const limit = useLimit(quotes, request);
  const amount = useWatch<SellFormValues, 'cryptoStringAmount'>({ name: 'cryptoStringAmount' });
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
      countryPicker={
        <RowsCard>
          <TradingCountryRow tradingType="sell" />
        </RowsCard>
      }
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
          name="cryptoStringAmount"
          side={side}
          value={amount}
          max={fees.max}
          onChange={(value) => {
            form.setValue('typed', 'crypto');
            form.setValue('cryptoStringAmount', value);
            form.setValue('fiatStringAmount', '');
          }}
        />
        <FiatField />
      </VStack>
      <OfferSection
        tradingType="sell"
        isAsked={!!request}
        offers={offers}
        chosen={chosen}
        isLoading={isLoading}
        failure={failure}
        onRetry={retry}
        limit={limit}
        onChoose={({ exchange }) => {
          dispatch(tradingSellActions.chooseOffer({ exchange }));
          analytics.report({
            type: events.tradingParameterChangedEvent.name,
            payload: { type: 'sell', parameter: 'provider' },
          });
        }}
      />
      <ConciergeAlert tradingType="sell" />
      {side && <SendFees side={side} fees={fees} />}
      <RowsCard>
        <TradingCountryRow tradingType="sell" />
      </RowsCard>
      <TradingCountrySubdivisionPickerButton testID="@trading/subdivision" />
    </TradingTabFrame>
  );
}

export function SellForm() {
  const form = useSellForm();
  return (
    <Form form={form}>
      <SellFormContent />
    </Form>
  );
}
