import { createBridge } from '@velto-simulators/bridge';
import { BridgeHost } from '@velto-simulators/bridge/testing';
import { startLoopback } from '@velto-simulators/loopback';
import { chromium } from 'playwright-core';
import { expect, it } from 'vitest';
import { createDevicePanel } from '.';

const PATH = [84, 0, 0].map((index) => index + 0x80000000).concat(0, 0);

it('shows what a device asks, and presses its keys', async () => {
  const loopback = await startLoopback();
  const bridge = createBridge({ devices: [], origins: [] });
  loopback.mount('/bridge', bridge);
  loopback.mount('/device', createDevicePanel({ attach: bridge.attach }));
  const browser = await chromium.launch({
    executablePath: process.env.VELTO_BROWSER ?? '/usr/bin/chromium',
    args: ['--disable-background-networking'],
  });
  try {
    const page = await browser.newPage();
    await page.goto(`${loopback.url}/device`);
    await page.getByText('Another device').click();
    await page.getByLabel('PIN 1234').check();
    await page.getByText('Take this one').click();
    await page.getByText('Locked').waitFor();

    const host = new BridgeHost(`${loopback.url}/bridge`);
    await host.acquire((await host.enumerate())[0]!);
    const answered = host.call('GetAddress', {
      address_n: PATH,
      script_type: 'SPENDWITNESS',
      show_display: true,
    });
    for (const digit of '1234')
      await page.getByRole('button', { name: digit, exact: true }).click();
    await page.getByRole('button', { name: 'Confirm' }).click();
    await page.getByText('bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu').waitFor();
    await page.getByRole('button', { name: 'Confirm' }).click();
    expect((await answered).type).toBe('Address');

    await page.getByRole('button', { name: 'Connected' }).click();
    await page.getByRole('button', { name: 'Plug in' }).waitFor();
    expect(await host.enumerate()).toEqual([]);
  } finally {
    await browser.close();
    await loopback.close();
  }
});
