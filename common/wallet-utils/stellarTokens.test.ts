import { expect, it, vi } from 'vitest';
import { createStellarTokenAccess } from './stellarTokens';
import { createAccount } from './testing';

const metadata = {
  'AAA-G1': { name: 'Three', home_domain: 'a.example', rating: 3 },
  'BBB-G2': { name: '' },
  'CCC-G3': { name: 'Five', rating: 5 },
  'DDD-G4': { name: 'Held', rating: 9 },
  CCONTRACT: { name: 'A contract', rating: 10 },
};

const createAccess = (getStellarTokenMetadata = async () => metadata as object) =>
  createStellarTokenAccess({
    getStellarTokenMetadata: getStellarTokenMetadata as never,
    fitStellarMemoText: (text) => text.slice(0, 28),
    isStellarClassicAssetKey: (key) => key.includes('-'),
    loadUtils: async () => ({
      resolveClassicAssetFromContractId: (id) =>
        id === 'CCONTRACT' ? { assetCode: 'AAA', assetIssuer: 'G1' } : undefined,
    }),
  });

it('offers the classic assets that an account does not hold, the best rated first', async () => {
  const tokens = [{ standard: 'STELLAR-CLASSIC', contract: 'DDD-G4', decimals: 7 }];
  const { getStellarInactiveTokens } = createAccess();
  const offered = await getStellarInactiveTokens(createAccount('xlm', { tokens }));
  expect(offered.map(({ symbol }) => symbol)).toEqual(['CCC', 'AAA', 'BBB']);
  expect(offered[1]).toMatchObject({ contract: 'AAA-G1', decimals: 7, homeDomain: 'a.example' });
  expect(await getStellarInactiveTokens(createAccount('txlm'))).toEqual([]);
});

it('downloads the list once, and again after a failure', async () => {
  const download = vi.fn(async () => metadata as object);
  download.mockRejectedValueOnce(new Error('offline'));
  const { resolveStellarContractId, getStellarTrustlineMemo } = createAccess(download);
  await expect(resolveStellarContractId('CCONTRACT')).rejects.toThrow('offline');
  expect(await resolveStellarContractId('CCONTRACT')).toEqual({
    assetCode: 'AAA',
    assetIssuer: 'G1',
  });
  expect([
    await getStellarTrustlineMemo('AAA-G1'),
    await getStellarTrustlineMemo('BBB-G2'),
  ]).toEqual(['Three', undefined]);
  expect(download).toHaveBeenCalledTimes(2);
});

it('does without a memo when the list fails or takes too long', async () => {
  vi.useFakeTimers();
  const slow = createAccess(() => new Promise(() => {})).getStellarTrustlineMemo('AAA-G1');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await slow).toBeUndefined();
  vi.useRealTimers();
  const offline = createAccess(async () => Promise.reject(new Error('offline')));
  expect(await offline.getStellarTrustlineMemo('AAA-G1')).toBeUndefined();
});
