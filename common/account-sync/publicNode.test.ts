// An account of a plain wallet on a node that serves everybody, with all that such nodes are known for.

import type { UnknownAction } from '@reduxjs/toolkit';
import { blockchainActions } from '@velto-common/backends';
import { startWallet } from '@velto-common/send/testing';
import {
  fetchTransactionsUntilTimestampThunk,
  selectAccountTransactions,
  transactionsReducer,
} from '@velto-common/transactions';
import { formatNetworkAmount, sumTransactions } from '@velto-common/wallet-utils';
import { createSwap, ETHER, ROUTER } from '@velto-simulators/chains';
import { TEST_MNEMONIC } from '@velto-simulators/device';
import { createEvmNode, NodeError } from '@velto-simulators/evm-node';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { encodeFunctionData, erc20Abi, getAddress, type Hex } from 'viem';
import { mnemonicToAccount } from 'viem/accounts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { fetchAndUpdateAccountThunk, setCustomBackendThunk } from '.';

const MINE = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const OLD = '0x6B175474E89094C44Da98b954EedeAC495271d0F';
const NEW = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
const BROKEN = '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';

/** Earlier versions of the app didn't store from what kind of server a history is. */
const update = { type: 'test/update' };
const transactions = (state: Parameters<typeof transactionsReducer>[0], action: UnknownAction) => {
  const next = transactionsReducer(state, action);
  if (action.type !== update.type) return next;
  const details = Object.entries(next.fetchStatusDetail);
  const fetchStatusDetail = Object.fromEntries(
    details.map(([key, { isFromNode: _, ...detail }]) => [key, detail]),
  );
  return { ...next, fetchStatusDetail };
};

let wallet: Awaited<ReturnType<typeof startWallet>>;
let loopback: Loopback;
let node: ReturnType<typeof createEvmNode>;
beforeAll(async () => {
  wallet = await startWallet(['eth'], { nodes: ['eth'], slices: { transactions } });
  loopback = await startLoopback();
  node = createEvmNode({ chains: wallet.ledgers });
  loopback.mount('/public', node);
  const chain = wallet.ledgers.evm('eth');
  for (const [contract, symbol] of [OLD, NEW, BROKEN].map((one, at) => [one, `T${at}`] as const))
    chain.addToken({ contract, name: symbol, symbol, decimals: 2 });
  chain.fund(MINE, 10n ** 18n);
  chain.fundToken(OLD, MINE, 700);
  chain.mine(5);
  const urls = [`${loopback.url}/public/eth`];
  wallet.dispatch(blockchainActions.setBackend({ symbol: 'eth', type: 'evm-rpc', urls }));
  await restart();
  await wallet.findAccounts();
});
afterAll(async () => {
  await wallet.close();
  await loopback.close();
});

/** A worker that knows nothing yet, as after each start of the app. */
const restart = () => wallet.dispatch(setCustomBackendThunk('eth')).unwrap();

async function readAccount() {
  const { key: accountKey } = wallet.account('eth');
  await wallet.dispatch(fetchAndUpdateAccountThunk({ accountKey })).unwrap();
  const { tokens = [] } = wallet.account('eth');
  return {
    tokens: tokens.map(({ contract, balance }) => `${contract} ${balance}`).sort(),
    payments: selectAccountTransactions(wallet.getState(), accountKey).length,
  };
}

it('is whole on a public node, also after a restart', async () => {
  const chain = wallet.ledgers.evm('eth');
  const old = `${OLD} 7`;
  expect((await readAccount()).tokens).toEqual([old]);
  node.isPublic = true;
  node.rules.refuseCall = ({ to, data }) =>
    to === BROKEN && data.startsWith('0x70a08231')
      ? new NodeError(3, 'execution reverted: paused')
      : undefined;
  // These come while the app is closed, and lie far behind the blocks that a new worker searches.
  chain.fundToken(BROKEN, MINE, 100);
  chain.mine(11_000);
  for (const amount of [100, 200, 300]) chain.fundToken(NEW, MINE, amount);
  chain.mine(3);
  for (let start = 0; start < 2; start++) {
    await restart();
    expect(await readAccount()).toEqual({ tokens: [old, `${NEW} 6`].sort(), payments: 5 });
  }
});

it('is whole again at an indexer, with all that a node never told', async () => {
  const chain = wallet.ledgers.evm('eth');
  const { ledger } = chain;
  ledger.addContract(ROUTER, 'Router');
  chain.fund(ROUTER, 10n ** 20n);
  const user = mnemonicToAccount(TEST_MNEMONIC);
  let nonce = 0;
  const send = async (call: { to: string; data: Hex }) => {
    const gas = { gas: 200_000n, maxFeePerGas: ledger.baseFee * 2n, maxPriorityFeePerGas: 1n };
    const to = getAddress(call.to);
    const signed = { ...gas, type: 'eip1559', chainId: 1, nonce: nonce++, ...call, to } as const;
    chain.push(await user.signTransaction(signed));
    chain.mine();
  };
  await send({
    to: NEW,
    data: encodeFunctionData({ abi: erc20Abi, functionName: 'approve', args: [ROUTER, 600n] }),
  });
  await send(createSwap({ from: NEW, to: ETHER, amount: 600n, least: 1n }));
  // More than a page of them, so that the ether stands further back.
  for (let count = 0; count < 50; count++) chain.fundToken(NEW, MINE, 1);
  chain.mine(3);
  const { key: accountKey } = wallet.account('eth');
  const readAll = () =>
    wallet.dispatch(fetchTransactionsUntilTimestampThunk({ accountKey })).unwrap();
  await readAccount();
  await readAll();
  wallet.dispatch(update);
  await readAccount();

  const urls = [wallet.chains.urlOf('eth')];
  wallet.dispatch(blockchainActions.setBackend({ symbol: 'eth', type: 'kestrix', urls }));
  await restart();
  await readAccount();
  const { balance } = wallet.account('eth');
  expect(sumTransactions(await readAll()).toFixed()).toBe(formatNetworkAmount(balance, 'eth'));
});
