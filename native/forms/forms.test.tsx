// @vitest-environment jsdom
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { toastsAtom } from '@velto-native/alerts';
import { discreetModeReducer } from '@velto-native/atoms';
import { IntlProviderForTests, localeReducer } from '@velto-native/intl';
import { Provider as AtomProvider, createStore } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Form, SecureTextInputField, TextInputField, useCopyToClipboard, useForm, yup } from '.';

const atoms = createStore();

const Surroundings = ({ children }: { children?: ReactNode }) => (
  <AtomProvider store={atoms}>
    <Provider
      store={configureStore({
        reducer: combineReducers({ discreetMode: discreetModeReducer, locale: localeReducer }),
      })}
    >
      <IntlProviderForTests>{children}</IntlProviderForTests>
    </Provider>
  </AtomProvider>
);

beforeEach(() => atoms.set(toastsAtom, []));
afterEach(cleanup);

const schema = yup.object({ label: yup.string().max(5).required(), pin: yup.string().defined() });

const LabelForm = ({ onSubmit }: { onSubmit: (values: object) => void }) => {
  const form = useForm({ defaultValues: { label: '', pin: '' }, validation: schema });
  return (
    <Form form={form}>
      <TextInputField name="label" label="Label" />
      <SecureTextInputField name="pin" label="PIN" />
      <button type="button" aria-label="Submit" onClick={form.handleSubmit(onSubmit)} />
    </Form>
  );
};

describe('a form', () => {
  it('hands on sound values alone, and says in words what is wrong', async () => {
    const submitted: object[] = [];
    render(<LabelForm onSubmit={(values) => submitted.push(values)} />, { wrapper: Surroundings });
    const submit = () => act(async () => void fireEvent.click(screen.getByLabelText('Submit')));
    const type = (text: string) =>
      act(
        async () =>
          void fireEvent.change(screen.getByLabelText('Label'), { target: { value: text } }),
      );

    await submit();
    expect(screen.queryByText('This is needed.')).not.toBe(null);
    await type('Savings');
    expect(screen.queryByText('This is too long.')).not.toBe(null);
    await type('Rent');
    await submit();
    expect(submitted).toEqual([{ label: 'Rent', pin: '' }]);
  });

  it('hides a secret until the eye is pressed', () => {
    render(<LabelForm onSubmit={() => {}} />, { wrapper: Surroundings });
    const isHidden = () => screen.getByLabelText('PIN').getAttribute('type') === 'password';
    expect(isHidden()).toBe(true);
    fireEvent.click(screen.getByLabelText('Show the text'));
    expect(isHidden()).toBe(false);
  });
});

describe('copying', () => {
  const copyWith = (writeText: (text: string) => Promise<void>) => {
    vi.stubGlobal('navigator', { ...navigator, clipboard: { writeText } });
    return renderHook(() => useCopyToClipboard(), { wrapper: Surroundings }).result.current;
  };
  const messages = () => atoms.get(toastsAtom).map(({ message }) => message);

  it('tells of it once it is done', async () => {
    const written: string[] = [];
    const copy = copyWith(async (text) => void written.push(text));
    await act(() => copy('bc1q'));
    await act(() => copy('0x12', 'Address copied'));
    await act(() => copy('quiet', undefined, { shouldShowToast: false }));
    expect(written).toEqual(['bc1q', '0x12', 'quiet']);
    expect(messages()).toEqual(['Copied', 'Address copied']);
  });

  it('tells nothing when the clipboard refuses', async () => {
    const copy = copyWith(() => Promise.reject(new Error('no')));
    await expect(copy('bc1q')).rejects.toThrow();
    expect(messages()).toEqual([]);
  });
});
