import type {
  AccountToken,
  FormState,
  PrecomposedTransactionFinal,
} from '@velto-common/wallet-types';
import {
  createAccount,
  createDevice,
  createFinalTransaction,
  createForm,
} from '@velto-common/wallet-utils/testing';
import type { NetworkSymbol } from '@velto-networks/core';
import { getWrappedNativeAddress } from '@velto-networks/ethereum';
import { describe, expect, it } from 'vitest';
import {
  getClearSignedEvmTradingSwapCoverage,
  getClearSignedSwapAmounts,
  isClearSignedWrappedNativeTransaction,
} from './clearSigning';
import {
  constructTransactionReviewOutputs,
  constructTransactionReviewOutputsOptional,
} from './reviewOutputs';

const VAULT = '0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed';
const checksummed = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const WETH = getWrappedNativeAddress('eth') as string;
const word = (value: bigint | string) =>
  (typeof value === 'string' ? value.slice(2) : value.toString(16)).padStart(64, '0');

const transfer = `0xa9059cbb${word(VAULT)}${word(5n)}`;
const approve = `0x095ea7b3${word(VAULT)}${word(5n)}`;
const deposit = `0x6e553f65${word(7n)}${word(VAULT)}`;
const wrap = '0xd0e30db0';
const unwrap = `0x2e1a7d4d${word(9n)}`;

const usdc: AccountToken = { standard: 'ERC20', contract: '0xusdc', symbol: 'USDC', decimals: 6 };
const POLICY = 'ab'.repeat(28);
const hosky: AccountToken = {
  standard: 'BLOCKFROST',
  contract: `${POLICY}484f534b59`,
  decimals: 2,
};
const tokenBundle = [
  { policyId: POLICY, tokenAmounts: [{ assetNameBytes: '484f534b59', amount: '500' }] },
];

type Case = [
  what: string,
  symbol: NetworkSymbol,
  tx: Partial<PrecomposedTransactionFinal>,
  form: Partial<FormState>,
  rows: string[],
];

describe('the rows that a device shows', () => {
  it.each<Case>([
    [
      'a bitcoin payment with a note and change',
      'btc',
      {
        outputs: [
          { address: 'bc1', amount: '100000' },
          { amount: '0', script_type: 'PAYTOOPRETURN', op_return_data: 'c0ffee' },
          { amount: '7', address_n: [0] },
        ],
      },
      {},
      ['address bc1', 'amount 100000', 'opreturn c0ffee'],
    ],
    [
      'an XRP payment with a tag',
      'xrp',
      { outputs: [{ address: 'r1', amount: '5' }] },
      { destinationTag: '42' },
      ['destination-tag 42', 'address r1', 'amount 5'],
    ],
    [
      'a token that the device can name',
      'eth',
      { outputs: [{ address: '0x1', amount: '5' }], token: usdc, isTokenKnown: true },
      {},
      ['address 0x1', 'amount 5 USDC'],
    ],
    [
      'a token that it can not',
      'eth',
      { outputs: [{ address: '0x1', amount: '5' }], token: usdc, isTokenKnown: false },
      {},
      ['contract 0xusdc', 'address 0x1', 'amount 5 USDC'],
    ],
    [
      'such a token on Solana',
      'sol',
      { outputs: [{ address: 'So1', amount: '5' }], token: usdc, isTokenKnown: false },
      {},
      ['address So1', 'contract 0xusdc', 'amount 5 USDC'],
    ],
    [
      'an approval',
      'eth',
      { outputs: [{ address: '0xusdc', amount: '0' }], token: usdc },
      { transactionData: approve },
      ['address 0xusdc', `contract ${checksummed}`, `approve_data ${approve} USDC`],
    ],
    [
      'a deposit into a vault',
      'eth',
      { outputs: [{ address: VAULT, amount: '0' }], token: usdc },
      { transactionData: deposit },
      [`address ${VAULT}`, 'recipient_name Safe Vault', 'amount 7 USDC'],
    ],
    [
      'unwrapping',
      'eth',
      { outputs: [{ address: WETH, amount: '0' }] },
      { transactionData: unwrap },
      [`address ${WETH}`, 'amount 9'],
    ],
    [
      'a call that it has no words for',
      'eth',
      { outputs: [{ address: '0x1', amount: '3' }] },
      { transactionData: 'abcdef01' },
      ['contract 0x1', 'data 0xabcdef01', 'amount 3'],
    ],
    [
      'a transfer of a token that the account does not know',
      'eth',
      { outputs: [{ address: VAULT, amount: '0' }] },
      { transactionData: transfer },
      [`contract ${VAULT}`, `data ${transfer}`],
    ],
    [
      'a Cardano payment with a token',
      'ada',
      {
        outputs: [
          { address: 'addr1', amount: '1200000', tokenBundle },
          {
            address: 'addr2',
            amount: '900000',
            tokenBundle: [{ policyId: 'cd', tokenAmounts: [{ assetNameBytes: '' }] }],
          },
          { amount: '8', addressParameters: { addressType: 0 }, tokenBundle },
        ],
      },
      {},
      ['regular_legacy addr1', 'amount 500 HOSKY', 'regular_legacy addr2', 'amount 900000'],
    ],
    [
      'staking',
      'sol',
      { outputs: [{ address: 'x', amount: '5' }] },
      { stakeType: 'stake', transactionData: '00' },
      ['data 00'],
    ],
  ])('are right for %s', (_, symbol, tx, form, rows) => {
    const outputs = constructTransactionReviewOutputs({
      account: createAccount(symbol, { tokens: [usdc, hosky] }),
      device: createDevice(),
      precomposedForm: createForm([{}], form),
      precomposedTx: createFinalTransaction(tx),
      vaultName: 'Safe Vault',
    });
    const written = outputs.map(({ type, value, token }) => [type, value, token?.symbol].join(' '));
    expect(written.map((row) => row.trim())).toEqual(rows);
  });

  it('are the plain call on a device without the words', () => {
    const review = (
      data: string,
      device = createDevice([2, 0, 0], { evmApproval: 'no-support' }),
    ) =>
      constructTransactionReviewOutputs({
        account: createAccount('eth'),
        device,
        precomposedForm: createForm([{}], { transactionData: data }),
        precomposedTx: createFinalTransaction({ outputs: [{ address: WETH, amount: '0' }] }),
      }).map(({ type }) => type);
    expect([review(approve), review(wrap)]).toEqual([
      ['contract', 'data'],
      ['contract', 'data'],
    ]);
  });

  it('are none while anything is missing', () => {
    expect(constructTransactionReviewOutputsOptional({ account: createAccount('btc') })).toEqual(
      [],
    );
  });
});

