// Which vault there is for a coin or a token, and what it pays.
import {
  getYieldVaultContractAddress,
  getYieldVaultsForInputToken,
  isYieldVaultOperational,
} from '@velto-common/earn';
import { useAllYieldOpportunities, type YieldOpportunity } from '@velto-common/earn-staking-api';
import { Feature, selectIsYieldFeatureDisabled } from '@velto-common/message-system';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { getNetworkByYieldCatalogId, getNetworkType } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { getApyPercent, isApyAvailable } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { isWrappedNativeToken } from '@velto-networks/ethereum';

type Vaults = readonly YieldOpportunity[];

export const getVaultApy = ({ rewardRate }: YieldOpportunity): number | null =>
  getApyPercent(rewardRate.total);

/** A network's own coin goes into vaults in its wrapped form. */
export const getWrappedNativeYieldVaults = (
  vaults: Vaults = [],
  networkSymbol: NetworkSymbol,
): YieldOpportunity[] =>
  vaults.filter(
    (vault) =>
      isYieldVaultOperational(vault) &&
      vault.status.enter &&
      getNetworkByYieldCatalogId(vault.network)?.symbol === networkSymbol &&
      isWrappedNativeToken(networkSymbol, vault.token.address),
  );

export const selectIsYieldVaultDepositEnabled = (
  state: RootState,
  vault: YieldOpportunity,
): boolean =>
  !selectIsYieldFeatureDisabled(
    state,
    Feature.earn.yield.deposit,
    getYieldVaultContractAddress(vault),
  );

/** Of two that pay the same the one that the catalogue names first. */
export function selectBestEnabledYieldVault(
  state: RootState,
  vaults: Vaults,
): YieldOpportunity | null {
  let best: YieldOpportunity | null = null;
  for (const vault of vaults) {
    const apy = getVaultApy(vault);
    if (!isApyAvailable(apy) || !selectIsYieldVaultDepositEnabled(state, vault)) continue;
    if (!best || apy > (getVaultApy(best) ?? 0)) best = vault;
  }
  return best;
}

function useVaults(symbol: NetworkSymbol | undefined) {
  const isSwitchedOff = useSelector((state) =>
    selectIsYieldFeatureDisabled(state, Feature.earn.yield.deposit),
  );
  const enabled = !!symbol && getNetworkType(symbol) === 'ethereum' && !isSwitchedOff;
  const { data } = useAllYieldOpportunities({ enabled });
  return enabled ? data : undefined;
}

export function useNativeYieldVault(account: Account | undefined) {
  const vaults = useVaults(account?.symbol);
  const candidates = account ? getWrappedNativeYieldVaults(vaults, account.symbol) : [];
  const hasYieldOption = useSelector((state) =>
    candidates.some((vault) => selectIsYieldVaultDepositEnabled(state, vault)),
  );
  const best = useSelector((state) => selectBestEnabledYieldVault(state, candidates));
  const apy = best && getVaultApy(best);
  return { hasYieldOption, bestVault: best && apy !== null ? { id: best.id, apy } : null };
}

export type EarnToken = { contract: string; symbol?: string; decimals?: number };

export function useBestYieldVault(
  symbol: NetworkSymbol | undefined,
  token: EarnToken | undefined,
): YieldOpportunity | null {
  const vaults = useVaults(symbol);
  return useSelector((state) => {
    if (!symbol || !vaults) return null;
    const candidates = token
      ? getYieldVaultsForInputToken({
          vaults,
          networkSymbol: symbol,
          token: {
            address: token.contract,
            symbol: token.symbol ?? '',
            decimals: token.decimals ?? 0,
          },
        })
      : getWrappedNativeYieldVaults(vaults, symbol);
    return selectBestEnabledYieldVault(state, candidates);
  });
}

/** The vault whose shares the token is. */
export function useVaultOfShares(
  symbol: NetworkSymbol,
  contract: string | undefined,
): YieldOpportunity | undefined {
  const vaults = useVaults(contract ? symbol : undefined);
  return vaults?.find(
    (vault) =>
      getNetworkByYieldCatalogId(vault.network)?.symbol === symbol &&
      vault.outputToken?.address?.toLowerCase() === contract?.toLowerCase(),
  );
}
