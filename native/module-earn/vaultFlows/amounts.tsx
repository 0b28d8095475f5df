// All forms of vaults ask in the same way how much.
import { BigNumber, writeDecimal } from '@korvel/utils';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Text } from '@velto-native/atoms';
import { useForm, useFormContext, useWatch } from '@velto-native/forms';
import { selectLocale, useTranslate } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';
import { type ReactNode, useEffect, useState } from 'react';
import { type AmountFormValues, yieldDepositFormValidationSchema } from '../components/amounts';
import { useYieldCurrencyToggleAnalytics } from '../components/analytics';
import { EarnAmountInput, EarnMaxSwitch, useSetEarnAmount } from '../components/EarnAmountInput';

type Asset = { symbol: string; decimals: number };

export function useWriteAmount({ symbol, decimals }: Asset) {
  const locale = useSelector(selectLocale);
  // An amount that will be signed is written in full.
  return (value: string) =>
    `${writeDecimal(value, { locale, maximumDecimals: decimals })}\u00a0${symbol}`;
}

const RESERVE_DECIMALS = 5;

/** Rounds what is kept for fees: it is an estimate, and nobody needs its last digits. */
export const roundReserve = (amount: BigNumber): string =>
  amount.decimalPlaces(RESERVE_DECIMALS, BigNumber.ROUND_UP).toFixed();

type FormOptions = { asset: Asset; maximum?: string; startingAmount?: string };

/** Makes the form of an amount. What it answers is empty while the amount breaks a rule. */
export function useAmountForm({ asset, maximum, startingAmount = '' }: FormOptions) {
  const { translate } = useTranslate();
  const [defaultValues] = useState<AmountFormValues>({ amount: startingAmount, fiat: '' });
  const { decimals, symbol: tokenSymbol } = asset;
  const context = { translate, availableBalance: maximum, tokenSymbol, decimals };
  const form = useForm<AmountFormValues>({
    defaultValues,
    validation: yieldDepositFormValidationSchema,
    mode: 'onChange',
    context,
  });
  const typed = useWatch({ control: form.control, name: 'amount' });
  const isValid = yieldDepositFormValidationSchema.isValidSync(
    { amount: typed, fiat: '' },
    { context },
  );
  const { trigger } = form;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rules read it from the context
  useEffect(() => {
    if (form.getValues('amount')) trigger('amount');
  }, [maximum, trigger]);
  return { form, amount: isValid ? typed : '' };
}

type VaultAmountProps = {
  networkSymbol: NetworkSymbol;
  vaultId?: string;
  tokenContract?: string;
  asset: Asset;
  maximum?: string;
  isMax: boolean;
  onMaxChange: (isMax: boolean) => void;
  /** Reports name the switch for all there is by this element. */
  maxElement?: 'withdraw-max' | 'wrap-max' | 'unwrap-max';
  /** These words tell what there is to take from. */
  children: ReactNode;
};

export function VaultAmount({
  networkSymbol,
  vaultId,
  tokenContract,
  asset,
  maximum = '0',
  isMax,
  onMaxChange,
  maxElement,
  children,
}: VaultAmountProps) {
  const { analytics } = useServices(injectNativeAnalytics);
  const reportMax = () =>
    maxElement &&
    analytics.report({
      type: events.yieldInteractionEvent.name,
      payload: {
        element: maxElement,
        // Withdrawals are typed in what was deposited, never in shares.
        value: maxElement === 'withdraw-max' ? 'asset' : undefined,
        networkSymbol,
        vaultId,
      },
    });
  const setAmount = useSetEarnAmount({ symbol: networkSymbol, tokenContract });
  const reportCurrencyToggle = useYieldCurrencyToggleAnalytics({ networkSymbol, vaultId });
  const { getValues } = useFormContext<AmountFormValues>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was typed before, with its value now
  useEffect(() => {
    if (getValues('amount')) setAmount(getValues('amount'));
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: all stays all when it grows or shrinks
  useEffect(() => {
    if (isMax) setAmount(maximum);
  }, [maximum]);
  return (
    <EarnAmountInput
      symbol={networkSymbol}
      tokenContract={tokenContract}
      unit={asset.symbol}
      decimals={asset.decimals}
      onEdit={() => onMaxChange(false)}
      onInputSwitch={reportCurrencyToggle}
      trailing={
        <EarnMaxSwitch
          isChecked={isMax}
          isDisabled={!Number(maximum)}
          onChange={(isChecked) => {
            onMaxChange(isChecked);
            if (isChecked) reportMax();
            setAmount(isChecked ? maximum : '');
          }}
          testID="@vault/amount/max"
        />
      }
      testID="@vault/amount"
    >
      <Text variant="body-sm" color="contentSecondary">
        {children}
      </Text>
    </EarnAmountInput>
  );
}
