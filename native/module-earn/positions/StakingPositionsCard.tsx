import { BigNumber } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import { type StakingListItem, selectStakingListItems } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { getTronVotes } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import { getTronAccountTotalStakingBalance } from '@velto-common/wallet-utils';
import { AccountLabel } from '@velto-native/accounts';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Box,
  LinkRow,
  RowsCard,
  Text,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { useStakingDetailNavigation } from '@velto-native/earn';
import { getStakingRateLabelType, useStakingRate } from '@velto-native/earn-rates';
import { CoinToFiatAmountFormatter, CompactCryptoAmountFormatter } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { TokenIcon } from '@velto-native/tokens';
import type { Ref } from 'react';
import { ApyValue, EarnTronVotingAlert } from './ApyValue';
import { StakingPositionsIcons } from './PositionIcons';
import { PositionRow } from './PositionRow';

/** Each frozen TRX is a vote, and earns only once it is given. */
function getVotesRemaining(account: Account): number {
  if (account.networkType !== 'tron') return 0;
  const given = getTronVotes(account).reduce((sum, { voteCount }) => sum + Number(voteCount), 0);
  const staked = new BigNumber(getTronAccountTotalStakingBalance(account) ?? 0);
  return Math.max(staked.integerValue(BigNumber.ROUND_DOWN).toNumber() - given, 0);
}

type StakingPositionCardProps = {
  item: StakingListItem;
  /** Sheets are drawn beside the screens, from where nothing can be opened by name. */
  onOpen: (item: StakingListItem) => void;
};

function StakingPositionCard({ item, onOpen }: StakingPositionCardProps) {
  const { accountKey, symbol, balance, isEarning } = item;
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const { rate } = useStakingRate({ symbol, accountKey });
  if (!account) return null;
  const votesRemaining = getVotesRemaining(account);
  return (
    <Box>
      <PositionRow
        picture={<TokenIcon networkSymbol={symbol} />}
        title={<AccountLabel account={account} variant="body-md-strong" numberOfLines={2} />}
        note={
          <Text variant="body-sm" color={isEarning ? 'contentBrand' : 'contentWarning'}>
            <ApyValue
              withLabel
              apy={rate}
              isNotEarning={!isEarning}
              rateType={getStakingRateLabelType(symbol)}
            />
          </Text>
        }
        value={
          <CoinToFiatAmountFormatter
            variant="body-md-strong"
            accountKey={accountKey}
            value={balance}
            isBalance
          />
        }
        amount={
          <CompactCryptoAmountFormatter
            variant="body-sm"
            color="contentSecondary"
            value={balance}
            symbol={symbol}
          />
        }
        onPress={() => onOpen(item)}
        testID={`@earn/staking-position/${symbol}/${account.index}`}
      />
      {votesRemaining > 0 && <EarnTronVotingAlert votesRemaining={votesRemaining} />}
    </Box>
  );
}

type StakingPositionsBottomSheetProps = {
  ref: Ref<BottomSheetHandle>;
  positions: readonly StakingListItem[];
  onOpen: (item: StakingListItem) => void;
};

const StakingPositionsBottomSheet = ({
  ref,
  positions,
  onOpen,
}: StakingPositionsBottomSheetProps) => (
  <BottomSheetModal
    ref={ref}
    title={<Translation id="earn.earnScreen.activeSheet.stakingPositionsTitle" />}
    testID="@earn/staking-positions"
  >
    <RowsCard>
      {positions.map((item) => (
        <StakingPositionCard key={item.accountKey} item={item} onOpen={onOpen} />
      ))}
    </RowsCard>
  </BottomSheetModal>
);

export function StakingPositionsCard() {
  const positions = useSelector(selectStakingListItems);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { navigateToStakingDetail } = useStakingDetailNavigation();
  const open = ({ accountKey }: StakingListItem) => {
    closeModal();
    navigateToStakingDetail({ accountKey });
  };
  if (!positions.length) return null;
  return (
    <>
      <LinkRow
        title={<Translation id="earn.earnScreen.depositsCard.stakingPositions" />}
        value={<StakingPositionsIcons />}
        onPress={openModal}
        testID="@earn/staking-card"
      />
      <StakingPositionsBottomSheet ref={bottomSheetRef} positions={positions} onOpen={open} />
    </>
  );
}
