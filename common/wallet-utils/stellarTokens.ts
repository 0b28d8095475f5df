import { createLazy, scheduleAction } from '@korvel/utils';
import { getNetworkDecimals } from '@velto-common/wallet-config';
import type { Account, AccountToken } from '@velto-common/wallet-types';
import { findToken } from './tokens';

/** By asset key: the code of an asset, "-" and its issuer; or by the id of a contract. */
export type StellarTokenMetadata = Record<
  string,
  { name?: string; home_domain?: string; rating?: number }
>;

export type StellarClassicAsset = { assetCode: string; assetIssuer: string };

/** What is asked of the library that knows Stellar's assets. */
export type StellarAssetLibrary = {
  getStellarTokenMetadata: () => Promise<StellarTokenMetadata>;
  fitStellarMemoText: (text: string) => string;
  isStellarClassicAssetKey: (key: string) => boolean;
  /** Heavy: loaded when a contract has to be resolved. */
  loadUtils: () => Promise<{
    resolveClassicAssetFromContractId: (
      contractId: string,
      metadata: StellarTokenMetadata,
    ) => StellarClassicAsset | undefined;
  }>;
};

export type InactiveStellarToken = AccountToken & { homeDomain?: string; rating?: number };

const MEMO_TIMEOUT_MS = 3000;

/** Unrated tokens are last, in the order they came. */
const byRating = (a: InactiveStellarToken, b: InactiveStellarToken) =>
  (b.rating ?? Number.NEGATIVE_INFINITY) - (a.rating ?? Number.NEGATIVE_INFINITY) || 0;

export function createStellarTokenAccess(library: StellarAssetLibrary) {
  const { getStellarTokenMetadata, fitStellarMemoText, isStellarClassicAssetKey } = library;
  /** One copy for the process, downloaded when it is first needed. */
  const lazyStellarTokenMetadata = createLazy(getStellarTokenMetadata);

  /** The memo that the app proposes when an account begins to hold an asset. */
  const getStellarTrustlineMemoFromMetadata = (
    assetKey: string,
    metadata: StellarTokenMetadata,
  ): string | undefined => fitStellarMemoText(metadata[assetKey]?.name ?? '') || undefined;

  return {
    lazyStellarTokenMetadata,
    getStellarTrustlineMemoFromMetadata,

    /** The classic asset behind a contract, or nothing when the contract wraps none. */
    async resolveStellarContractId(contractId: string): Promise<StellarClassicAsset | undefined> {
      const [{ resolveClassicAssetFromContractId }, metadata] = await Promise.all([
        library.loadUtils(),
        lazyStellarTokenMetadata.getOrInit(),
      ]);
      return resolveClassicAssetFromContractId(contractId, metadata);
    },

    /** Never fails: a payment doesn't wait for a name. */
    getStellarTrustlineMemo: (assetKey: string): Promise<string | undefined> =>
      scheduleAction(() => lazyStellarTokenMetadata.getOrInit(), { timeout: MEMO_TIMEOUT_MS }).then(
        (metadata) => getStellarTrustlineMemoFromMetadata(assetKey, metadata),
        () => undefined,
      ),

    /** The assets that the account could begin to hold, the best known first. */
    async getStellarInactiveTokens(account: Account): Promise<InactiveStellarToken[]> {
      if (account.symbol !== 'xlm') return [];
      const metadata = await getStellarTokenMetadata();
      const inactive = Object.entries(metadata).filter(
        ([key]) => isStellarClassicAssetKey(key) && !findToken(account.tokens, key),
      );
      return inactive
        .map(([contract, { name, home_domain, rating }]) => ({
          type: 'STELLAR-CLASSIC',
          standard: 'STELLAR-CLASSIC',
          contract,
          name,
          symbol: contract.split('-')[0],
          decimals: getNetworkDecimals('xlm'),
          homeDomain: home_domain,
          rating,
        }))
        .sort(byRating);
    },
  };
}
