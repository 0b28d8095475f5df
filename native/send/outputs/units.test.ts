// @vitest-environment jsdom
// A text in the wrong unit is wrong by a factor of a hundred million.
import { AmountUnit } from '@korvel/messages';
import { renderHook } from '@testing-library/react';
import { createWalletStore } from '@velto-common/discovery/testing';
import { setBitcoinAmountUnits } from '@velto-common/wallet-settings';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { createSendAmountConversion } from '../form/amountConversion';
import { useAmountsInStep } from './useAmountsInStep';

function createFields(amount = '') {
  const fields: Record<string, unknown> = { 'outputs.0.amount': amount };
  return {
    fields,
    form: {
      trigger: async () => true,
      setValue: (name: string, value: unknown) => {
        fields[name] = value;
      },
      getValues: (name: string) =>
        name === 'outputs' ? [{ amount: fields['outputs.0.amount'] }] : fields[name],
    } as never,
  };
}

it.each([
  [AmountUnit.BITCOIN, '0.001'],
  [AmountUnit.SATOSHI, '100000'],
])('fills in the 0.001 BTC of a link in the unit %i as %s', (unit, amount) => {
  const account = createAccount('btc');
  const { dispatch, getState } = createWalletStore({
    preloadedState: { wallet: { accounts: [account] } },
  });
  dispatch(setBitcoinAmountUnits(unit));
  const { fields, form } = createFields();
  const conversion = createSendAmountConversion({ getState, form }, account.key);
  conversion.prefillAmount({ amount: '0.001', recipientIndex: 0 });
  expect(fields['outputs.0.amount']).toBe(amount);
});

it('writes an open form anew when its unit changes', () => {
  const { fields, form } = createFields('0.5');
  const { rerender } = renderHook(
    ({ isInSats }: { isInSats: boolean }) =>
      useAmountsInStep({
        form,
        facts: { isInSats, unitDecimals: 8 } as never,
        isTagMissing: false,
        conversion: {} as never,
      }),
    { initialProps: { isInSats: false } },
  );
  rerender({ isInSats: true });
  expect(fields['outputs.0.amount']).toBe('50000000');
  rerender({ isInSats: false });
  expect(fields['outputs.0.amount']).toBe('0.5');
});
