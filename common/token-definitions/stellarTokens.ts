import {
  fitStellarMemoText,
  getStellarTokenMetadata,
  isStellarClassicAssetKey,
  resolveClassicAssetFromContractId,
  STELLAR_DECIMALS,
  type StellarClassicAsset,
  type StellarTokenMetadata,
} from '@korvel/network-stellar/constants';
import { createLazy, scheduleAction } from '@korvel/utils';
import type { Account, AccountToken } from '@velto-common/wallet-types';

const MEMO_TIMEOUT_MS = 3000;

/** One copy for the process, downloaded when it is first needed. */
export const lazyStellarTokenMetadata = createLazy(getStellarTokenMetadata);

/** The classic asset behind a contract, or nothing when the contract wraps none that is known. */
export const resolveStellarContractId = async (
  contractId: string,
): Promise<StellarClassicAsset | undefined> =>
  resolveClassicAssetFromContractId(contractId, await lazyStellarTokenMetadata.getOrInit());

/** The memo that the app proposes when an account begins to hold an asset. */
const getStellarTrustlineMemoFromMetadata = (
  assetKey: string,
  metadata: StellarTokenMetadata,
): string | undefined => fitStellarMemoText(metadata[assetKey]?.name ?? '') || undefined;

/** Never fails: a payment doesn't wait for a name. */
export const getStellarTrustlineMemo = (assetKey: string): Promise<string | undefined> =>
  scheduleAction(() => lazyStellarTokenMetadata.getOrInit(), { timeout: MEMO_TIMEOUT_MS }).then(
    (metadata) => getStellarTrustlineMemoFromMetadata(assetKey, metadata),
    () => undefined,
  );

export type InactiveStellarToken = AccountToken & { homeDomain?: string; rating?: number };

/** Unrated tokens are last, in the order they came. */
const byRating = (a: InactiveStellarToken, b: InactiveStellarToken) =>
  (b.rating ?? Number.NEGATIVE_INFINITY) - (a.rating ?? Number.NEGATIVE_INFINITY) || 0;

/** The assets that the account could begin to hold, the best rated first. */
export async function getStellarInactiveTokens(account: Account): Promise<InactiveStellarToken[]> {
  if (account.symbol !== 'xlm') return [];
  const metadata = await getStellarTokenMetadata();
  const held = new Set(account.tokens?.map(({ contract }) => contract));
  return Object.entries(metadata)
    .filter(([key]) => isStellarClassicAssetKey(key) && !held.has(key))
    .map(([contract, { name, home_domain, rating }]) => ({
      type: 'STELLAR-CLASSIC',
      standard: 'STELLAR-CLASSIC',
      contract,
      name,
      symbol: contract.split('-')[0],
      decimals: STELLAR_DECIMALS,
      homeDomain: home_domain,
      rating,
    }))
    .sort(byRating);
}
