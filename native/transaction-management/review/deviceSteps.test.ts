// While the device shows a step, the phone shows the same one.
import {
  deviceActions,
  selectDeviceButtonRequests,
  selectSelectedDevice,
} from '@velto-common/device';
import {
  composeSendFormTransactionFeeLevelsThunk,
  enhancePrecomposedTransactionThunk,
  selectSigning,
  signTransactionThunk,
} from '@velto-common/send';
import { createFeeInfo, startWallet } from '@velto-common/send/testing';
import { getNetwork } from '@velto-common/wallet-config';
import type { FinalTransaction, FormState } from '@velto-common/wallet-types';
import { convertAmountSubunitsToUnits, formatNetworkAmount } from '@velto-common/wallet-utils';
import { createForm } from '@velto-common/wallet-utils/testing';
import type { NetworkSymbol } from '@velto-networks/core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { selectReviewOutputs, selectReviewSummaryState } from './reviewProgress';

const MINE: Partial<Record<string, string>> = {
  btc: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
  xrp: 'rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3',
  xlm: 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX',
  sol: 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk',
  eth: '0x9858EfFD232B4033E47d90003D41EC34EcaEda94',
  trx: 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH',
};

const USDC = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';
const HOLDER = '9B5XszUGdMaxCZ7uSQhPzdks5ZQSmWxrmzCSvtJ6Ns6g';

let wallet: Awaited<ReturnType<typeof startWallet>>;
beforeAll(async () => {
  wallet = await startWallet(Object.keys(MINE) as NetworkSymbol[], { user: 'waits' });
  for (const [symbol, mine = ''] of Object.entries(MINE)) {
    wallet.ledgers.chain(symbol).fund(mine, symbol === 'eth' ? 10n ** 18n : 1e9);
    wallet.ledgers.chain(symbol).mine();
  }
  const solana = wallet.ledgers.solana('sol');
  solana.addToken({ mint: USDC, decimals: 6 });
  for (const owner of [MINE.sol, HOLDER]) solana.fundToken(USDC, owner ?? '', 9e6);
  solana.mine();
  await wallet.findAccounts();
});
afterAll(() => wallet.close());

/** Without what each side writes in its own way: groups, prefixes and units. */
const strip = (text: string) => text.replace(/\s|^0x/g, '').toLowerCase();

const readPhone = (symbol: NetworkSymbol) =>
  selectReviewOutputs(wallet.getState())
    .filter(({ state }) => state === 'active')
    .map(({ type, value, token }) => {
      if (type !== 'amount') return strip(value);
      return token
        ? convertAmountSubunitsToUnits(value, token.decimals)
        : formatNetworkAmount(value, symbol);
    });

/** What both show at each question but the last. */
async function follow(symbol: NetworkSymbol, formState: FormState) {
  const selectedAccount = wallet.account(symbol);
  const levels = [{ label: 'normal' as const, feePerUnit: '100', blocks: 1 }];
  const feeInfo = { ...createFeeInfo(), levels };
  const composeContext = { account: selectedAccount, network: getNetwork(symbol), feeInfo };
  const { normal } = await wallet
    .dispatch(composeSendFormTransactionFeeLevelsThunk({ formState, composeContext }))
    .unwrap();
  const precomposedTransaction = normal as FinalTransaction;
  const request = { precomposedTransaction, selectedAccount };
  await wallet
    .dispatch(enhancePrecomposedTransactionThunk({ transactionFormValues: formState, ...request }))
    .unwrap();
  // As the app does at each call.
  const { path = '' } = selectSelectedDevice(wallet.getState()) ?? {};
  wallet.dispatch(deviceActions.deviceCallStarted({ path }));
  const signing = wallet.dispatch(signTransactionThunk({ formState, ...request }));
  const steps: { phone: string[]; device: string }[] = [];
  for (let asked = wallet.device.shown.length; ; asked++) {
    await wallet.until(() => wallet.device.shown.length > asked);
    const { lines = [] } = wallet.device.shown[asked] ?? {};
    // The device asks before the phone has heard of it.
    const isTold = () => selectDeviceButtonRequests(wallet.getState()).length === steps.length + 1;
    await wallet.until(isTold);
    if (selectReviewSummaryState(wallet.getState())) break;
    steps.push({
      phone: readPhone(symbol),
      device: strip(lines.map(({ text }) => text).join(' ')),
    });
    wallet.device.pressYes();
  }
  wallet.device.pressYes();
  await signing.unwrap();
  expect(selectSigning(wallet.getState())?.signed).toBeDefined();
  return steps;
}

const FRIEND = '0xFA22515E43658ce56A7682B801e9B5456f511420';
const WETH = '0xC02aaA39b223FE8D0A0e5C4F27eAD9083C756Cc2';
const DEPOSIT = `0x6e553f65${'7'.padStart(64, '0')}${FRIEND.slice(2).padStart(64, '0')}`;

it.each<[string, string, Parameters<typeof createForm>, number]>([
  ['a payment', 'btc', [[{ address: MINE.btc, amount: '0.01' }]], 2],
  [
    'a tag',
    'xrp',
    [[{ address: 'rPT1Sjq2YGrBMTttX4GZHjKu9dyfzbpAYe', amount: '7' }], { destinationTag: '4711' }],
    2,
  ],
  [
    'a memo',
    'xlm',
    [
      [{ address: 'GBZXN7PIRZGNMHGA7MUUUF4GWPY5AYPV6LY4UV2GL6VJGIQRXFDNMADI', amount: '7' }],
      { destinationTag: 'Hi' },
    ],
    2,
  ],
  [
    'a note behind the payment',
    'trx',
    [[{ address: 'TLyqzVGLV1srkB7dToTAEqgDSfPtXRJZYH', amount: '7' }], { destinationTag: 'Rent' }],
    3,
  ],
  [
    'a memo behind the payment',
    'sol',
    [
      [{ address: 'GrwzuUAy83t5rvmAzQofeBuxUZYSC1xBcPGbN5AZ6g5a', amount: '0.5' }],
      { destinationTag: 'Rent' },
    ],
    2,
  ],
  [
    'a token and its memo',
    'sol',
    [[{ address: HOLDER, amount: '1.5', token: USDC }], { destinationTag: 'Rent' }],
    2,
  ],
  [
    'a token and its memo, to somebody who has had none',
    'sol',
    [
      [
        {
          address: 'GrwzuUAy83t5rvmAzQofeBuxUZYSC1xBcPGbN5AZ6g5a',
          amount: '1.5',
          token: USDC,
        },
      ],
      { destinationTag: 'Rent' },
    ],
    3,
  ],
  [
    'call data',
    'eth',
    [[{ address: FRIEND, amount: '0.1' }], { transactionData: '0x12345678' }],
    2,
  ],
  [
    'a deposit into a vault',
    'eth',
    [[{ address: FRIEND, amount: '0' }], { transactionData: DEPOSIT }],
    2,
  ],
  [
    'wrapped coins',
    'eth',
    [[{ address: WETH, amount: '0.1' }], { transactionData: '0xd0e30db0' }],
    2,
  ],
])('follows %s on %s', async (_, symbol, form, count) => {
  const steps = await follow(symbol as NetworkSymbol, createForm(...form));
  expect(steps).toHaveLength(count);
  for (const { phone, device } of steps) {
    expect(phone).not.toEqual([]);
    for (const text of phone) expect(device).toContain(text);
  }
});
