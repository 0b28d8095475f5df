import { selectStakingListItems, selectYieldPositions, useEarnVaults } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { RowsCard, VStack } from '@velto-native/atoms';
import { TokenMetadataProvider } from '@velto-native/tokens';
import { useMemo } from 'react';
import { ClaimRewardsRow } from '../positions/ClaimRewardsRow';
import { StakingPositionsCard } from '../positions/StakingPositionsCard';
import { yieldPositionsToTokenMetadataSources } from '../positions/tokenSources';
import { useClaimableRewards } from '../positions/useClaimableRewards';
import { YieldPositionsCard } from '../positions/YieldPositionsCard';
import { EarnBalanceCard, useAreVaultsUnreadable } from './EarnBalanceCard';

/** Shows what the wallet earns with, and nothing while it doesn't. */
export function EarnScreenHeader() {
  const { yieldOpportunities } = useEarnVaults();
  const staked = useSelector(selectStakingListItems);
  const deposited = useSelector((state) => selectYieldPositions(state, yieldOpportunities));
  const rewards = useClaimableRewards();
  const sources = useMemo(() => yieldPositionsToTokenMetadataSources(deposited), [deposited]);
  const areVaultsUnreadable = useAreVaultsUnreadable();
  const hasRows = staked.length > 0 || deposited.length > 0 || rewards.length > 0;
  if (!hasRows && !areVaultsUnreadable) return null;
  return (
    <TokenMetadataProvider sources={sources}>
      <VStack spacing="sp8">
        <EarnBalanceCard />
        {hasRows && (
          <RowsCard>
            {staked.length > 0 && <StakingPositionsCard key="staking" />}
            {deposited.length > 0 && <YieldPositionsCard key="yield" positions={deposited} />}
            {rewards.length > 0 && <ClaimRewardsRow key="rewards" rewards={rewards} />}
          </RowsCard>
        )}
      </VStack>
    </TokenMetadataProvider>
  );
}
