import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createDevice } from '@velto-simulators/device';
import { openApp } from '@velto-simulators/stage/testing';
import { chromium } from 'playwright-core';
import { encode } from 'uqr';
import { expect, it } from 'vitest';

const CODES = [
  'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4',
  'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
];
const SIDE = 320;

/** A film of codes, one after the other, as the browser takes it for its camera's picture. */
function createFilm(codes: readonly string[]): Buffer {
  const colours = Buffer.alloc((SIDE * SIDE) / 2, 128);
  const frames = codes.flatMap((text) => {
    const { size, data } = encode(text, { border: 4 });
    const picture = Buffer.alloc(SIDE * SIDE, 235);
    for (let y = 0; y < SIDE; y++)
      for (let x = 0; x < SIDE; x++)
        if (data[Math.floor((y * size) / SIDE)]?.[Math.floor((x * size) / SIDE)])
          picture[y * SIDE + x] = 16;
    return [Buffer.from('FRAME\n'), picture, colours];
  });
  return Buffer.concat([
    Buffer.from(`YUV4MPEG2 W${SIDE} H${SIDE} F10:1 Ip A1:1 C420jpeg\n`),
    ...frames,
  ]);
}

it('takes one code each time that it is opened, whatever else the camera sees', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'velto-camera-'));
  writeFileSync(join(folder, 'codes.y4m'), createFilm(CODES));
  const browser = await chromium.launch({
    executablePath: process.env.VELTO_BROWSER ?? '/usr/bin/chromium',
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      `--use-file-for-fake-video-capture=${join(folder, 'codes.y4m')}`,
    ],
  });
  const device = createDevice({ model: 'QE30' });
  const { page, close } = await openApp({
    browser,
    // A sheet takes a while to close, and the camera goes on meanwhile.
    reducedMotion: 'no-preference',
    devices: [device],
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    networks: ['btc'],
  });
  const id = (name: string) => page.getByTestId(name).filter({ visible: true }).last();
  device.plugIn();
  await id('@tabs/AccountsStack').click();
  await id('@accounts-list/btc/normal/0').click();
  await id('@account-detail/send').click();
  await id('@send/address-0').waitFor();
  await page.evaluate(() => {
    const field = document.querySelector<HTMLInputElement>('[data-testid="@send/address-0"]');
    const filled: string[] = [];
    Object.assign(globalThis, { filled });
    setInterval(() => {
      const text = field?.value ?? '';
      if (text !== (filled.at(-1) ?? '')) filled.push(text);
    }, 5);
  });
  const countCodes = () => page.evaluate<number>('filled.filter(Boolean).length');
  const camera = page.getByTestId('@qr-code/camera');
  for (const times of [1, 2]) {
    await id('@send/address-0').fill('');
    await id('@send/scan').click();
    await camera.waitFor();
    await camera.waitFor({ state: 'detached' });
    expect(await countCodes()).toBe(times);
  }
  await close();
  await browser.close();
  rmSync(folder, { recursive: true });
});
