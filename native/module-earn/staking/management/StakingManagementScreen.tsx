import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { isCardanoStakedWithDiraVedividi, selectAccountByKey } from '@velto-common/accounts';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { getAccountStakeTotal, selectUnstakableBalanceByAccountKey } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { selectUnsettledSignings } from '@velto-common/send';
import { getTxStakeType } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import { AccountLabel } from '@velto-native/accounts';
import {
  Badge,
  BannerInline,
  Button,
  ButtonPair,
  HStack,
  IconButton,
  Text,
  VStack,
} from '@velto-native/atoms';
import { getMobileStakingSupport } from '@velto-native/earn';
import { getStakingRateLabelType, useStakingRate } from '@velto-native/earn-rates';
import { AmountHeadline, CoinToFiatAmountFormatter } from '@velto-native/formatters';
import { selectAccountTransactions } from '@velto-native/hooks';
import { TokenIcon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  type RootStackParamList,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { WalletGone } from '../../components/WalletGone';
import { ApyValue } from '../../positions/ApyValue';
import { useFreshStake } from '../useFreshStake';
import { isBalanceBelowStakingMinimum, SolanaRewards, SolStakingRewardsWarning } from './notices';
import { StakeParts } from './StakeParts';
import { useStakeTexts } from './useStakeTexts';
import { WatchedStake } from './WatchedStake';

const texts = 'earn.stakingManagementScreen';

type OfAccount = { account: Account };

const Title = ({ account }: OfAccount) => (
  <HStack alignItems="center" spacing="sp8" flexShrink={1} style={{ minWidth: 0 }}>
    <TokenIcon networkSymbol={account.symbol} size="small" />
    <VStack spacing={0} flexShrink={1}>
      <Text variant="body-md-strong" numberOfLines={1}>
        <Translation id="earn.staking" />
      </Text>
      <AccountLabel
        account={account}
        variant="body-xs"
        color="contentSecondary"
        numberOfLines={1}
      />
    </VStack>
  </HStack>
);

function Headline({ account }: OfAccount) {
  const { key: accountKey, symbol } = account;
  const { rate } = useStakingRate({ symbol, accountKey });
  const total = getAccountStakeTotal(account);
  const { writeAmount } = useStakeTexts(symbol);
  const isNotEarning = isCardanoStakedWithDiraVedividi(account);
  return (
    <VStack alignItems="center" spacing="sp4" paddingVertical="sp8">
      <AmountHeadline text={writeAmount(total)} testID="@staking/management/total" />
      <HStack alignItems="center" justifyContent="center" flexWrap="wrap" spacing="sp8">
        <CoinToFiatAmountFormatter
          accountKey={accountKey}
          value={total}
          isBalance
          color="contentSecondary"
        />
        <Badge
          intent={isNotEarning ? 'warning' : 'brand'}
          icon={isNotEarning ? undefined : 'trendUp'}
          label={
            <ApyValue
              withLabel
              apy={rate}
              isNotEarning={isNotEarning}
              rateType={getStakingRateLabelType(symbol)}
            />
          }
        />
      </HStack>
    </VStack>
  );
}

/** Tells of transactions that are not in a block yet: the amounts below don't know of them. */
function OnItsWay({ account }: OfAccount) {
  const transactions = useSelector((state) => selectAccountTransactions(state, account.key));
  const unsettled = useSelector((state) => selectUnsettledSignings(state, account.key));
  const pending = transactions.filter(isPending);
  // The server's answer got lost: it may never have had them.
  const unknown = unsettled.flatMap(({ signed, hasArrived }) => (hasArrived ? [] : signed.txid));
  const types = pending.flatMap((one) => getTxStakeType(one) ?? []);
  return [...new Set(types)].map((type) => {
    const isUnknown = pending.every(
      (one) => getTxStakeType(one) !== type || unknown.includes(one.txid),
    );
    return (
      <BannerInline
        key={type}
        intent={isUnknown ? 'warning' : 'info'}
        title={
          <Translation
            id={isUnknown ? 'transactions.detail.unsettled.title' : `${texts}.onItsWay.${type}`}
          />
        }
        testID={`@staking/management/on-its-way/${type}`}
      />
    );
  });
}

function Actions({ account }: OfAccount) {
  const { key: accountKey } = account;
  const navigation = useNavigation();
  const staked = useSelector((state) => selectUnstakableBalanceByAccountKey(state, accountKey));
  return (
    <ButtonPair>
      <Button
        isFullWidth
        iconLeft="plus"
        isDisabled={isBalanceBelowStakingMinimum(account)}
        onPress={() => navigation.navigate(RootStackRoutes.StakingForm, { accountKey })}
        testID="@staking/management/stake"
      >
        <Translation id={`${texts}.stakeMore`} />
      </Button>
      <Button
        isFullWidth
        intent="neutral"
        priority="secondary"
        iconLeft="arrowUUpLeft"
        isDisabled={!(Number(staked) > 0)}
        onPress={() => navigation.navigate(RootStackRoutes.UnstakeFlow, { accountKey })}
        testID="@staking/management/unstake"
      >
        <Translation id={`${texts}.takeBack`} />
      </Button>
    </ButtonPair>
  );
}

export function StakingManagementScreen() {
  const { params } = useRoute<RouteProp<RootStackParamList, RootStackRoutes.StakingManagement>>();
  const { accountKey } = params;
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const isWatchedOnly = useSelector(selectIsPortfolioTrackerDevice);
  useFreshStake(accountKey);
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  if (!account) return <WalletGone />;
  const { symbol } = account;
  const isManaged = getMobileStakingSupport(symbol) === 'manage';
  const isActionable = isManaged && !isWatchedOnly;
  return (
    <Screen
      testID="@staking/management"
      header={
        <ScreenHeader
          customContent={<Title account={account} />}
          rightIcon={
            <IconButton
              iconName="question"
              intent="neutral"
              priority="secondary"
              size="medium"
              accessibilityLabel={translate(`${texts}.howItWorks`)}
              onPress={() =>
                navigation.navigate(RootStackRoutes.HowStakeWorksScreen, {
                  accountKey,
                  symbol,
                  isInfoOnly: true,
                })
              }
            />
          }
        />
      }
      footer={isActionable && <Actions account={account} />}
    >
      <VStack spacing="sp24">
        <Headline account={account} />
        {isWatchedOnly && (
          <BannerInline
            intent="neutral"
            title={<Translation id="earn.earnScreen.portfolioTracker.description" />}
          />
        )}
        <OnItsWay account={account} />
        <SolStakingRewardsWarning accountKey={accountKey} />
        {isManaged ? (
          <StakeParts account={account} isReadOnly={!isActionable} />
        ) : (
          <WatchedStake account={account} />
        )}
        {symbol === 'sol' && <SolanaRewards account={account} />}
      </VStack>
    </Screen>
  );
}
