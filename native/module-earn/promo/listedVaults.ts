import { isYieldVaultOperational } from '@velto-common/earn';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { compareEarnByApyDesc } from '@velto-common/staking';
import { getNetworkByYieldCatalogId } from '@velto-common/wallet-config';
import { getVaultApy } from '@velto-native/earn-rates';
import type { NetworkSymbol } from '@velto-networks/core';

export type ListedVault = {
  vault: YieldOpportunity;
  networkSymbol: NetworkSymbol;
  underlyingTokenContract: string;
};

/** Lists the vaults that the app can lead into, the best first. */
export const getListedVaults = (vaults: readonly YieldOpportunity[]): ListedVault[] =>
  vaults
    .flatMap((vault) => {
      const networkSymbol = getNetworkByYieldCatalogId(vault.network)?.symbol;
      const underlyingTokenContract = vault.token.address;
      const isOffered = vault.status.enter && isYieldVaultOperational(vault);
      return networkSymbol && underlyingTokenContract && isOffered
        ? [{ vault, networkSymbol, underlyingTokenContract }]
        : [];
    })
    .sort(compareEarnByApyDesc(({ vault }) => getVaultApy(vault)));
