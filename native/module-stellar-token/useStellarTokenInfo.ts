import { STELLAR_DECIMALS } from '@korvel/network-stellar/constants';
import { lazyStellarTokenMetadata } from '@velto-common/token-definitions';
import { useEffect, useState } from 'react';

export type StellarTokenInfo = {
  standard: 'STELLAR-CLASSIC';
  /** The asset's key, such as "USDC-GA5Z…". */
  contract: string;
  symbol: string;
  decimals: number;
  name?: string;
  homeDomain?: string;
  rating?: number;
};

const getBasicInfo = (contract: string): StellarTokenInfo => ({
  standard: 'STELLAR-CLASSIC',
  contract,
  symbol: contract.split('-')[0] ?? contract,
  decimals: STELLAR_DECIMALS,
});

export async function readStellarTokenInfo(contract: string): Promise<StellarTokenInfo> {
  const basic = getBasicInfo(contract);
  try {
    const entry = (await lazyStellarTokenMetadata.getOrInit())[contract];
    return entry
      ? { ...basic, name: entry.name, homeDomain: entry.home_domain, rating: entry.rating }
      : basic;
  } catch {
    return basic; // its code says enough to go on
  }
}

export function useStellarTokenInfo(assetKey: string) {
  const [tokenInfo, setTokenInfo] = useState<StellarTokenInfo | null>(null);
  useEffect(() => {
    let isWanted = true;
    readStellarTokenInfo(assetKey).then((info) => isWanted && setTokenInfo(info));
    return () => {
      isWanted = false; // a late answer must not describe another token
    };
  }, [assetKey]);
  return { tokenInfo, isLoading: tokenInfo?.contract !== assetKey };
}
