// Whether, and with whom, an account has staked. Addresses are told to nobody.
import {
  getStakingProviderByCardanoPoolId,
  getStakingProviderByEthereumPoolName,
  getStakingProviderBySolanaVoterPubkey,
  getStakingProviderByTronSrAddress,
  type StakingProvider,
} from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import {
  getAccountTotalStakingBalance,
  getTronStakingInfo,
  isPositiveBalance,
} from '@velto-common/wallet-utils';

type SolanaAccount = Extract<Account, { networkType: 'solana' }>;

const getSolanaStakes = ({ misc }: SolanaAccount) =>
  [...(misc.solStakingAccounts ?? []), ...(misc.solExternalStakingAccounts ?? [])].filter(
    ({ stake }) => isPositiveBalance(stake),
  );

export function hasAccountStakedForAnalytics(account: Account): boolean {
  if (account.networkType === 'solana') return getSolanaStakes(account).length > 0;
  if (account.networkType === 'cardano') return account.misc.staking.isActive;
  return isPositiveBalance(getAccountTotalStakingBalance(account));
}

function findProviders(account: Account): (StakingProvider | undefined)[] {
  switch (account.networkType) {
    case 'ethereum':
      return (account.misc.stakingPools ?? []).map(({ name }) =>
        getStakingProviderByEthereumPoolName(name),
      );
    case 'solana':
      return getSolanaStakes(account)
        .filter(({ voterPubkey }) => voterPubkey)
        .map(({ voterPubkey }) => getStakingProviderBySolanaVoterPubkey(voterPubkey));
    case 'cardano': {
      const { poolId } = account.misc.staking;
      return poolId ? [getStakingProviderByCardanoPoolId(poolId)] : [];
    }
    case 'tron':
      return (getTronStakingInfo(account)?.votes ?? []).map(({ address }) =>
        getStakingProviderByTronSrAddress(address),
      );
    default:
      return [];
  }
}

export const getStakingProvidersForAnalytics = (accounts: readonly Account[]): string[] => [
  ...new Set(
    accounts
      .filter(hasAccountStakedForAnalytics)
      .flatMap(findProviders)
      .map((provider) => provider?.id ?? 'unknown'),
  ),
];
