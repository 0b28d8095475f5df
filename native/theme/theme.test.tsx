// @vitest-environment jsdom

import { act, renderHook } from '@testing-library/react';
import { ServicesProvider } from '@velto-common/redux-utils';
import { asServices } from '@velto-common/redux-utils/testing';
import { unecryptedJotaiStorage } from '@velto-native/storage';
import type { ReactNode } from 'react';
import { describe, expect, it } from 'vitest';
import {
  type ColorToken,
  createRenderer,
  isDarkColor,
  prepareNativeStyle,
  prepareNativeTheme,
  useActiveColorScheme,
  useUserColorScheme,
} from '.';
import { luminance } from './theme';

const theme = prepareNativeTheme({ colorVariant: 'standard' });

const contrast = (a: string, b: string): number => {
  const [dark = 0, light = 0] = [luminance(a), luminance(b)].sort((x, y) => x - y);
  return (light + 0.05) / (dark + 0.05);
};

const surfaces: ColorToken[] = ['surfaceFillPage', 'surfaceFillRaised', 'surfaceFillSunken'];
const texts: ColorToken[] = [
  'contentPrimary',
  'contentSecondary',
  'contentTertiary',
  'contentBrand',
  'contentCritical',
  'contentWarning',
  'contentInfo',
  'contentNeutral',
];

describe.each(['standard', 'dark'] as const)('the %s scheme', (colorVariant) => {
  const { colors } = prepareNativeTheme({ colorVariant });
  it('keeps texts readable on all surfaces, and edges of fields visible', () => {
    const pairs = surfaces.flatMap((surface) => [
      ...texts.map((text) => [text, surface, 4.5] as const),
      ...(['elementBorderField', 'elementBorderFieldError'] as const).map(
        (edge) => [edge, surface, 3] as const,
      ),
    ]);
    const weak = pairs
      .map(([a, b, least]) => [a, b, contrast(colors[a], colors[b]) / least] as const)
      .filter(([, , share]) => share < 1);
    expect(weak).toEqual([]);
  });
});

it('merges the extensions that hold, the later one winning', () => {
  const rule = prepareNativeStyle<{ isA: boolean; isB: boolean }>(({ spacings }, { isA, isB }) => ({
    padding: spacings.sp16,
    flex: 1,
    extend: [
      { condition: isA, style: { padding: 1 } },
      { condition: isB, style: { padding: 2 } },
    ],
  }));
  const render = (isA: boolean, isB: boolean) => createRenderer().render(rule, theme, { isA, isB });
  expect(render(false, false)).toEqual({ padding: 16, flex: 1 });
  expect([render(true, false).padding, render(true, true).padding]).toEqual([1, 2]);
});

it('evaluates a rule once for the same theme and parameters', () => {
  let runs = 0;
  const rule = prepareNativeStyle<{ size: number }>((_, { size }) => {
    runs++;
    return { width: size };
  });
  const { render } = createRenderer();
  expect(render(rule, theme, { size: 1 })).toBe(render(rule, theme, { size: 1 }));
  render(rule, theme, { size: 2 });
  render(rule, prepareNativeTheme({ colorVariant: 'dark' }), { size: 1 });
  expect(runs).toBe(3);
});

it.each([
  ['#000', true],
  ['#0C1312', true],
  ['#F3F5F4', false],
  ['#6AD6C8', false],
])('calls %s dark: %s', (color, isDark) => {
  expect(isDarkColor(color)).toBe(isDark);
});

it('follows the phone until the user chooses, and reports and keeps the choice', () => {
  const reports: unknown[] = [];
  const services = asServices({ analytics: { report: (event) => reports.push(event) } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ServicesProvider services={services}>{children}</ServicesProvider>
  );
  const { result } = renderHook(
    () => ({ active: useActiveColorScheme(), ...useUserColorScheme() }),
    { wrapper },
  );
  expect([result.current.userColorScheme, result.current.active]).toEqual(['system', 'standard']);
  act(() => result.current.setUserColorScheme('dark'));
  expect(result.current.active).toBe('dark');
  expect(unecryptedJotaiStorage.getString('colorScheme')).toContain('dark');
  expect(reports).toMatchObject([{ payload: { theme: 'dark' } }]);
});
