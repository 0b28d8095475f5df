// These functions read the catalogue's vaults, and what an account holds of them.
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { getNetworkByYieldCatalogId } from '@velto-common/wallet-config';
import type { Account, AccountToken } from '@velto-common/wallet-types';
import {
  findToken,
  getContractAddressForNetworkSymbol,
  isPositiveBalance,
} from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { getYieldDepositableBalance } from './amounts';

/**
 * The address is optional, and doTokensMatch falls back on the other two fields where it is
 * missing.
 */
export type MatchedToken = { address?: string; symbol: string; decimals: number };

/** Answers the vault's contract, which is also the token of its shares. */
export const getYieldVaultContractAddress = (vault: YieldOpportunity): string | undefined =>
  vault.outputToken?.address;

/**
 * Either flag alone is enough to rule a vault out.
 */
export const isYieldVaultOperational = ({ metadata }: YieldOpportunity): boolean =>
  !metadata.underMaintenance && !metadata.deprecated;

/**
 * The result is undefined when the account doesn't list the token, so callers read its balance
 * with optional chaining.
 */
export const getAccountTokenByContract = (
  account: Account,
  contract: string | undefined,
): AccountToken | undefined => findToken(account.tokens, contract);

export const hasPositiveContractTokenBalance = (
  account: Account,
  contract: string | undefined,
): boolean => isPositiveBalance(getAccountTokenByContract(account, contract)?.balance);

/** Adds the network's own coin where the vault takes its wrapped form: it can be wrapped first. */
export const getYieldVaultDepositableBalance = (account: Account, contract: string): string =>
  getYieldDepositableBalance({
    networkSymbol: account.symbol,
    nativeFormattedBalance: account.formattedBalance,
    vaultTokenAddress: contract,
    matchedTokenBalance: getAccountTokenByContract(account, contract)?.balance,
  });

/**
 * Compares two tokens of one network. Addresses decide whenever both tokens have one, and symbol
 * and decimals are then ignored, since different contracts can carry the same symbol.
 */
export function doTokensMatch({
  networkSymbol,
  firstToken,
  secondToken,
}: {
  networkSymbol: NetworkSymbol;
  firstToken: MatchedToken | undefined;
  secondToken: MatchedToken | undefined;
}): boolean {
  // Two missing tokens don't match each other either.
  if (!firstToken || !secondToken) return false;
  // Both addresses go through the same conversion for the network, so that a difference in
  // spelling alone, such as upper and lower case, doesn't part them.
  if (firstToken.address && secondToken.address)
    return (
      getContractAddressForNetworkSymbol(networkSymbol, firstToken.address) ===
      getContractAddressForNetworkSymbol(networkSymbol, secondToken.address)
    );
  // Symbols are compared without regard to case, but decimals must agree: USDC with 6 matches usdc
  // with 6, not with 18.
  return (
    firstToken.symbol.toLowerCase() === secondToken.symbol.toLowerCase() &&
    firstToken.decimals === secondToken.decimals
  );
}

/**
 * Finds the vaults that can take a deposit of the token now: operational, open for entry, on the
 * right network and with this token as input. The catalogue has its own network names, so
 * 'ethereum' must be mapped to a symbol before it can equal 'eth'. A list that is still undefined
 * gives an empty result.
 */
export const getYieldVaultsForInputToken = ({
  vaults = [],
  networkSymbol,
  token,
}: {
  vaults: readonly YieldOpportunity[] | undefined;
  networkSymbol: NetworkSymbol;
  token: MatchedToken;
}): YieldOpportunity[] =>
  vaults.filter(
    (vault) =>
      isYieldVaultOperational(vault) &&
      vault.status.enter &&
      getNetworkByYieldCatalogId(vault.network)?.symbol === networkSymbol &&
      doTokensMatch({ networkSymbol, firstToken: vault.token, secondToken: token }),
  );
