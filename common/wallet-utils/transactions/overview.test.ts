// One account of each chain family, and what the rules say about it: a table to check by hand.

import { getNetworkDisplaySymbol, getSupportedNetworks } from '@velto-common/wallet-config';
import type { Account, FiatRates } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import { sortByCoin } from '../accounts/accounts';
import { getAccountTypeName } from '../accounts/accountTypes';
import { getAccountFiatBalance, getFiatRateKey } from '../fiat/fiat';
import { createAccount, createTransaction, signedBy } from '../testing';
import { findChainedTransactions } from './transactions';

const usd = { btc: 50_000, eth: 2_000, xrp: 0.5, ada: 0.4, sol: 100, xlm: 0.1, trx: 0.25 };
const rates: FiatRates = Object.fromEntries(
  Object.entries(usd).map(([symbol, rate]) => [
    getFiatRateKey(symbol as keyof typeof usd, 'usd'),
    { rate },
  ]),
);

const accounts = [
  createAccount('trx', { balance: '8000000' }),
  createAccount('eth', { balance: '1500000000000000000', misc: { nonce: '7' } }),
  createAccount('xlm', { balance: '250000000' }),
  createAccount('btc', { balance: '150000', accountType: 'taproot', path: "m/86'/0'/0'" }),
  createAccount('btc', { balance: '200000' }),
  createAccount('sol', { balance: '2500000000' }),
  createAccount('ada', { balance: '10000000' }),
  createAccount('xrp', { balance: '30000000' }),
];

/** Two payments on their way, the second spends what the first left. */
const getPending = (account: Account) =>
  [7, 8].map((nonce, index) =>
    createTransaction(account, {
      txid: `tx${index + 1}`,
      type: 'sent',
      details: signedBy(account, [{ txid: `tx${index}` }]),
      ethereumSpecific:
        account.networkType === 'ethereum' ? { status: -1, nonce, gasLimit: 21000 } : undefined,
    }),
  );

function describeAccount(account: Account): string[] {
  const { symbol, key, descriptor } = account;
  const transactions = getPending(account);
  const fiat = getAccountFiatBalance({ account, baseCurrencyCode: 'usd', rates });
  const chain = findChainedTransactions(descriptor, 'tx0', { [key]: transactions });
  return [
    getNetworkDisplaySymbol(symbol),
    getAccountTypeName(account)?.replace('KR_ACCOUNT_TYPE_', '') ?? '-',
    account.formattedBalance,
    `$${fiat?.toFixed(2)}`,
    chain?.own.map(({ txid }) => txid).join('>') ?? '-',
  ];
}

it('describes one account of each chain family', () => {
  const widths = [5, 13, 9, 9, 0];
  const table = sortByCoin(accounts, getSupportedNetworks()).map((account) =>
    describeAccount(account)
      .map((cell, column) => cell.padEnd(widths[column] as number))
      .join(' '),
  );
  const title = 'coin  type          balance   value     pending';
  expect([title, ...table].join('\n')).toBe(
    `
coin  type          balance   value     pending
BTC   BIP84_NAME    0.002     $100.00   tx1>tx2
BTC   TAPROOT       0.0015    $75.00    tx1>tx2
ETH   DEFAULT       1.5       $3000.00  tx1>tx2
XRP   DEFAULT       30        $15.00    tx1>tx2
ADA   DEFAULT       10        $4.00     tx1>tx2
SOL   DEFAULT       2.5       $250.00   tx1>tx2
XLM   DEFAULT       25        $2.50     tx1>tx2
TRX   DEFAULT       8         $2.00     tx1>tx2
`.trim(),
  );
});
