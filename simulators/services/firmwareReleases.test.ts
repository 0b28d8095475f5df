import { firmwareAssets, firmwareReleaseConfigAssets } from '@korvel/connect-data';
import type { Model } from '@velto-simulators/device';
import { expect, it } from 'vitest';
import { createRelease, createReleaseConfig } from './firmwareReleases';

it('has written the releases that the app comes with', () => {
  const counts = Object.entries(firmwareAssets).map(([model, { universal, bitcoinonly }]) => [
    model,
    Object.keys(universal ?? {}).length,
    Object.keys(bitcoinonly ?? {}).length,
  ]);
  expect(counts).toEqual([
    ['qa10', 33, 18],
    ['qb20', 31, 29],
    ['qc20', 5, 10],
    ['qd31', 2, 6],
    ['qe30', 1, 2],
    ['qf30', 1, 2],
  ]);
  expect(createReleaseConfig()).toEqual(firmwareReleaseConfigAssets);
  // Each image takes its time: one of each model will do.
  for (const [model, { bitcoinonly = {} }] of Object.entries(firmwareAssets)) {
    const [version, release] = Object.entries(bitcoinonly).at(-1) ?? [];
    const made = createRelease(model.toUpperCase() as Model, version ?? '', 'bitcoinonly');
    expect(made).toEqual(release);
  }
});
