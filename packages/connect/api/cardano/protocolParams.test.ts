import { DEFAULT_PROTOCOL_PARAMS as defaults } from '@korvel/network-cardano-coin-selection';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { dispose } from '../../backend/BlockchainLink';
import { startFamilies } from '../../testing/families';
import { clearCardanoProtocolParamsCache, getCardanoProtocolParams } from './protocolParams';

let backends: Awaited<ReturnType<typeof startFamilies>>;
beforeAll(async () => {
  backends = await startFamilies();
});
afterAll(async () => {
  vi.useRealTimers();
  dispose();
  await backends.close();
});

const read = () => getCardanoProtocolParams({ testnet: false, postMessage: () => {}, defaults });

it('are asked for every ten minutes, and taken from here when the server talks nonsense', async () => {
  const say = (changes: object) =>
    backends.blockfrost.will('GET_PROTOCOL_PARAMETERS', (honest: object) => ({
      ...honest,
      ...changes,
    }));
  for (const nonsense of [{ min_fee_a: 'much' }, { coins_per_utxo_size: '4310000' }]) {
    say(nonsense);
    expect(await read()).toBe(defaults);
    backends.blockfrost.willBehave();
  }
  say({ min_fee_a: 50, max_val_size: null });
  const changed = { ...defaults, minFeeA: '50' };
  expect(await read()).toEqual(changed);
  backends.blockfrost.willBehave();
  say({ min_fee_a: 60 });
  expect(await read()).toEqual(changed);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 600_001 });
  expect(await read()).toMatchObject({ minFeeA: '60' });
  clearCardanoProtocolParamsCache();
  backends.blockfrost.willBehave();
  expect(await read()).toEqual(defaults);
});
