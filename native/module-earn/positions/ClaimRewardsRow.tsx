import { BigNumber } from '@korvel/utils';
import { useNavigation } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import { AccountLabel } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  LinkRow,
  RowsCard,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { useStablecoinYieldFirmwareUpdateAlert } from '@velto-native/earn';
import {
  asDecimalTokenAmount,
  BaseCurrencyAmountFormatter,
  CompactTokenAmountFormatter,
} from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { RootStackRoutes, YieldStackRoutes } from '@velto-native/navigation';
import { TokenMetadataProvider, useTokenMetadataSources } from '@velto-native/tokens';
import { type Ref, useMemo } from 'react';
import { useEarnPortfolioTrackerGuard } from '../dashboard/EarnPortfolioTrackerGuard';
import { EarnClaimTokenIconSet } from './EarnClaimTokenIconSet';
import { PositionRow } from './PositionRow';
import { yieldClaimAccountItemsToTokenMetadataSources } from './tokenSources';
import type { ClaimItem } from './useClaimableRewards';

type YieldClaimRewardsAccountCardProps = { item: ClaimItem; onOpen: (item: ClaimItem) => void };

function YieldClaimRewardsAccountCard({ item, onOpen }: YieldClaimRewardsAccountCardProps) {
  const { account, summary } = item;
  return (
    <PositionRow
      picture={<EarnClaimTokenIconSet tokens={summary.tokens} />}
      title={<AccountLabel account={account} variant="body-md-strong" numberOfLines={2} />}
      value={
        summary.isFiatAmountComplete && (
          <BaseCurrencyAmountFormatter
            variant="body-md-strong"
            color="contentBrand"
            value={summary.fiatAmount}
          />
        )
      }
      amount={summary.tokens.map(({ contractAddress, claimableAmount, networkSymbol }) => (
        <CompactTokenAmountFormatter
          key={contractAddress}
          variant="body-sm"
          color="contentSecondary"
          networkSymbol={networkSymbol}
          contractAddress={contractAddress}
          value={asDecimalTokenAmount(claimableAmount)}
        />
      ))}
      onPress={() => onOpen(item)}
      testID={`@earn/claim-rewards/${account.symbol}/${account.index}`}
    />
  );
}

type YieldClaimRewardsBottomSheetProps = {
  ref: Ref<BottomSheetHandle>;
  items: readonly ClaimItem[];
  onAccountSelect: (item: ClaimItem) => void;
};

const YieldClaimRewardsBottomSheet = ({
  ref,
  items,
  onAccountSelect,
}: YieldClaimRewardsBottomSheetProps) => {
  const sources = useTokenMetadataSources();
  return (
    <BottomSheetModal
      ref={ref}
      title={<Translation id="earn.earnScreen.claimRewards.title" />}
      testID="@earn/claim-rewards-sheet"
    >
      <TokenMetadataProvider sources={sources}>
        <RowsCard>
          {items.map((item) => (
            <YieldClaimRewardsAccountCard
              key={item.summary.accountKey}
              item={item}
              onOpen={onAccountSelect}
            />
          ))}
        </RowsCard>
      </TokenMetadataProvider>
    </BottomSheetModal>
  );
};

/** Leads to the accounts whose vaults have paid rewards. */
export function ClaimRewardsRow({ rewards }: { rewards: readonly ClaimItem[] }) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { isFirmwareSupported, showFirmwareUpdateAlert } = useStablecoinYieldFirmwareUpdateAlert();
  const sources = useMemo(() => yieldClaimAccountItemsToTokenMetadataSources(rewards), [rewards]);
  const { isPortfolioTrackerDevice, openPortfolioTrackerSheet } = useEarnPortfolioTrackerGuard();
  const open = () => {
    if (isPortfolioTrackerDevice) return openPortfolioTrackerSheet();
    analytics.report({
      type: events.yieldInteractionEvent.name,
      payload: { element: 'earn-dashboard-claim-rewards' },
    });
    if (!isFirmwareSupported({ flowType: 'claim' })) return showFirmwareUpdateAlert();
    analytics.report({
      type: events.yieldNavigateEvent.name,
      payload: { action: 'continue', from: 'earn-dashboard', to: 'claim-select-account-modal' },
    });
    openModal();
  };
  const claim = ({ account }: ClaimItem) => {
    closeModal();
    navigation.navigate(RootStackRoutes.YieldNavigator, {
      screen: YieldStackRoutes.YieldClaim,
      params: { accountKey: account.key },
    });
  };
  const isComplete = rewards.every(({ summary }) => summary.isFiatAmountComplete);
  const total = rewards.reduce(
    (sum, { summary }) => sum.plus(summary.fiatAmount),
    new BigNumber(0),
  );
  return (
    <TokenMetadataProvider sources={sources}>
      <LinkRow
        title={<Translation id="earn.earnScreen.claimRewards.title" />}
        value={
          isComplete ? (
            <BaseCurrencyAmountFormatter
              variant="body-md-strong"
              color="contentBrand"
              value={asBaseCurrencyAmount(total)}
            />
          ) : (
            <EarnClaimTokenIconSet tokens={rewards.flatMap(({ summary }) => summary.tokens)} />
          )
        }
        onPress={open}
        testID="@earn/claim-rewards"
      />
      <YieldClaimRewardsBottomSheet ref={bottomSheetRef} items={rewards} onAccountSelect={claim} />
    </TokenMetadataProvider>
  );
}
