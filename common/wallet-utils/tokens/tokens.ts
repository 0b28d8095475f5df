import { BigNumber } from '@korvel/utils';
import type { Account, AccountToken, TokenTransfer } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { isEvmNetwork } from '../accounts/accounts';
import { isPositiveBalance } from '../amounts/balances';

const isSameContract = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** In any letter case. An exact match goes first: on Stellar "usd" and "USD" are two assets. */
export const findToken = <Token extends Pick<AccountToken, 'contract'>>(
  tokens: readonly Token[] | undefined,
  contract: string | null | undefined,
): Token | undefined =>
  contract
    ? (tokens?.find((token) => token.contract === contract) ??
      tokens?.find((token) => isSameContract(token.contract, contract)))
    : undefined;

/**
 * What the accounts behind a token give for an amount as it is shown, both in the smallest unit. Some tokens of
 * Solana show more than they move, such as shares after a split. Devices know only what moves.
 */
export function getMovedAmount(
  shown: string,
  { standard, balance = '0', decimals, accounts = [] }: AccountToken,
): string {
  const all = new BigNumber(balance).shiftedBy(decimals);
  const held = accounts.reduce((sum, one) => sum.plus(one.balance), new BigNumber(0));
  if (standard !== 'SPL-2022' || all.isZero() || all.eq(held)) return shown;
  return held.times(shown).div(all).toFixed(0);
}

/** For comparing: EVM contracts mean the same in any letter case. */
export const getContractAddressForNetworkSymbol = (
  symbol: NetworkSymbol,
  contract: string,
): string => (isEvmNetwork(symbol) ? contract.toLowerCase() : contract);

/** Whether there is anything to send. */
export function hasAccountOrTokenSpendableBalance({
  account,
  tokenContract,
}: {
  account?: Account | null;
  tokenContract?: string | null;
}): boolean {
  if (!account) return false;
  return tokenContract
    ? isPositiveBalance(findToken(account.tokens, tokenContract)?.balance)
    : isPositiveBalance(account.availableBalance);
}

// ERC-721, ERC-1155 and their kin on other chains.
const isNftStandard = (standard: string | undefined) => /(?:721|1155)$/.test(standard ?? '');
export const isNftToken = ({ standard }: Pick<AccountToken, 'standard'>): boolean =>
  isNftStandard(standard);
export const isNftTokenTransfer = ({ standard }: Pick<TokenTransfer, 'standard'>): boolean =>
  isNftStandard(standard);

type MaybeVault = { protocols?: Record<string, unknown> | readonly string[] };

/** A share in a vault, whose worth follows from what the vault holds. */
export function isErc4626(token?: MaybeVault | null): boolean {
  const protocols = token?.protocols ?? [];
  return (Array.isArray(protocols) ? protocols : Object.keys(protocols)).includes('erc4626');
}

export const getErc4626Contracts = (tokens: readonly AccountToken[] = []): Set<string> =>
  new Set(tokens.filter(isErc4626).map(({ contract }) => contract.toLowerCase()));
