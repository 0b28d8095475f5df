import { useNavigation } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import {
  HOME_ASSET_ROW_LIMIT,
  type PortfolioAssetListEntry,
  selectIsHomeAssetTableFoldable,
  selectPortfolioAssetListEntries,
  selectSmallBalanceSummary,
} from '@velto-common/assets';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import {
  selectIsHomeAssetTableNewBannerClosed,
  setAreHomeAssetSmallBalancesShown,
} from '@velto-common/wallet-settings';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  selectIsAssetListLoading,
  useNavigateToAsset,
  WalletAssetListItem,
} from '@velto-native/assets';
import { useBottomSheetModal } from '@velto-native/atoms';
import { AssetsStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useMemo, useState } from 'react';
import { PortfolioAssetsEmptyState, PortfolioAssetsSmallBalancesEmptyState } from './emptyTable';
import { PortfolioAssetsListFooter } from './listFooter';
import { PortfolioAssetsListHeader } from './listHeader';
import { PortfolioAssetListSeparator, PortfolioAssetNetworkHeader } from './rows';
import { PortfolioAssetsViewOptionsSheet } from './viewOptions';

/** No heading of a network stands without its assets at the fold. */
function fold(entries: readonly PortfolioAssetListEntry[]): readonly PortfolioAssetListEntry[] {
  const first = entries.slice(0, HOME_ASSET_ROW_LIMIT);
  return first.at(-1)?.type === 'network' ? first.slice(0, -1) : first;
}

/** The wallet as one list of single coins and tokens. */
export function PortfolioAssetsContent() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const navigateToAsset = useNavigateToAsset();
  const entries = useSelector(selectPortfolioAssetListEntries);
  const isFoldable = useSelector((state) =>
    selectIsHomeAssetTableFoldable(state, HOME_ASSET_ROW_LIMIT),
  );
  const isLoading = useSelector(selectIsAssetListLoading);
  const hasSmallBalances = useSelector(selectSmallBalanceSummary) !== undefined;
  const isNewBannerClosed = useSelector(selectIsHomeAssetTableNewBannerClosed);
  const [isExpanded, setIsExpanded] = useState(false);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();

  const rows = useMemo(
    () => (isFoldable && !isExpanded ? fold(entries) : entries),
    [entries, isFoldable, isExpanded],
  );
  const isEmpty = rows.length === 0;
  const showSmallBalances = (areShown: boolean) =>
    dispatch(setAreHomeAssetSmallBalancesShown(areShown));
  const toggleFold = () => {
    analytics.report({
      type: events.dashboardAssetTableEvent.name,
      payload: { action: isExpanded ? 'show-less' : 'show-more' },
    });
    setIsExpanded(!isExpanded);
  };
  const showHiddenTokens = () => {
    closeModal();
    navigation.navigate(RootStackRoutes.AssetsStack, { screen: AssetsStackRoutes.HiddenTokens });
  };
  return (
    <>
      <FlashList
        testID="@home/assets"
        data={rows}
        keyExtractor={(entry) =>
          entry.type === 'network' ? `network-${entry.symbol}` : entry.assetKey
        }
        getItemType={({ type }) => type}
        extraData={rows}
        // Rows that are found one by one must not push the total off the screen.
        maintainVisibleContentPosition={{ disabled: true }}
        renderItem={({ item, index }) =>
          item.type === 'network' ? (
            <>
              {/* Not left to the list: it keeps the lines of rows that have moved. */}
              {index > 0 && <PortfolioAssetListSeparator trailingItem={item} />}
              <PortfolioAssetNetworkHeader symbol={item.symbol} isFirst={index === 0} />
            </>
          ) : (
            <WalletAssetListItem
              assetKey={item.assetKey}
              isFirst={index === 0}
              isLast={index === rows.length - 1 && !isFoldable && !isLoading}
              hasDivider={rows[index - 1]?.type === 'asset'}
              isNetworkNamed={rows[0]?.type === 'asset'}
              onPress={navigateToAsset}
            />
          )
        }
        ListHeaderComponent={
          <PortfolioAssetsListHeader
            isNewBannerVisible={!isNewBannerClosed && !isEmpty}
            onViewOptionsPress={openModal}
          />
        }
        ListEmptyComponent={
          isLoading ? null : hasSmallBalances ? (
            <PortfolioAssetsSmallBalancesEmptyState
              onShowSmallBalancesPress={() => showSmallBalances(true)}
            />
          ) : (
            <PortfolioAssetsEmptyState />
          )
        }
        ListFooterComponent={
          <PortfolioAssetsListFooter
            isListExpanded={isExpanded}
            isListEmpty={isEmpty}
            isFoldable={isFoldable}
            isLoadingSkeletonVisible={isLoading}
            onShowMorePress={toggleFold}
          />
        }
      />
      <PortfolioAssetsViewOptionsSheet
        bottomSheetRef={bottomSheetRef}
        onSmallBalancesChange={showSmallBalances}
        onHiddenTokensPress={showHiddenTokens}
      />
    </>
  );
}
