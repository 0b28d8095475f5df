import type { TxSimulationResult } from '@velto-common/tx-simulation';
import { expect, it } from 'vitest';
import { getExchangeIssue, getFiatDeviation } from './exchangeIssue';
import { formatSlippagePercent, getSlippageFormValidationSchema, SLIPPAGE_MAX } from './slippage';
import { getSimulatedReceiveAmount } from './swapSimulation';

const USDC = '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const asset = (asset_type: string, address: string | undefined, raw: string[]) => ({
  asset_type,
  asset: { address, decimals: 6 },
  in: raw.map((raw_value) => ({ raw_value })),
  out: [],
});
const simulate = (
  validation?: 'Warning' | 'Malicious',
  assetsDiffs = [asset('ERC20', USDC, ['1500000', '500000'])],
) =>
  ({
    method: 'ethereumSignTransaction',
    payload: {
      simulation: { status: 'Success', assetsDiffs, exposures: [] },
      validation: validation && { result: validation },
    },
  }) as unknown as TxSimulationResult;
const failed = {
  method: 'ethereumSignTransaction',
  payload: { simulation: { status: 'Error', error: '' } },
} as unknown as TxSimulationResult;

it.each([
  [undefined, 100, 90.1, undefined],
  [undefined, 100, 90, 'price-impact warning'],
  [undefined, 100, 80, 'price-impact critical'],
  [undefined, Number.NaN, 1, undefined],
  [simulate('Warning'), 100, 99, 'high-risk critical'],
  [simulate('Malicious'), 100, 89, 'high-risk-with-price-impact critical'],
  [failed, 100, 10, 'slippage-too-low warning'],
  [simulate(), 100, 101, undefined],
])('judges a swap %#', (simulationResult, sent, received, expected) => {
  const fiatDeviation = getFiatDeviation(sent, received);
  const issue = getExchangeIssue({ simulationResult, fiatDeviation });
  expect(issue ? `${issue.type} ${issue.severity}` : undefined).toBe(expected);
});

it('reads what a swap would bring', () => {
  const usdc = `ethereum--${USDC.toLowerCase()}`;
  expect(getSimulatedReceiveAmount(simulate(), usdc)).toBe('2');
  expect(getSimulatedReceiveAmount(simulate(), 'ethereum')).toBeNull();
  expect(
    getSimulatedReceiveAmount(simulate(undefined, [asset('ERC20', USDC, [])]), usdc),
  ).toBeNull();
  expect(getSimulatedReceiveAmount(failed, usdc)).toBeNull();
});

it.each([
  ['', 'required'],
  ['abc', 'notNumber'],
  ['1e1', 'notNumber'],
  ['0.09', 'outOfRange'],
  ['10.01', 'outOfRange'],
  ['0.1', undefined],
  ['0,5', undefined],
  [String(SLIPPAGE_MAX), undefined],
])('takes "%s" as a slippage: %s', async (text, message) => {
  const messages = { required: 'required', notNumber: 'notNumber', outOfRange: 'outOfRange' };
  const error = await getSlippageFormValidationSchema(messages)
    .validate(text)
    .then(() => undefined)
    .catch((failure: Error) => failure.message);
  expect(error).toBe(message);
  expect(formatSlippagePercent({ slippage: '0.5', locale: 'en' })).toBe('0.5%');
});
