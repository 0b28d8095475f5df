import { combineReducers } from '@reduxjs/toolkit';
import { createWalletStore } from '@velto-common/discovery/testing';
import type { AppDispatch } from '@velto-common/redux-utils';
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import { expect, it, vi } from 'vitest';
import { createStakingCompositionRoot } from './compositionRoot';
import { createStakingDeviceAccess } from './deviceAccess';
import { composeStakingStepThunk, discardStakingSessionThunk } from './engine/commands';
import { settleStakingSteps } from './engine/settlement';
import { getStakingProductId, getStakingSessionKey } from './records';
import type { StakingAmount, StakingCustomFee, StakingPosition, StakingProductId } from './schemas';
import { stakingProducts } from './stakingProducts';
import {
  selectAccountPositions,
  selectStakingProductAccess,
  selectStakingSession,
} from './state/selectors';
import type { StakingSession, StakingStepState } from './state/session';
import { stakingActions, stakingReducer } from './state/stakingReducer';

const account = createAccount('eth', { balance: '1' });
const productId = getStakingProductId({
  networkSymbol: 'eth',
  asset: { kind: 'native' },
  providerId: 'everstake',
  type: 'pooled',
});
const sessionKey = getStakingSessionKey({
  accountKey: account.key,
  productId,
  operation: 'stake',
});
const step = {
  id: 'one',
  kind: 'stake',
  awaitConfirmation: true,
  review: 'app-and-device',
} as const;
const createSession = (createdAt: number, state: object = { status: 'pending' }) =>
  ({
    key: sessionKey,
    accountKey: account.key,
    createdAt,
    plan: {
      productId,
      operation: 'stake',
      amount: null,
      options: {},
      steps: [{ ...step, payload: null }],
    },
    steps: [{ ...step, ...state } as StakingStepState],
  }) as StakingSession;

function start() {
  const deviceAccess = createStakingDeviceAccess({
    getKorvelConnect: () => ({ cancel: () => {} }),
    runStakingDeviceCall: (call) => call(),
  });
  const staking = createStakingCompositionRoot({
    dispatch: ((action: never) => store.dispatch(action)) as AppDispatch,
    platform: 'mobile',
    deviceAccess,
  });
  const store = createWalletStore({
    reducers: { earn: combineReducers({ staking: stakingReducer }) },
    preloadedState: { wallet: { accounts: [account] } },
    services: { staking },
  });
  return { ...store, ...staking };
}

it('publishes its products: some to manage, others to look at', async () => {
  const { getState, loadStakingProducts } = start();
  const ids = stakingProducts.map(({ descriptor }) => descriptor.id);
  const accesses = () => ids.map((id) => selectStakingProductAccess(getState(), id).access);
  expect(new Set(accesses())).toEqual(new Set(['hidden']));
  await loadStakingProducts();
  const shown = ids.map((id, place) => `${id} ${accesses()[place]}`);
  expect(shown).toEqual([
    'eth:eth:everstake:pooled manage',
    'thod:thod:everstake:pooled manage',
    'sol:sol:everstake:native manage',
    'sol:sol:external:native read-only',
    'dsol:dsol:everstake:native manage',
    'dsol:dsol:external:native read-only',
    'ada:ada:everstake:native read-only',
    'ada:ada:diravedividi:native read-only',
    'ada:ada:external:native read-only',
    'trx:trx:curated:native read-only',
  ]);
});

it('signs nothing: each composition is refused by its product', async () => {
  const { getState, dispatch, loadStakingProducts } = start();
  await loadStakingProducts();
  dispatch(stakingActions.sessionStarted({ session: createSession(1) }));
  const compose = (customFee?: StakingCustomFee) =>
    dispatch(composeStakingStepThunk({ sessionKey, customFee }));
  expect((await compose({ feePerUnit: 'much' })).payload).toBe('invalid-custom-fee');
  expect((await compose()).payload).toBe('adapter-failed');
  expect(selectStakingSession(getState(), sessionKey)?.steps[0]).toMatchObject({
    status: 'pending',
    error: { kind: 'compose-failed', code: 'not-implemented' },
  });
});

