import { startLoopback } from '@velto-simulators/loopback';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';

// The settings are read once, so the data host has to stand before anything is loaded.
const loopback = await startLoopback();
process.env.EXPO_PUBLIC_STAGE_URL = loopback.url;
const { createTokenListsService } = await import('@velto-simulators/services');
const { simulator, lists, requests } = createTokenListsService();
let isSilent = false;
loopback.mount('/services/data/velto/definitions', {
  http: (request, response) => (isSilent ? undefined : simulator.http?.(request, response)),
});
const {
  getStellarInactiveTokens,
  getStellarTrustlineMemo,
  lazyStellarTokenMetadata,
  resolveStellarContractId,
} = await import('./stellarTokens');
const { createAccount } = await import('@velto-common/wallet-utils/testing');

const issuer = 'GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN';
const usdc = `USDC-${issuer}`;
/** Published by the issuer. */
const usdcContract = 'CCW67TSZV3SSS2HXMBQ5JFGCKJNXKZM7UQUWUZPUTHXSTZLEO7SJMI75';
const metadata = {
  [`AAA-${issuer}`]: { name: 'Three', home_domain: 'a.example', rating: 3 },
  [`BBB-${issuer}`]: { name: '' },
  [usdc]: { name: 'USD Coin — dollars from Müller', rating: 5 },
  [`DDD-${issuer}`]: { name: 'Held', rating: 9 },
  [usdcContract]: { name: 'A contract', rating: 10 },
};
const LIST = 'stellar.advanced.coin';

beforeEach(() => {
  lists[LIST] = metadata;
  requests.length = 0;
  isSilent = false;
  lazyStellarTokenMetadata.dispose();
});
afterAll(() => loopback.close());

it('offers the classic assets that an account does not hold, the best rated first', async () => {
  const tokens = [{ standard: 'STELLAR-CLASSIC', contract: `DDD-${issuer}`, decimals: 7 }];
  const offered = await getStellarInactiveTokens(createAccount('xlm', { tokens }));
  expect(offered.map(({ symbol }) => symbol)).toEqual(['USDC', 'AAA', 'BBB']);
  expect(offered[1]).toMatchObject({ decimals: 7, homeDomain: 'a.example', rating: 3 });
  expect(await getStellarInactiveTokens(createAccount('txlm'))).toEqual([]);
});

it('downloads the list once, and again after a failure', async () => {
  lists[LIST] = undefined;
  await expect(resolveStellarContractId(usdcContract)).rejects.toThrow(
    'Failed to fetch token metadata: Not Found',
  );
  lists[LIST] = metadata;
  expect(await resolveStellarContractId(usdcContract)).toEqual({
    assetCode: 'USDC',
    assetIssuer: issuer,
  });
  expect(await resolveStellarContractId('CUNKNOWN')).toBeUndefined();
  expect(requests).toEqual([LIST, LIST]);
});

it('proposes a name that fits a memo of 28 bytes, and none where there is none', async () => {
  const memos = [usdc, `BBB-${issuer}`, `XYZ-${issuer}`].map(getStellarTrustlineMemo);
  expect(await Promise.all(memos)).toEqual(['USD Coin — dollars from M', undefined, undefined]);
});

it('does without a memo when the list fails or takes too long', async () => {
  lists[LIST] = undefined;
  expect(await getStellarTrustlineMemo(usdc)).toBeUndefined();
  isSilent = true;
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const slow = getStellarTrustlineMemo(usdc);
  await vi.advanceTimersByTimeAsync(3000);
  expect(await slow).toBeUndefined();
  vi.useRealTimers();
});
