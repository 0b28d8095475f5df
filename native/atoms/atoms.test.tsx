// @vitest-environment jsdom

import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { ServicesProvider } from '@velto-common/redux-utils';
import { asServices } from '@velto-common/redux-utils/testing';
import { IntlProviderForTests, localeReducer } from '@velto-native/intl';
import { type ColorToken, prepareNativeTheme } from '@velto-native/theme';
import { luminance } from '@velto-native/theme/testing';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, describe, expect, it, vi } from 'vitest';
import {
  BlurUrls,
  BUTTON_INTENTS,
  BUTTON_PRIORITIES,
  Button,
  CardStepper,
  Discreet,
  DiscreetTextTrigger,
  discreetModeActions,
  discreetModeReducer,
  getCountryFlag,
  getFiatCurrencyFlag,
  InputWrapper,
  intentToColorMap,
  PriceChangeBadge,
  ProgressBar,
  redactNumericalSubstring,
  Switch,
  Text,
  TitledSection,
} from '.';
import { getButtonColors } from './buttonColors';
import { fitHeadline } from './Text';

// Testing Library does this by itself only where afterEach is a global. Without it, what one test
// drew would still be found by the queries of the next.
afterEach(cleanup);

/**
 * The names of the slices matter: tests read discreetMode from the state, and a loaded state is
 * matched by the same name.
 */
const makeStore = () =>
  configureStore({
    reducer: combineReducers({ discreetMode: discreetModeReducer, locale: localeReducer }),
  });

/**
 * Each call builds its own store and its own spy, so a mode switched on in one test does not reach
 * another. Both are returned, for tests that look at the state or at what was reported.
 */
function draw(children: ReactNode) {
  const store = makeStore();
  const report = vi.fn();
  const view = render(
    <ServicesProvider services={asServices({ analytics: { report } })}>
      <Provider store={store}>
        <IntlProviderForTests>{children}</IntlProviderForTests>
      </Provider>
    </ServicesProvider>,
  );
  return { ...view, store, report };
}

/**
 * The contrast ratio of WCAG: from 1 for equal colours to 21 for black on white. Sorting puts the
 * darker one first, so the order of the arguments makes no difference.
 */
const contrast = (a: string, b: string): number => {
  const [dark = 0, light = 0] = [luminance(a), luminance(b)].sort((x, y) => x - y);
  return (light + 0.05) / (dark + 0.05);
};

// Goes through every intent and priority, plain and inverse, and then the pairs of
// intentToColorMap, in both colour schemes.
it.each(['standard', 'dark'] as const)('keeps labels readable on what is tinted, %s', (scheme) => {
  const { colors } = prepareNativeTheme({ colorVariant: scheme });
  const pairs: [string, ColorToken, ColorToken][] = [
    ...[false, true].flatMap((isInverse) =>
      BUTTON_PRIORITIES.flatMap((priority) =>
        BUTTON_INTENTS.map((intent): [string, ColorToken, ColorToken] => {
          const { contentColor, backgroundColor } = getButtonColors({
            intent,
            priority,
            isInverse,
          });
          // The name is there for the failure message, where 'brand primary true' would mean the
          // inverse form.
          return [`${intent} ${priority} ${isInverse}`, contentColor, backgroundColor];
        }),
      ),
    ),
    ...Object.entries(intentToColorMap).map(
      ([intent, { textColor, backgroundColor }]): [string, ColorToken, ColorToken] => [
        intent,
        textColor,
        backgroundColor,
      ],
    ),
  ];
  // 4.5 is the least ratio WCAG asks of normal text at level AA. The weak pairs are kept with
  // their ratios, so a failure lists all of them at once and not just the first.
  const weak = pairs
    .map(([name, a, b]) => [name, contrast(colors[a], colors[b])] as const)
    .filter(([, ratio]) => ratio < 4.5);
  expect(weak).toEqual([]);
});

describe('controls', () => {
  it('reports the opposite of what a switch shows, unless it is disabled', () => {
    const answers: boolean[] = [];
    const onChange = (isChecked: boolean) => answers.push(isChecked);
    draw(
      <>
        <Switch isChecked onChange={onChange} testID="on" />
        <Switch isChecked isDisabled onChange={onChange} testID="locked" />
      </>,
    );
    fireEvent.click(screen.getByTestId('on'));
    fireEvent.click(screen.getByTestId('locked'));
    // The switch is on, so it answers false. A second entry would mean that the locked one had
    // answered too.
    expect(answers).toEqual([false]);
  });

  it('lets a disabled button neither change its colour nor be pressed', () => {
    // Equal colours at rest and under the finger mean that a press can't be seen.
    const { backgroundColor, onPressColor } = getButtonColors({ isDisabled: true });
    expect(onPressColor).toBe(backgroundColor);
    let presses = 0;
    draw(<Button isDisabled onPress={() => presses++} accessibilityLabel="Send" />);
    fireEvent.click(screen.getByRole('button'));
    expect(presses).toBe(0);
  });

  it('leads through cards one by one, and finishes once', () => {
    let finishes = 0;
    const step = { icon: 'info', description: '' } as const;
    draw(
      <CardStepper
        stepToContentMap={{ 1: { ...step, header: 'First' }, 2: { ...step, header: 'Last' } }}
        primaryButtonText="Yes"
        onFinish={() => finishes++}
      />,
    );
    // The first tap only leads from card 1 to card 2; the second, on the last card, finishes.
    fireEvent.click(screen.getByText('Yes'));
    expect(finishes).toBe(0);
    fireEvent.click(screen.getByText('Yes'));
    expect(finishes).toBe(1);
  });
});

