import { selectAccountByKey } from '@velto-common/accounts';
import {
  getAccountTokenByContract,
  getConvertedOutputTokenBalanceToInputTokenAmount,
} from '@velto-common/earn';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { useSelector } from '@velto-common/redux-utils';
import type { Account, AccountKey, AccountToken } from '@velto-common/wallet-types';
import { isPositiveBalance, toTokenAddress } from '@velto-common/wallet-utils';
import type { TokenMetadataSource } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import { useVault } from '../vaultFlows/vaults';

/** Tells what the shares are worth, and nothing while they have no price. */
function getDeposited(
  { symbol }: Account,
  { token, outputToken, state }: YieldOpportunity,
  balance: string | undefined,
): string | undefined {
  if (!outputToken) return undefined;
  const amount = getConvertedOutputTokenBalanceToInputTokenAmount({
    networkSymbol: symbol,
    token,
    outputToken,
    outputTokenBalance: balance,
    pricePerShareState: state?.pricePerShareState,
  });
  return isPositiveBalance(amount) || !isPositiveBalance(balance) ? amount : undefined;
}

export function useVaultDetail(accountKey: AccountKey, tokenContract: string) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const { vault, ...query } = useVault(account ?? undefined, { shares: tokenContract });
  const yieldToken = account && getAccountTokenByContract(account, tokenContract);
  const deposited = account && vault && getDeposited(account, vault, yieldToken?.balance);
  return { account, vault, yieldToken, deposited, ...query };
}

export const yieldVaultDetailToTokenMetadataSources = ({
  networkSymbol,
  yieldToken: { contract, name, symbol, decimals, standard },
  vault,
}: {
  networkSymbol: NetworkSymbol;
  yieldToken: Pick<AccountToken, 'contract' | 'name' | 'symbol' | 'decimals' | 'standard'>;
  vault?: YieldOpportunity;
}): TokenMetadataSource[] => [
  {
    networkSymbol,
    tokens: [
      { contract, name, symbol, decimals, standard },
      ...(vault?.token.address
        ? [
            {
              contract: toTokenAddress(vault.token.address),
              symbol: vault.token.symbol,
              decimals: vault.token.decimals,
            },
          ]
        : []),
    ],
  },
];
