import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

// biome-ignore lint/suspicious/noExplicitAny: the page's own object
declare const veltoNavigation: any;

const PAGE = `<!doctype html><h1>Demo</h1>
<script>parent.postMessage({ hello: 'Velto' }, '*')</script>`;

it('opens an app of somebody else inside or in a window of its own, and logs what it says', async () => {
  const app = await openApp({
    preloadedState: { appSettings: { isOnboardingFinished: true } },
    devices: [],
  });
  const { page, context } = app;
  await context.route('https://apps.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: PAGE }),
  );
  const id = (name: string) => page.getByTestId(`@dev-utils/apps-embedding/${name}`);
  await expect.poll(() => page.evaluate(() => veltoNavigation.isReady())).toBe(true);
  await page.evaluate(() => veltoNavigation.navigate('AppsEmbedding'));
  await id('entry/demo').click();
  await page.frameLocator('iframe').getByText('Demo').waitFor();
  await expect.poll(() => id('log').innerText()).toContain('message {"hello":"Velto"}');
  expect(await id('log').innerText()).toContain('loaded — https://apps.example/en');
  await app.shot('apps-embedding');

  const opened = context.waitForEvent('page');
  await id('mode-webbrowser').click();
  await (await opened).close();
  await expect.poll(() => id('log').innerText()).toContain('closed — by the user');

  await id('custom-url-input').fill('http://apps.example');
  await id('embed-custom-url').click();
  await page.getByText('Only https URLs can be opened').waitFor();
  // Builds for users open nothing that was typed.
  await id('custom-url-input').fill('apps.example');
  await id('embed-custom-url').click();
  await expect.poll(() => id('log').innerText()).toContain('is refused outside develop');
  await app.close();
});
