// @vitest-environment jsdom
import { resolveAfter } from '@korvel/utils';
import { syncAccountsWithBlockchainThunk } from '@velto-common/account-sync';
import { startWallet } from '@velto-common/send/testing';
import { selectAccountTransactions } from '@velto-common/transactions';
import { blockchainMiddleware } from '@velto-native/wallet-core';
import type { NetworkSymbol } from '@velto-networks/core';
import { TEST_MNEMONIC } from '@velto-simulators/device';
import { createEvmNode } from '@velto-simulators/evm-node';
import { startLoopback } from '@velto-simulators/loopback';
import { mnemonicToAccount } from 'viem/accounts';
import { expect, it } from 'vitest';
import { takeOwnBackendThunk } from './takeOwnBackend';

it('takes nothing that a new server tells for the word of the old one', async () => {
  const symbol = 'eth' as NetworkSymbol;
  const wallet = await startWallet([symbol], { middlewares: () => [blockchainMiddleware] });
  const loopback = await startLoopback();
  const node = createEvmNode({ chains: wallet.ledgers });
  loopback.mount('/node', node);
  const chain = wallet.ledgers.evm('eth');
  const user = mnemonicToAccount(TEST_MNEMONIC);
  chain.fund(user.address, 10n ** 18n);
  chain.mine(100);
  await wallet.findAccounts();
  await wallet.dispatch(syncAccountsWithBlockchainThunk(symbol)).unwrap();
  const countPayments = () =>
    selectAccountTransactions(wallet.getState(), wallet.account(symbol).key).length;
  expect(countPayments()).toBe(1);

  // The accounts are read before it has answered whether it can be used.
  let count = 0;
  const delay = (honest: never) => (count++ === 1 ? resolveAfter(2000).then(() => honest) : honest);
  node.will('eth_getBlockByNumber', delay);
  const lengths = new Set<number>();
  const take = (url: string) =>
    wallet.dispatch(takeOwnBackendThunk({ symbol, type: 'evm-rpc', url }));
  wallet.subscribe(() => lengths.add(countPayments()));
  await take(`${loopback.url}/node/eth`);
  expect([...lengths]).toEqual([1]);

  const { backends } = wallet.getState().wallet.blockchain[symbol];
  expect(backends.selected).toBe('evm-rpc');
  expect(await take(`${loopback.url}/nowhere/eth`)).toHaveProperty('error');
  expect(wallet.getState().wallet.blockchain[symbol].backends).toEqual(backends);
  await wallet.close();
  await loopback.close();
});
