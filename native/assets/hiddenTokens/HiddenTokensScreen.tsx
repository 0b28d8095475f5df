/*
 * Shows the assets that are hidden, in one section for each reason, as a single card drawn row by
 * row. The selector flattens both lists of keys into headings and assets, and the list turns each
 * entry into a segment of the card. Where an entry stands, and what stands before it, decides on
 * borders, corners and dividers. A press on an asset hands it to the shared navigation hook.
 */
import { FlashList } from '@shopify/flash-list';
import {
  selectHiddenWalletAssetKeys,
  type WalletAssetHiddenReason,
  type WalletAssetKey,
} from '@velto-common/assets';
import { createWeakMapSelector, type RootState, useSelector } from '@velto-common/redux-utils';
import { Box, Card, Divider, PictogramTitleHeader, Text } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { WalletAssetCardSegment } from '../list/WalletAssetCardSegment';
import { WalletAssetListItem } from '../list/WalletAssetListItem';
import { useNavigateToAsset } from '../useNavigateToAsset';

/**
 * One row of the flat list. Its type also goes to the list as the item type, so that a heading's
 * view is not recycled for an asset.
 */
type Entry =
  | { type: 'section-header'; reason: WalletAssetHiddenReason }
  | { type: 'asset'; assetKey: WalletAssetKey };

/**
 * The Record type demands a title for each reason, so a new reason does not compile until it has
 * one.
 */
const titles: Record<WalletAssetHiddenReason, TranslationKey> = {
  hiddenByUser: 'moduleAssets.hiddenTokensScreen.hiddenByUserSection',
  unrecognized: 'moduleAccountManagement.accountOverviewScreen.hiddenTokensSection.title',
};

/**
 * A section without assets gives no heading either: two keys make three entries, none make none.
 * Only so can the list be empty and show its empty state.
 */
const toSection = (
  reason: WalletAssetHiddenReason,
  assetKeys: readonly WalletAssetKey[],
): Entry[] =>
  assetKeys.length
    ? [
        { type: 'section-header', reason },
        ...assetKeys.map((assetKey) => ({ type: 'asset' as const, assetKey })),
      ]
    : [];

/**
 * Memoised on the two lists of keys: the entries stay the same array until one of them changes,
 * which spares the screen a redraw on other changes of the store.
 */
export const selectHiddenTokensListEntries = createWeakMapSelector.withTypes<RootState>()(
  [
    (state) => selectHiddenWalletAssetKeys(state, 'hiddenByUser'),
    (state) => selectHiddenWalletAssetKeys(state, 'unrecognized'),
  ],
  (hiddenByUser, unrecognized) => [
    ...toSection('hiddenByUser', hiddenByUser),
    ...toSection('unrecognized', unrecognized),
  ],
);

type SectionHeaderProps = { reason: WalletAssetHiddenReason };

const HiddenTokensSectionHeader = ({ reason }: SectionHeaderProps) => (
  <Text variant="body-xs" color="contentSecondary">
    <Translation id={titles[reason]} />
  </Text>
);

/**
 * The line sits in a segment of its own without top or bottom edge, so the side borders of the
 * card run on past it.
 */
const HiddenTokensSectionSeparator = ({ trailingItem }: { trailingItem?: Entry }) =>
  trailingItem?.type === 'section-header' ? (
    <WalletAssetCardSegment>
      <Divider style={{ flex: 0 }} />
    </WalletAssetCardSegment>
  ) : null;

const HiddenTokensEmptyState = () => (
  <Box paddingHorizontal="sp16">
    <Card>
      <PictogramTitleHeader
        variant="info"
        icon="coins"
        title={
          <Translation id="moduleAccountManagement.accountOverviewScreen.hiddenTokensSection.emptyTitle" />
        }
      />
    </Card>
  </Box>
);

/** Where the tokens are that lists and totals leave out. */
export function HiddenTokensScreen() {
  // Rows look at their neighbours through this array. With heading, A, B, heading, C, the first
  // heading rounds the top, A has no divider because a heading precedes it, B has one, and C
  // closes the card.
  const entries = useSelector(selectHiddenTokensListEntries);
  const navigateToAsset = useNavigateToAsset();
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      header={<ScreenHeader title={<Translation id="moduleAssets.hiddenTokensScreen.title" />} />}
    >
      <FlashList
        data={entries}
        keyExtractor={(entry) => (entry.type === 'asset' ? entry.assetKey : entry.reason)}
        getItemType={({ type }) => type}
        extraData={entries}
        ListEmptyComponent={<HiddenTokensEmptyState />}
        renderItem={({ item, index }) =>
          item.type === 'asset' ? (
            <WalletAssetListItem
              assetKey={item.assetKey}
              isFirst={false}
              hasDivider={entries[index - 1]?.type === 'asset'}
              isLast={index === entries.length - 1}
              isNetworkNamed
              onPress={navigateToAsset}
            />
          ) : (
            <>
              {index > 0 && <HiddenTokensSectionSeparator trailingItem={item} />}
              <WalletAssetCardSegment isFirst={index === 0}>
                <Box paddingHorizontal="sp16" paddingTop="sp16" paddingBottom="sp8">
                  <HiddenTokensSectionHeader reason={item.reason} />
                </Box>
              </WalletAssetCardSegment>
            </>
          )
        }
      />
    </Screen>
  );
}
