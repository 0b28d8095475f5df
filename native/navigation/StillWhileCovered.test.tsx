// @vitest-environment jsdom
import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { Provider, useSelector, useStore } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { StillWhileCovered } from './StillWhileCovered';

vi.mock('@react-navigation/native', () => ({ useIsFocused: () => focus.isOn }));
// As on a phone, where a covered screen keeps its size.
vi.mock('./KeptAsItWas', () => vi.importActual('./KeptAsItWas.tsx'));
const focus = vi.hoisted(() => ({ isOn: true }));

type State = { balance: number };
const drawn: string[] = [];
let readNow = (): State => ({ balance: 0 });

function Balance({ title }: { title: string }) {
  readNow = useStore<State>().getState;
  drawn.push(`${title} ${useSelector(({ balance }: State) => balance)}`);
  return null;
}

it('draws nothing anew below another screen, and all news once it is seen again', () => {
  const store = configureStore({
    reducer: { balance: (balance = 0, { type }) => (type === 'pay' ? balance + 1 : balance) },
  });
  const pay = () => act(() => void store.dispatch({ type: 'pay' }));
  const screen = (title: string) => (
    <Provider store={store}>
      <StillWhileCovered>
        <Balance title={title} />
      </StillWhileCovered>
    </Provider>
  );
  const { rerender } = render(screen('a'));
  focus.isOn = false;
  rerender(screen('b'));
  pay();
  expect(drawn).toEqual(['a 0']);
  // Commands go by what is true.
  expect(readNow()).toEqual({ balance: 1 });
  focus.isOn = true;
  rerender(screen('c'));
  expect(drawn.at(-1)).toBe('c 1');
  pay();
  expect(drawn.at(-1)).toBe('c 2');
});
