/*
 * Walks a simulated app without devices through onboarding and the questionnaire, then compares
 * the options reported on the way.
 */
import { openApp } from '@velto-simulators/stage/testing';
import { expect, it } from 'vitest';

it('leads from home through both questions, also past them, and back', async () => {
  const { page, stage, close } = await openApp({ devices: [] });
  // Takes the match that comes last in the document, since a locator with several matches would
  // make the click fail.
  const press = (testId: string) => page.getByTestId(testId).last().click();
  for (const step of ['start', 'analytics/allow', 'biometrics/skip', 'skipLocation'])
    await press(`@onboarding/${step}`);
  await press('@home/questionnaire');
  await press('@questionnaire/start');
  await page.getByRole('radio', { name: 'A friend told me about it' }).click();
  await press('@questionnaire/continue');
  await page.getByText('What would you like to do').waitFor();
  await press('@questionnaire/none');
  // The wait starts before the click, or the new page could open unnoticed.
  const article = page.context().waitForEvent('page');
  await page.getByRole('link', { name: 'Meet the Zenta 7' }).click();
  await (await article).close();
  await press('@questionnaire/dashboard');
  await page.getByTestId('@home/noDevice').waitFor();
  const answers = () =>
    stage.reports
      .filter(({ query }) => query.get('c_type')?.includes('questionnaire'))
      .map(({ query }) => query.get('option'));
  // Polled because reports may arrive late; a report without an option parameter yields null, as
  // the first two do.
  await expect.poll(answers).toEqual([null, null, 'friend', 'none', 'ZN7', 'dashboard']);
  await close();
});
