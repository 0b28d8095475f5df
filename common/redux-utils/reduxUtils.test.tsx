// @vitest-environment jsdom
import type { UnknownAction } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { describe, expect, it } from 'vitest';
import {
  createMiddlewareWithExtraDeps,
  createOwnedAction,
  createSecretThunk,
  createSliceWithExtraDeps,
  createThunk,
  createWeakMapSelector,
  type ExtraDependencies,
  type Services,
  ServicesProvider,
  toGetter,
  useServices,
} from '.';
import { createTestStore } from './testing';

type State = { list: number[]; other: number };
const reducers = {
  list: (state: number[] = [1], { type }: UnknownAction) =>
    type === 'add' ? [...state, 2] : state,
  other: (state = 0, { type }: UnknownAction) => (type === 'other' ? state + 1 : state),
};

describe('commands', () => {
  it('turns what the body throws into a rejected action, and only unwrap rejects', async () => {
    const { dispatch } = createTestStore({ reducers });
    const fails = createThunk('test/fails', async () => {
      throw new Error('no');
    });
    const run = dispatch(fails());
    expect((await run).type).toBe('test/fails/rejected');
    await expect(run.unwrap()).rejects.toMatchObject({ message: 'no' });
  });

  it('keeps a secret argument out of every action', async () => {
    const { dispatch, actions } = createTestStore({ reducers });
    let seen = '';
    const submit = createSecretThunk(
      'test/submit',
      ({ id }: { id: number; pin: string }) => ({ id }),
      ({ pin }) => {
        seen = pin;
      },
    );
    await dispatch(submit({ id: 7, pin: '8642' })).unwrap();
    expect(seen).toBe('8642');
    expect(actions.map(({ type }) => type)).toEqual([
      'test/submit/pending',
      'test/submit/fulfilled',
    ]);
    expect(JSON.stringify(actions)).toContain('"id":7');
    expect(JSON.stringify(actions)).not.toContain('8642');
  });
});

it('gives middlewares the services that were injected after the store was made', () => {
  const services: Partial<Services> & { answer?: number } = {};
  const seen: unknown[] = [];
  const prepare = createMiddlewareWithExtraDeps((action, { next, extra }) => {
    seen.push((extra.services as typeof services).answer);
    return next(action);
  });
  const { dispatch } = createTestStore({
    reducers,
    services,
    middlewares: (getExtra) => [prepare(getExtra)],
  });
  services.answer = 42;
  dispatch({ type: 'add' });
  expect(seen).toEqual([42]);
});

it('computes a derived list again only when its inputs change', () => {
  const { dispatch, getState } = createTestStore({ reducers });
  let runs = 0;
  const selectAbove = createWeakMapSelector.withTypes<State>()(
    [(state) => state.list, (_, least: number) => least],
    (list, least) => {
      runs++;
      return list.filter((value) => value >= least);
    },
  );
  const read = toGetter(getState as unknown as () => State, selectAbove);
  const first = read(1);
  dispatch({ type: 'other' });
  expect(read(1)).toBe(first);
  expect(read(2)).toEqual([]);
  dispatch({ type: 'add' });
  expect(read(1)).toEqual([1, 2]);
  expect(runs).toBe(3);
});

it('merges services, the later injector winning', () => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ServicesProvider services={{}}>{children}</ServicesProvider>
  );
  const { result } = renderHook(
    () =>
      useServices(
        () => ({ a: 1, b: 1 }),
        () => ({ b: 'later' }),
      ),
    { wrapper },
  );
  const { a, b }: { a: number; b: string } = result.current;
  expect([a, b]).toEqual([1, 'later']);
});

it('adds the cases that depend on the front end', () => {
  const { prepareReducer } = createSliceWithExtraDeps({
    name: 'flags',
    initialState: { isSet: false },
    reducers: {},
    extraReducers: (builder, extra) => {
      builder.addCase(extra.actionTypes.storageLoad, () => ({ isSet: true }));
    },
  });
  const extra = { actionTypes: { storageLoad: 'load' } } as ExtraDependencies;
  expect(prepareReducer(extra)(undefined, { type: 'load' })).toEqual({ isSet: true });
});

it('recognises an owned action', () => {
  const { create, matcher } = createOwnedAction('a/b', (id: number) => ({ payload: { id } }));
  expect(matcher.match(create(1))).toBe(true);
  expect(matcher.match({ type: 'a/c' })).toBe(false);
});