it('keeps a session that is under way', async () => {
  const { getState, dispatch } = start();
  const begin = (session: StakingSession) => {
    dispatch(stakingActions.sessionStarted({ session }));
    return selectStakingSession(getState(), sessionKey)?.createdAt;
  };
  expect([begin(createSession(2)), begin(createSession(1)), begin(createSession(3))]).toEqual([
    2, 2, 3,
  ]);
  expect(begin(createSession(4, { status: 'signing', attemptId: 'a' }))).toBe(4);
  expect(begin(createSession(5))).toBe(4);
  const discard = async () => (await dispatch(discardStakingSessionThunk({ sessionKey }))).payload;
  expect(await discard()).toBe('step-in-flight');
  dispatch(stakingActions.stepCancelled({ sessionKey, stepId: 'one', attemptId: 'a' }));
  expect([await discard(), await discard()]).toEqual([undefined, 'session-not-found']);
});

it('is settled by whichever transaction the chain took', () => {
  const waiting = createSession(1, {
    status: 'awaiting',
    txid: 'own',
    replacements: [
      { txid: 'faster', isCancellation: false },
      { txid: 'cancel', isCancellation: true },
    ],
  });
  const settle = (txid: string, changes: object = { blockHeight: 5 }) =>
    settleStakingSteps({
      sessions: { [sessionKey]: waiting },
      transactions: [null, createTransaction(account, { txid, ...changes })],
    })[0]?.outcome;
  expect([
    settle('own', {}),
    settle('own'),
    settle('faster'),
    settle('cancel'),
    settle('own', { blockHeight: 5, type: 'failed' }),
    settle('other'),
  ]).toEqual([undefined, 'confirmed', 'confirmed', 'replaced', 'failed', undefined]);
});

it('leaves positions alone that have not changed', () => {
  const { getState, dispatch } = start();
  const accountKey = account.key;
  const create = (id: string, amount: string): StakingPosition => {
    const [productId, staked, rest] = [
      id as StakingProductId,
      amount as StakingAmount,
      '0' as StakingAmount,
    ];
    const balances = { staked, pending: rest, unstaking: rest, withdrawable: rest, rewards: rest };
    return { productId, balances, operations: [] };
  };
  const sync = (...positions: StakingPosition[]) => {
    dispatch(stakingActions.positionsSynced({ accountKey, positions }));
    return selectAccountPositions(getState(), accountKey) as Record<string, unknown> | undefined;
  };
  const first = sync(create('a', '1'), create('b', '2'));
  expect(sync(create('b', '2'), create('a', '1'))).toBe(first);
  const second = sync(create('a', '1'), create('b', '3'));
  expect(second?.a).toBe(first?.a);
  expect(second).not.toBe(first);
  expect(sync(create('a', '1'))).toEqual({ a: first?.a });
  expect(sync()).toBeUndefined();
});

it('ends no call on the device but its own', async () => {
  const cancel = vi.fn();
  const queue: (() => void)[] = [];
  const access = createStakingDeviceAccess({
    getKorvelConnect: () => ({ cancel }),
    runStakingDeviceCall: async (call) => {
      await new Promise<void>((start) => queue.push(start));
      return call();
    },
  });
  let finish = () => {};
  const running = access.run('mine', () => new Promise<void>((end) => (finish = end)));
  access.cancel('mine', 'tx-cancelled');
  expect(cancel).not.toHaveBeenCalled();
  queue[0]?.();
  await vi.waitFor(() => {
    access.cancel('other', 'tx-cancelled');
    access.cancel('mine', 'tx-cancelled');
    expect(cancel.mock.calls).toEqual([[{ reason: 'tx-cancelled' }]]);
  });
  finish();
  await running;
  access.cancel('mine', 'tx-cancelled');
  expect(cancel).toHaveBeenCalledTimes(1);
});
