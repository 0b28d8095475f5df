import { expect, it } from 'vitest';
import { createAccount } from '../testing';
import { filterReceiveAccounts } from './receiveAccounts';

it('offers accounts to receive to that are in use, shown, or the first', () => {
  const accounts = [
    createAccount('trx', { accountType: 'ledger' }),
    createAccount('trx', { index: 2, visible: false, balance: '5' }),
    createAccount('trx', { index: 1, visible: false }),
    createAccount('trx', { visible: false }),
    createAccount('eth'),
  ];
  const offered = (isDebug: boolean) =>
    filterReceiveAccounts({
      accounts,
      supportedNetworks: ['trx'],
      deviceState: accounts[0]?.deviceState,
      symbol: 'trx',
      isDebug,
    }).map(({ accountType, index }) => `${accountType} ${index}`);
  expect(offered(false)).toEqual(['normal 0', 'normal 2']);
  expect(offered(true)).toEqual(['normal 0', 'normal 2', 'ledger 0']);
});
