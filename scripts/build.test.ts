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

it('needs no library before it has installed them', () => {
  const scripts = readdirSync('scripts', { recursive: true, encoding: 'utf8' });
  const wanting = scripts
    .filter((name) => name.endsWith('.mjs') && name !== 'lib/phoneBuffer.mjs')
    .filter((name) =>
      /^(?:import|export) .* from '(?!node:|\.)/m.test(readFileSync(`scripts/${name}`, 'utf8')),
    );
  expect(wanting).toEqual([]);
});
