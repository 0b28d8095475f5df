// Some short lives with hands; `npm run lives -- --hands 100` tries so many new ones.
import { launchBrowser } from '@velto-simulators/stage/testing';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { flows, live, planLife, shorten } from './hands';

/** `FLOWS=send,swap` tries these alone. */
const { LIVES, FIRST_LIFE, FLOWS } = process.env;
const names = FLOWS?.split(',') ?? Object.keys(flows);
const seeds = LIVES
  ? Array.from({ length: Number(LIVES) }, (_, index) => Number(FIRST_LIFE) + index)
  : [1, 2, 3];

/** A fault is lived through several times, until its story is short. */
const PATIENCE = 15 * 60_000;

let browser: Awaited<ReturnType<typeof launchBrowser>>;
beforeAll(async () => {
  browser = await launchBrowser();
});
afterAll(() => browser.close());

it.each(seeds)('life %i', { timeout: PATIENCE, concurrent: !LIVES }, async (seed) => {
  const life = planLife(seed, names, !LIVES);
  const lived = await live(life, flows, browser);
  if (process.env.TELL) console.log(lived.story.join('\n'));
  if (!lived.faults.length) return;
  const { story } = LIVES
    ? await shorten(life, lived, (fewer) => live(fewer, flows, browser))
    : lived;
  expect.fail([`Life ${seed}, at its shortest:`, ...story, ...lived.faults].join('\n'));
});
