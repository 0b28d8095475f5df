import { readFileSync } from 'node:fs';
import { afterEach, expect, it, vi } from 'vitest';
import {
  getBrowserName,
  getBrowserVersion,
  getOsName,
  getOsVersion,
  getVeltoVersion,
  getWindowWidth,
  providePhoneFacts,
} from '.';

afterEach(() => vi.unstubAllGlobals());

it('tells the version that the package and the app announce', () => {
  const readJson = (path: string) => JSON.parse(readFileSync(path, 'utf8'));
  expect(getVeltoVersion()).toBe(readJson('package.json').version);
  expect(getVeltoVersion()).toBe(readJson('app.json').expo.version);
});

it.each([
  [
    'Mozilla/5.0 (X11; Linux x86_64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Safari/537.36 Edg/120.0.1',
    ['edge', '120.0.1', 'linux', ''],
  ],
  [
    'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/121.0.6 Mobile Safari/537.36',
    ['chrome', '121.0.6', 'android', '14'],
  ],
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_2 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.2 Mobile/15E148 Safari/604.1',
    ['safari', '17.2', 'ios', '17.2'],
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10.15; rv:121.0) Gecko/20100101 Firefox/121.0',
    ['firefox', '121.0', 'macos', '10.15'],
  ],
])('reads the browser and the system from %s', async (userAgent, expected) => {
  vi.stubGlobal('navigator', { userAgent });
  expect([getBrowserName(), getBrowserVersion(), getOsName(), await getOsVersion()]).toEqual(
    expected,
  );
});

it('prefers what the phone tells', async () => {
  providePhoneFacts({
    osVersion: '34',
    userAgent: 'Velto',
    getWindowSize: () => ({ width: 390, height: 844 }),
  });
  expect([await getOsVersion(), getWindowWidth()]).toEqual(['34', 390]);
});
