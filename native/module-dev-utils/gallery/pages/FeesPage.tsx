/*
 * Shows the fee picker for Bitcoin and Ethereum with made-up levels, and the Tron fee parts beside
 * it. Choice plays the part of the form: it holds the selected level, the known levels and the
 * draft, and passes them to FeesContent. When a custom fee is typed, prepared computes a level
 * from it, and the confirmed result comes back through onCustomFeeSet into that state.
 */
import { DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type {
  FeeLevel,
  FeeLevelLabel,
  FormState,
  PrecomposedLevels,
  PrecomposedTransactionFinal,
} from '@velto-common/wallet-types';
import { FeesContent, TronFeeInfoButton, TronFeeValue } from '@velto-native/transaction-management';
import type { NetworkSymbol } from '@velto-networks/core';
import { useState } from 'react';
import { Section } from '../Section';

/**
 * The cast hides missing fields from the type checker, so a field that FeesContent starts to read
 * must be added here by hand.
 */
const compose = (rate: string, fee: string, more = {}) =>
  ({
    type: 'final',
    fee,
    feePerByte: rate,
    bytes: 141,
    ...more,
  }) as PrecomposedTransactionFinal;

/**
 * Each fee is rate times 141 bytes, rounded up: 5.75 × 141 = 810.75, so 811.
 */
const bitcoin: PrecomposedLevels = {
  economy: compose('1.2', '170'),
  normal: compose('5.75', '811'),
  high: compose('12', '1692'),
};
const gas = (price: string) => ({
  maxFeePerGas: price,
  maxPriorityFeePerGas: '1',
  feeLimit: '21000',
  estimatedFeeLimit: '21000',
});
/**
 * The high level is an error on purpose, to show a level that cannot be paid.
 */
const ether: PrecomposedLevels = {
  low: compose('8', '168000000000000', gas('8')),
  normal: compose('12', '252000000000000', gas('12')),
  high: { type: 'error', error: 'AMOUNT_NOT_ENOUGH_CURRENCY_FEE' },
};

/**
 * With maxFeePerGas the price is taken as gwei: 12 × 1e9 × 21000 gives 252000000000000. Without it
 * the rate counts for 141 bytes: 10 gives 1410.
 */
const prepared = ({ feePerUnit, maxFeePerGas, feeLimit }: FeeLevel) => {
  const fee = maxFeePerGas
    ? Number(maxFeePerGas) * 1e9 * Number(feeLimit)
    : Math.ceil(Number(feePerUnit) * 141);
  return compose(feePerUnit, String(fee), { feeLimit, maxFeePerGas, estimatedFeeLimit: '21000' });
};

type ChoiceProps = {
  symbol: NetworkSymbol;
  feeLevels: PrecomposedLevels;
  areFeesLoading?: boolean;
};

function Choice({ symbol, feeLevels, areFeesLoading = false }: ChoiceProps) {
  const [selected, setSelected] = useState<FeeLevelLabel>('normal');
  // The prop is only the starting value; a later change of it is not taken over.
  const [levels, setLevels] = useState(feeLevels);
  const [formDraft, setFormDraft] = useState<FormState>(DEFAULT_VALUES);
  return (
    <FeesContent
      accountKey="none"
      symbol={symbol}
      feeLevels={levels}
      areFeesLoading={areFeesLoading}
      selectedFeeLevel={selected}
      onSelectedFeeLevel={setSelected}
      formDraft={formDraft}
      getCustomFeeLevel={prepared}
      onCustomFeeSet={({ customFeePerUnit, customMaxFeePerGas }, own) => {
        // Spread last, so a new custom level replaces the one before and the others stay.
        setLevels({ ...levels, ...own });
        setFormDraft({
          ...formDraft,
          feePerUnit: customFeePerUnit,
          maxFeePerGas: customMaxFeePerGas,
        });
        setSelected('custom');
      }}
    />
  );
}

export const FeesPage = () => (
  <>
    <Section title="Fees of a payment: press one">
      <Choice symbol="btc" feeLevels={bitcoin} />
      <Choice symbol={'eth' as NetworkSymbol} feeLevels={ether} />
    </Section>
    <Section title="Before there is an amount; while fees are loading">
      <Choice symbol="btc" feeLevels={{}} />
      <Choice symbol="btc" feeLevels={{}} areFeesLoading />
    </Section>
    <Section title="On Tron">
      <TronFeeValue trxBurned="1.1" areFeesLoading={false} symbol={'trx' as NetworkSymbol} />
      <TronFeeValue
        trxBurned={null}
        areFeesLoading={false}
        resourceLabel="345 bandwidth"
        symbol={'trx' as NetworkSymbol}
      />
      <TronFeeInfoButton isAccountActivation />
    </Section>
  </>
);
