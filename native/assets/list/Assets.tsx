/*
 * Draws the home card: a row for each network that has assets and, while discovery runs, a
 * progress row below them. The list and the progress row read the store separately, from the same
 * selectors, so they agree on whether something has been found and whether the search goes on. A
 * row receives only its network symbol; its parts look up their own amounts and badges, and a
 * press opens the asset.
 */
import { selectDeviceNetworkSymbolsWithAssets } from '@velto-common/assets';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  AnimatedContainerCard,
  AnimatedView,
  CardDivider,
  HStack,
  ListItemSkeleton,
  ListRow,
  PressableOpacity,
  Text,
  VStack,
} from '@velto-native/atoms';
import { DiraVedividiHomeBanner } from '@velto-native/earn';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { AccountsRediscoveryNeededWarning } from '@velto-native/wallet-core';
import type { NetworkSymbol } from '@velto-networks/core';
import { memo } from 'react';
import { FadeIn, LinearTransition } from 'react-native-reanimated';
import { useNavigateToAsset } from '../useNavigateToAsset';
import {
  AssetItemAmounts,
  AssetItemBadges,
  AssetItemTitle,
  PercentageIcon,
} from './assetItemParts';
import { WithoutPrice } from './WithoutPrice';

/** Accounts are still being found. */
export const selectIsAssetListLoading = (state: RootState): boolean =>
  selectHasRunningDiscovery(state);
/**
 * Empty may also mean that nothing has been found yet, so it says little without the loading flag
 * beside it.
 */
export const selectIsAssetListEmpty = (state: RootState): boolean =>
  selectDeviceNetworkSymbolsWithAssets(state).length === 0;

/** Everything that the wallet has on one network; a press shows it. */
const AssetItem = memo(function AssetItem({
  cryptoCurrencySymbol: symbol,
}: {
  /**
   * The only prop is a plain string, so memo spares the rows already there when discovery adds
   * another network.
   */
  cryptoCurrencySymbol: NetworkSymbol;
}) {
  const navigateToAsset = useNavigateToAsset();
  return (
    <PressableOpacity
      accessibilityRole="button"
      onPress={() => navigateToAsset({ networkSymbol: symbol })}
      testID={`@home/asset/${symbol}`}
    >
      <ListRow
        paddingHorizontal="sp16"
        paddingVertical="sp12"
        icon={<PercentageIcon symbol={symbol} />}
        trailing={<AssetItemAmounts symbol={symbol} />}
      >
        <AssetItemTitle symbol={symbol} />
        <AssetItemBadges symbol={symbol} />
        <WithoutPrice networkSymbol={symbol} />
      </ListRow>
    </PressableOpacity>
  );
});

/**
 * Rows are keyed by network and not by place, so that a row keeps its view and glides to its new
 * position when the order changes. The divider belongs to the lower row, which leaves the first
 * one without.
 */
function AssetList() {
  const symbols = useSelector(selectDeviceNetworkSymbolsWithAssets);
  // An entering animation plays when a row mounts, so the end of the search does not animate the
  // rows that are already there.
  const isLoading = useSelector(selectIsAssetListLoading);
  return symbols.map((symbol, place) => (
    <AnimatedView
      key={symbol}
      // A complete list is simply there; only what is found one by one comes in.
      entering={isLoading ? FadeIn : undefined}
      layout={LinearTransition}
    >
      {place > 0 && <CardDivider horizontalPadding={0} />}
      <AssetItem cryptoCurrencySymbol={symbol} />
    </AnimatedView>
  ));
}

/**
 * Stands below what has been found so far and goes when discovery ends. With two networks found it
 * draws a divider above the skeleton and says that the work goes on; with none it has no divider
 * and the first loading text.
 */
function DiscoveryAssetsLoader() {
  const isLoading = useSelector(selectIsAssetListLoading);
  const isEmpty = useSelector(selectIsAssetListEmpty);
  // The return comes after both selectors, because hooks have to run in the same order on each
  // render.
  if (!isLoading) return null;
  return (
    <AnimatedView entering={FadeIn} layout={LinearTransition} testID="@home/discovery-progress">
      {!isEmpty && <CardDivider horizontalPadding={0} />}
      <ListItemSkeleton />
      <HStack
        alignItems="center"
        justifyContent="center"
        spacing="sp8"
        paddingHorizontal="sp16"
        paddingBottom="sp16"
      >
        <Icon name="korvelLogo" size="medium" color="contentBrand" />
        <Text variant="body-sm-strong" accessibilityLiveRegion="polite" style={{ flexShrink: 1 }}>
          <Translation
            id={
              isEmpty
                ? 'assets.dashboard.discoveryProgress.loading'
                : 'assets.dashboard.discoveryProgress.stillWorking'
            }
          />
        </Text>
      </HStack>
    </AnimatedView>
  );
}

/** A row for each network on which the wallet has accounts. */
export const Assets = () => (
  <VStack spacing="sp12">
    <DiraVedividiHomeBanner />
    <AnimatedContainerCard noPadding layout={LinearTransition}>
      <AccountsRediscoveryNeededWarning padding="sp16" />
      <AssetList />
      <DiscoveryAssetsLoader />
    </AnimatedContainerCard>
  </VStack>
);