describe('discreet mode', () => {
  // A figure becomes three signs whatever its length, with its separators, here also the narrow
  // space U+202F. The currency keeps its side, and a text without figures stays as it is.
  it.each([
    ['$1,234.50', '$###'],
    ['1.234,50 €', '### €'],
    ['12\u202f345,6 CHF', '### CHF'],
    ['nothing', 'nothing'],
  ])('hides the figures of %s', (text, hidden) => {
    expect(redactNumericalSubstring(text)).toBe(hidden);
  });

  it('hides what a Discreet holds from eyes and screen readers, until the next tap', () => {
    const { store, report } = draw(
      <DiscreetTextTrigger testID="trigger">
        <Discreet>
          <Text>1,234</Text>
        </Discreet>
      </DiscreetTextTrigger>,
    );
    // getByText throws if the text is gone, so this also checks that the figure stays in the tree
    // and is only hidden by something around it.
    const isReadable = () => screen.getByText('1,234').closest('[aria-hidden=true]') === null;
    expect([isReadable(), screen.queryByTestId('plain-text') !== null]).toEqual([true, true]);
    fireEvent.click(screen.getByTestId('trigger'));
    expect([isReadable(), screen.queryByTestId('discreet-text') !== null]).toEqual([false, true]);
    fireEvent.click(screen.getByTestId('trigger'));
    expect(store.getState().discreetMode.isActive).toBe(false);
    // Each tap reports the mode it leads to: true for the first, false for the second.
    expect(report.mock.calls.map(([{ payload }]) => payload.discreetMode)).toEqual([true, false]);
  });

  // The outer one has a testID of its own, so that 'discreet-text' is left to the inner one, which
  // nobody forced.
  it('hides inside of what is hidden, though the mode is off', () => {
    draw(
      <Discreet isForcedDiscreetMode testID="outer">
        <Discreet>
          <Text>7</Text>
        </Discreet>
      </Discreet>,
    );
    expect(screen.queryByTestId('discreet-text')).not.toBe(null);
  });

  it('takes from a loaded state only what is there', () => {
    // Starts from an active mode, since a reducer that fell back to its first state could not be
    // told apart otherwise.
    const on = discreetModeReducer(undefined, discreetModeActions.setDiscreetMode(true));
    const load = (payload: object) => discreetModeReducer(on, { type: '@storage/load', payload });
    expect(load({ other: 1 })).toEqual({ isActive: true });
    expect(load({ discreetMode: { isActive: false } })).toEqual({ isActive: false });
  });
});

// The label for screen readers has a … in place of the link, and the link that is still drawn is
// hidden from them.
it('shows and tells a name without the link in it', () => {
  const { container } = draw(<BlurUrls text="Claim at example.xyz now" />);
  expect(container.querySelector('[aria-label]')?.getAttribute('aria-label')).toBe(
    'Claim at … now',
  );
  expect(screen.getByText('example.xyz').getAttribute('aria-hidden')).toBe('true');
});

// The pattern checks both the order and the translation: the id has to come out as a sentence, and
// the hint after it.
it('puts the error before the hint, and translates one that is an id', () => {
  const { container } = draw(
    <InputWrapper error="forms.errors.mixed.required" hint="A hint">
      <Text>input</Text>
    </InputWrapper>,
  );
  expect(container.textContent).toMatch(/This is needed\..*A hint/);
});

it('shows no title without children', () => {
  const { container } = draw(<TitledSection title="Help">{null}</TitledSection>);
  expect(container.textContent).toBe('');
});

it.each([
  [0, '0.00%'],
  [0.05, '5.00%'],
  [-0.1234, '-12.3%'],
])('writes the change %s as %s', (change, text) => {
  draw(<PriceChangeBadge valuePercentageChange={change} />);
  expect(screen.queryByText(text)).not.toBe(null);
});

// 1 of 8 is 12.5 and rounds up to 13. A max of 0 gives 0 instead of a division by zero, and 9 of 3
// stops at 100.
it.each([
  [1, 3, '33'],
  [1, 8, '13'],
  [5, 0, '0'],
  [9, 3, '100'],
])('fills %s of %s to %s per cent', (value, max, percent) => {
  draw(<ProgressBar value={value} max={max} />);
  expect(screen.getByRole('progressbar').getAttribute('aria-valuenow')).toBe(percent);
});

// Codes are taken in either case; an unknown or absent currency gives undefined and does not
// throw.
it.each([
  ['usd', 'US'],
  ['EUR', 'EU'],
  ['xyz', undefined],
  [undefined, undefined],
])('gives the currency %s the flag %s', (currency, flag) => {
  expect(getFiatCurrencyFlag(currency)).toBe(flag);
  expect(getCountryFlag('cz')).toBe('CZ');
});

it.each([4, 12, 18, 22, 28])('lets no figure of an amount of %i leave the screen', (length) => {
  const { typography } = prepareNativeTheme({ colorVariant: 'standard' });
  const { variant, maxFontSizeMultiplier } = fitHeadline(length, 358, typography);
  const { fontSize } = typography[variant];
  // 0.65 lies just below FIGURE_WIDTH, so a line enlarged to the very edge passes: 358 × 0.65 /
  // 0.66 is about 352.6. With 28 figures the letters have to stay below about 19.7 points.
  expect(fontSize * maxFontSizeMultiplier * 0.65 * length).toBeLessThan(358);
  // Guards the other side: fitting by making everything tiny would pass the check above.
  expect(fontSize).toBeGreaterThan(length < 10 ? 30 : 13);
});
