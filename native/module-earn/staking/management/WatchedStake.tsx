// The app shows this staking, and doesn't manage it.

import { isCardanoStakedWithDiraVedividi, isCardanoStakingActive } from '@velto-common/accounts';
import { getCardanoAccountPoolId, getTronVotes } from '@velto-common/staking';
import {
  getStakingProviderByCardanoPoolId,
  getStakingProviderByTronSrAddress,
} from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { getTronAccountTotalStakingBalance } from '@velto-common/wallet-utils';
import {
  BannerInline,
  DetailRow,
  RowsCard,
  SectionHeader,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { CardanoNotEarningBanner } from '@velto-native/earn';
import { AmountText } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { CardanoDelegatedOutsideBanner } from './notices';
import { TronStakingPendingSection, TronStakingVotesBottomSheet } from './tron';
import { useStakeTexts } from './useStakeTexts';
import { useStakingTotalRewards } from './useStakingTotalRewards';

/** People know an id by its ends. */
const shorten = (id: string) => `${id.slice(0, 10)}…${id.slice(-6)}`;

const texts = 'earn.stakingManagementScreen.watched';

type OfAccount = { account: Account };

function Rewards({ account }: OfAccount) {
  const { writeAmount } = useStakeTexts(account.symbol);
  const { totalRewards } = useStakingTotalRewards(account.key);
  const hasRewards = Number(totalRewards) > 0;
  return (
    <DetailRow label={<Translation id={`${texts}.rewards`} />} testID="@staking/watched/rewards">
      <AmountText
        variant="body-sm-strong"
        color={hasRewards ? 'contentBrand' : 'contentPrimary'}
        value={`${hasRewards ? '+' : ''}${writeAmount(totalRewards || '0')}`}
      />
    </DetailRow>
  );
}

function CardanoStake({ account }: OfAccount) {
  const poolId = getCardanoAccountPoolId(account);
  const provider = poolId && getStakingProviderByCardanoPoolId(poolId)?.name;
  return (
    <>
      {isCardanoStakedWithDiraVedividi(account) && <CardanoNotEarningBanner account={account} />}
      <CardanoDelegatedOutsideBanner accountKey={account.key} />
      {isCardanoStakingActive(account) && (
        <RowsCard>
          {poolId && (
            <DetailRow label={<Translation id={`${texts}.pool`} />} testID="@staking/watched/pool">
              {provider ?? shorten(poolId)}
            </DetailRow>
          )}
          <Rewards account={account} />
        </RowsCard>
      )}
    </>
  );
}

function TronStake({ account }: OfAccount) {
  const { writeAmount } = useStakeTexts(account.symbol);
  const votesSheet = useBottomSheetModal();
  const votes = getTronVotes(account);
  const staked = getTronAccountTotalStakingBalance(account) ?? '0';
  return (
    <>
      <RowsCard>
        <DetailRow label={<Translation id={`${texts}.staked`} />}>{writeAmount(staked)}</DetailRow>
        <Rewards account={account} />
      </RowsCard>
      <VStack spacing="sp8">
        <SectionHeader
          title={<Translation id={`${texts}.votes`} />}
          link={<Translation id={`${texts}.aboutVotes`} />}
          onPressLink={votesSheet.openModal}
        />
        <RowsCard testID="@staking/watched/votes">
          {votes.length ? (
            votes.map(({ address, voteCount }) => (
              <DetailRow
                key={address}
                label={getStakingProviderByTronSrAddress(address)?.name ?? shorten(address)}
              >
                <Text variant="body-sm">
                  <Translation id={`${texts}.voteCount`} values={{ count: Number(voteCount) }} />
                </Text>
              </DetailRow>
            ))
          ) : (
            <DetailRow label={<Translation id={`${texts}.noVotes`} />} />
          )}
        </RowsCard>
      </VStack>
      <TronStakingPendingSection accountKey={account.key} />
      <TronStakingVotesBottomSheet
        ref={votesSheet.bottomSheetRef}
        onClose={votesSheet.closeModal}
      />
    </>
  );
}

export const WatchedStake = ({ account }: OfAccount) => (
  <>
    {account.networkType === 'tron' ? (
      <TronStake account={account} />
    ) : (
      <CardanoStake account={account} />
    )}
    <BannerInline
      intent="neutral"
      title={<Translation id={`${texts}.inDesktopApp`} />}
      testID="@staking/in-desktop-app"
    />
  </>
);