describe('clear signing', () => {
  const account = createAccount('eth');
  const to = (address: string) => createFinalTransaction({ outputs: [{ address, amount: '1' }] });

  it('of a wrap needs the right contract, firmware and data', () => {
    const isClear = (device = createDevice(), address = WETH, transactionData = wrap) =>
      isClearSignedWrappedNativeTransaction({
        account,
        device,
        precomposedTx: to(address),
        transactionData,
      });
    expect(isClear()).toBe(true);
    expect([
      isClear(createDevice([2, 12, 0])),
      isClear(createDevice([2, 99, 0], { evmClearSigning: 'no-support' })),
      isClear(createDevice(), VAULT),
      isClear(createDevice(), WETH, `${wrap}00`),
    ]).toEqual([false, false, false, false]);
  });

  // 1inch's router and a swap of 5 USDC for at least 3 of the other token.
  const router = '0x111111125421ca6dc452d289314280a0f8842a65';
  const usdcAddress = `0x${'a0'.repeat(20)}`;
  const swap = `0x07ed2379${[VAULT, usdcAddress, VAULT, VAULT, VAULT, 5_000_000n, 3n, 0n, 0n, 0n].map(word).join('')}`;

  it('of a swap is for exchanges alone', () => {
    const coverage = (type: 'sell' | 'exchange', transactionData = swap) =>
      getClearSignedEvmTradingSwapCoverage({
        account,
        device: createDevice(),
        precomposedTx: to(router),
        transactionData,
        trading: { type },
      });
    expect([coverage('exchange'), coverage('sell'), coverage('exchange', approve)]).toEqual([
      'full',
      undefined,
      undefined,
    ]);
  });

  it('tells the amounts of the assets that the app expects', () => {
    const send = { contractAddress: usdcAddress.toUpperCase().replace('0X', '0x'), decimals: 6 };
    const amounts = (receive: { contractAddress?: string; decimals: number }) =>
      getClearSignedSwapAmounts({ transactionData: swap, send, receive });
    expect(amounts({ contractAddress: VAULT, decimals: 1 })).toEqual({
      sendAmount: '5',
      receiveAmount: '0.3',
    });
    expect(amounts({ decimals: 18 })).toEqual({ sendAmount: '5' });
    expect(amounts({ contractAddress: VAULT, decimals: 1.5 })).toEqual({ sendAmount: '5' });
    expect(getClearSignedSwapAmounts({ transactionData: wrap, send })).toBeUndefined();
  });
});

it.each<[NetworkSymbol, string]>([
  ['btc', 'address=bob amount=10'],
  ['eth', 'address=bob amount=10'],
  ['xrp', 'destination-tag=12 address=bob amount=10'],
  ['ada', 'regular_legacy=bob amount=10'],
  ['sol', 'address=bob amount=10 destination-tag=12'],
  ['xlm', 'destination-tag=12 address=bob amount=10'],
  ['trx', 'address=bob amount=10 destination-tag=12'],
])('shows a payment of %s with a tag as %s', (symbol, expected) => {
  const rows = constructTransactionReviewOutputs({
    account: createAccount(symbol),
    device: createDevice(),
    precomposedForm: createForm([{}], { destinationTag: '12' }),
    precomposedTx: createFinalTransaction({ outputs: [{ address: 'bob', amount: '10' }] }),
  });
  expect(rows.map(({ type, value }) => `${type}=${value}`).join(' ')).toBe(expected);
});
