import { useSelector, useServices } from '@velto-common/redux-utils';
import { selectSpendableAccount } from '@velto-common/send';
import { selectBaseCurrency, selectIsBaseCurrencyInSats } from '@velto-common/wallet-settings';
import {
  convertAmountUnitsToSubunits,
  findToken,
  formatNetworkAmount,
  getDecimalsForBaseCurrency,
} from '@velto-common/wallet-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Hint, HStack, Input, Text, TextButton, VStack } from '@velto-native/atoms';
import { useFormatters, useTypedAmounts } from '@velto-native/formatters';
import {
  type AmountInputRenderArguments,
  BaseAmountInputs,
  truncateDecimals,
  useAmountInputTransformers,
  useField,
  useWatch,
} from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { getTokenSymbolLabel } from '@velto-native/tokens';
import {
  NetworkReserveBanner,
  useIsNetworkReserveBannerVisible,
} from '@velto-native/transaction-management';
import {
  selectCardanoTokenSendMinAdaAmount,
  selectIsCardanoTokenSendAdaInsufficient,
} from '../form/draftSelectors';
import { getOutputFieldName, type SendOutputsFormValues } from '../form/formValues';
import { useSendFormContext, useSendScope } from '../outputs/sendScope';
import { AmountErrorMessage } from './AmountErrorMessage';
import { AssetAmount } from './AssetAmount';

type OfOutput = { index: number };
type AmountFieldProps = OfOutput & AmountInputRenderArguments;

function useAssetUnit(): string {
  const { symbol, token, tokenContract } = useSendScope();
  const { DisplaySymbolFormatter } = useFormatters();
  return tokenContract
    ? getTokenSymbolLabel(token ?? null, true)
    : (DisplaySymbolFormatter.format(symbol) ?? '');
}

function CryptoAmountField({ index, inputRef, isActive = true }: AmountFieldProps) {
  const { symbol, decimals, conversion } = useSendScope();
  const { setValue, getValues } = useSendFormContext();
  const { cryptoAmountTransformer } = useAmountInputTransformers(symbol);
  const { translate } = useTranslate();
  const unit = useAssetUnit();
  const { read, write } = useTypedAmounts();
  const { value, hasError, onBlur, onChange } = useField({
    name: getOutputFieldName(index, 'amount'),
  });
  const change = (text: string) => {
    const amount = truncateDecimals(read(cryptoAmountTransformer, text, value), decimals) ?? '';
    if (getValues('setMaxOutputId') === index) setValue('setMaxOutputId', undefined);
    onChange(amount);
    conversion.updateFiatAmount({ amount, recipientIndex: index });
  };
  return (
    <Input
      ref={inputRef}
      size={isActive ? 'large' : 'medium'}
      accessibilityLabel={translate('moduleSend.outputs.amountIn', { unit })}
      value={write(value)}
      hasError={hasError}
      keyboardType={decimals ? 'decimal-pad' : 'number-pad'}
      placeholder="0"
      onChangeText={change}
      onBlur={onBlur}
      rightIcon={<Text color="contentSecondary">{unit}</Text>}
      testID={`@send/amount-${index}`}
    />
  );
}

function FiatAmountField({ index, inputRef, isActive = false }: AmountFieldProps) {
  const { symbol, decimals, conversion } = useSendScope();
  const { setValue, getValues } = useSendFormContext();
  const { fiatAmountTransformer } = useAmountInputTransformers(symbol);
  const { translate } = useTranslate();
  const code = useSelector(selectBaseCurrency);
  const isInSats = useSelector(selectIsBaseCurrencyInSats);
  const unit = isInSats ? 'sat' : code.toUpperCase();
  const { read, write } = useTypedAmounts();
  const { value, onChange } = useField({ name: getOutputFieldName(index, 'fiat') });
  const change = (text: string) => {
    const fiatDecimals = getDecimalsForBaseCurrency({ code, isInSats });
    const fiat = truncateDecimals(read(fiatAmountTransformer, text, value), fiatDecimals) ?? '';
    if (getValues('setMaxOutputId') === index) setValue('setMaxOutputId', undefined);
    onChange(fiat);
    conversion.updateCryptoAmount({ fiat, recipientIndex: index, decimals });
  };
  return (
    <Input
      ref={inputRef}
      size={isActive ? 'large' : 'medium'}
      accessibilityLabel={translate('moduleSend.outputs.amountIn', { unit })}
      value={write(value)}
      keyboardType="decimal-pad"
      placeholder="0"
      onChangeText={change}
      rightIcon={<Text color="contentSecondary">{unit}</Text>}
      testID={`@send/fiat-${index}`}
    />
  );
}

