// The choice of accounts shows what each one has to earn with.
import { getAccountTokenByContract, getYieldVaultDepositableBalance } from '@velto-common/earn';
import type { Account } from '@velto-common/wallet-types';
import { toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';
import { isWrappedNativeToken } from '@velto-networks/ethereum';

/** An offer is about this token. Staking has none. */
export type ChooseAccountTokenBalance = {
  tokenContractAddress: string;
  tokenSymbol: string;
  tokenDecimals: number;
};

/** The value is in whole coins or tokens. */
export type ChooseAccountBalanceData =
  | { type: 'account'; value: string }
  | ({ type: 'token'; value: string } & ChooseAccountTokenBalance);

export function getChooseAccountBalanceData(
  account: Account,
  token?: ChooseAccountTokenBalance,
): ChooseAccountBalanceData {
  if (!token) return { type: 'account', value: account.formattedBalance };
  const { tokenContractAddress, tokenSymbol, tokenDecimals } = token;
  // The coin itself can be wrapped on the way.
  if (isWrappedNativeToken(account.symbol, tokenContractAddress))
    return {
      type: 'account',
      value: getYieldVaultDepositableBalance(account, tokenContractAddress),
    };
  const held = getAccountTokenByContract(account, tokenContractAddress);
  return {
    type: 'token',
    value: held?.balance ?? '0',
    tokenContractAddress: held ? toTokenAddress(held.contract) : tokenContractAddress,
    tokenDecimals: held?.decimals ?? tokenDecimals,
    tokenSymbol,
  };
}

export function chooseAccountTokenBalanceToTokenMetadataSources(
  accounts: readonly Account[],
  token?: ChooseAccountTokenBalance,
): TokenMetadataSource[] {
  if (!token) return [];
  const tokens = [
    {
      contract: token.tokenContractAddress,
      symbol: token.tokenSymbol,
      decimals: token.tokenDecimals,
    },
  ];
  return [...new Set(accounts.map(({ symbol }) => symbol))].map((networkSymbol) => ({
    networkSymbol,
    tokens,
  }));
}
