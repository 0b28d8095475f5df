import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { returnStableArrayIfEmpty } from '@velto-common/redux-utils';
import { compareEarnByNetworkTokenOrder } from '@velto-common/staking';
import { getNetworkByYieldCatalogId } from '@velto-common/wallet-config';
import type { Account, AccountKey, TokenAddress } from '@velto-common/wallet-types';
import { isPositiveBalance, toTokenAddress } from '@velto-common/wallet-utils';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { getConvertedOutputTokenBalanceToInputTokenAmount } from '../vaults/shares';
import { getAccountTokenByContract } from '../vaults/vaults';

/** A position is what one account holds in one vault. */
export type YieldPositionItem = {
  id: string;
  vault: YieldOpportunity;
  networkSymbol: NetworkSymbol;
  accountKey: AccountKey;
  accountType: AccountType;
  accountIndex: number;
  /** This is the symbol of the token that was deposited. */
  tokenSymbol: string;
  tokenContractAddress: TokenAddress;
  token?: { decimals: number };
  /** The account holds the vault's shares under this contract. */
  receiptTokenContract: string;
  /** The amount is in whole tokens, and missing while the shares have no price. */
  depositedAmount: string | null;
};

const getPositions = (vault: YieldOpportunity, accounts: readonly Account[]) => {
  const { token, outputToken } = vault;
  const networkSymbol = getNetworkByYieldCatalogId(vault.network)?.symbol;
  if (!networkSymbol || !token.address || !outputToken?.address) return [];
  const tokenContractAddress = toTokenAddress(token.address);
  return accounts.flatMap((account): YieldPositionItem[] => {
    const held = getAccountTokenByContract(account, outputToken.address);
    if (account.symbol !== networkSymbol || !held || !isPositiveBalance(held.balance)) return [];
    const amount = getConvertedOutputTokenBalanceToInputTokenAmount({
      networkSymbol,
      token,
      outputToken,
      outputTokenBalance: held.balance,
      pricePerShareState: vault.state?.pricePerShareState,
    });
    return [
      {
        id: `${vault.id}/${account.key}`,
        vault,
        networkSymbol,
        accountKey: account.key,
        accountType: account.accountType,
        accountIndex: account.index,
        tokenSymbol: token.symbol,
        tokenContractAddress,
        token: { decimals: token.decimals },
        receiptTokenContract: held.contract,
        // Shares are worth something: a conversion that fails must not look like an empty vault.
        depositedAmount: isPositiveBalance(amount) ? amount : null,
      },
    ];
  });
};

export const getYieldPositionItems = (
  accounts: readonly Account[],
  networkOrder: readonly NetworkSymbol[],
  vaults: readonly YieldOpportunity[],
): YieldPositionItem[] =>
  returnStableArrayIfEmpty(
    vaults
      .flatMap((vault) => getPositions(vault, accounts))
      .sort(
        compareEarnByNetworkTokenOrder(
          ({ networkSymbol, tokenSymbol, accountType, accountIndex }) => ({
            symbol: networkSymbol,
            tokenSymbol,
            accountType,
            index: accountIndex,
          }),
          networkOrder,
        ),
      ),
  );