function SendAllButton({ index }: OfOutput) {
  const { setValue } = useSendFormContext();
  const maxIndex = useWatch<SendOutputsFormValues, 'setMaxOutputId'>({ name: 'setMaxOutputId' });
  const isOn = maxIndex === index;
  return (
    <TextButton
      size="small"
      accessibilityState={{ selected: isOn }}
      onPress={() => setValue('setMaxOutputId', isOn ? undefined : index, { shouldDirty: true })}
      testID={`@send/all-${index}`}
    >
      <Translation id={isOn ? 'moduleSend.outputs.sendingAll' : 'moduleSend.outputs.sendAll'} />
    </TextButton>
  );
}

function AvailableAmount() {
  const { account, tokenContract } = useSendScope();
  const spendable = useSelector((state) => selectSpendableAccount(state, account.key)) ?? account;
  const token = findToken(spendable.tokens, tokenContract);
  const value = tokenContract
    ? convertAmountUnitsToSubunits(token?.balance ?? '0', token?.decimals ?? 0)
    : spendable.availableBalance;
  return (
    <HStack flexWrap="wrap">
      <Text variant="body-sm" color="contentSecondary">
        <Translation
          id="moduleSend.outputs.available"
          values={{
            amount: (
              <AssetAmount key="amount" variant="body-sm" color="contentSecondary" value={value} />
            ),
          }}
        />
      </Text>
    </HStack>
  );
}

/** Something stays in the account for later fees: who sends all, or nearly, should know. */
function ReserveNotice({ index }: OfOutput) {
  const { account, symbol, levels, feeLevel, tokenContract: contractAddress } = useSendScope();
  const chosen = levels?.[feeLevel.label];
  const max = chosen && 'max' in chosen ? chosen.max : undefined;
  const amount = useWatch<SendOutputsFormValues, `outputs.${number}.amount`>({
    name: getOutputFieldName(index, 'amount'),
  });
  const { formattedBalance: balance } = account;
  const isVisible = useIsNetworkReserveBannerVisible({
    symbol,
    contractAddress,
    amount,
    balance,
    maxAmount: max && formatNetworkAmount(max, symbol),
  });
  return isVisible && <NetworkReserveBanner symbol={symbol} contractAddress={contractAddress} />;
}

/** What has to go along with a Cardano token, and where it is missing. */
function AccompanyingCoins() {
  const { accountKey, symbol, tokenContract } = useSendScope();
  const { CryptoAmountFormatter } = useFormatters();
  const least = useSelector((state) =>
    selectCardanoTokenSendMinAdaAmount(state, accountKey, tokenContract),
  );
  const isMissing = useSelector((state) =>
    selectIsCardanoTokenSendAdaInsufficient(state, accountKey, tokenContract),
  );
  if (!least) return null;
  const amount = CryptoAmountFormatter.format(least, { symbol, isBalance: false });
  return (
    <Hint variant={isMissing ? 'error' : 'hint'}>
      <Translation
        id={`moduleSend.outputs.${isMissing ? 'accompanyingMissing' : 'accompanying'}`}
        values={{ amount }}
      />
    </Hint>
  );
}

/** The amount in coins and in money: either is typed, the other one follows. */
export function AmountInputs({ index }: OfOutput) {
  const { symbol } = useSendScope();
  const { analytics } = useServices(injectNativeAnalytics);
  return (
    <BaseAmountInputs
      symbol={symbol}
      onInputSwitch={(view) =>
        analytics.report({
          type: events.sendAmountInputSwitchedEvent.name,
          payload: { changedTo: view === 'primary' ? 'crypto' : 'fiat' },
        })
      }
      renderTopRow={() => (
        <>
          <Text>
            <Translation id="moduleSend.outputs.amount" />
          </Text>
          <SendAllButton index={index} />
        </>
      )}
      renderCryptoInput={(field) => <CryptoAmountField {...field} index={index} />}
      renderFiatInput={(field) => <FiatAmountField {...field} index={index} />}
      renderErrorMessage={(isFiatDisplayed) => (
        <VStack spacing="sp8">
          <AmountErrorMessage outputIndex={index} isFiatDisplayed={isFiatDisplayed} />
          <AvailableAmount />
          <AccompanyingCoins />
          <ReserveNotice index={index} />
        </VStack>
      )}
    />
  );
}
