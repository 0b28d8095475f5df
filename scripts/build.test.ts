import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, it } from 'vitest';

const { getMissingSettings } = createRequire(import.meta.url)(
  '../packages/settings/production.cjs',
);

it('names what a build for users lacks, and asks nothing of others', () => {
  const production = { EXPO_PUBLIC_BUILD_KIND: 'production' };
  const missing = getMissingSettings(production);
  expect(missing).toContain('EXPO_PUBLIC_MESSAGE_CONFIG_KEY');
  const keys = Object.fromEntries(missing.map((name: string) => [name, 'key']));
  expect(getMissingSettings({ ...production, ...keys })).toEqual([]);
  expect(getMissingSettings({ ...production, ...keys, [missing[0]]: ' ' })).toEqual([missing[0]]);
  expect(getMissingSettings({ EXPO_PUBLIC_BUILD_KIND: 'test' })).toEqual([]);
});

// Only browsers, tests and builds for trying out ask these.
const ASKED_BY_NO_USER =
  /_(STAGE|BRIDGE|BLUETOOTH|FINGERPRINT|LINKS)_|_(DEVELOPMENT|STAGING|LOCAL)_|_BRIDGE_ORIGIN$/;

it('lets no build for users ask a simulator', () => {
  const settings = readFileSync('packages/settings/index.ts', 'utf8');
  const simulated = [...settings.matchAll(/process\.env\.(\w+) \?\?\s*(?:stage\b|`\$\{stage)/g)]
    .map(([, name = '']) => name)
    .filter((name) => !ASKED_BY_NO_USER.test(name));
  expect(simulated).toContain('EXPO_PUBLIC_TRADING_URL');
  expect(getMissingSettings({ EXPO_PUBLIC_BUILD_KIND: 'production' })).toEqual(
    expect.arrayContaining(simulated),
  );
});

it('needs no library before it has installed them', () => {
  const scripts = readdirSync('scripts', { recursive: true, encoding: 'utf8' });
  const wanting = scripts
    .filter((name) => name.endsWith('.mjs') && name !== 'lib/phoneBuffer.mjs')
    .filter((name) =>
      /^(?:import|export) .* from '(?!node:|\.)/m.test(readFileSync(`scripts/${name}`, 'utf8')),
    );
  expect(wanting).toEqual([]);
});
