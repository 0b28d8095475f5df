import {
  HOME_ASSET_ROW_LIMIT,
  selectHomeAssetGrouping,
  selectIsHomeAssetTableFoldable,
} from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import { selectIsAssetListLoading, WalletAssetCardSegment } from '@velto-native/assets';
import {
  Box,
  CardDivider,
  CircularSpinner,
  HStack,
  ListItemSkeleton,
  PressableOpacity,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { PortfolioAssetsFeedback } from '../feedback/PortfolioAssetsFeedback';
import { ReferralButton } from '../portfolio/transfer';

const PortfolioAssetsSpinner = () => (
  <CircularSpinner size={16} width={2} color="contentTertiary" />
);

const PortfolioAssetsLoader = () => (
  <HStack alignItems="center" justifyContent="center" spacing="sp8">
    <Text variant="body-sm" color="contentSecondary" accessibilityLiveRegion="polite">
      <Translation id="moduleHome.assets.loadingBalances" />
    </Text>
    <PortfolioAssetsSpinner />
  </HStack>
);

type SkeletonProps = { isFirst: boolean; isLast: boolean };

/** Where the next asset will be. */
function PortfolioAssetsLoadingSkeleton({ isFirst, isLast }: SkeletonProps) {
  const isGrouped = useSelector(selectHomeAssetGrouping) === 'networks';
  return (
    <WalletAssetCardSegment isFirst={isFirst} isLast={isLast}>
      {isGrouped && !isFirst && <CardDivider horizontalPadding={0} />}
      <ListItemSkeleton />
      {isLast && (
        <Box padding="sp16" paddingTop={0}>
          <PortfolioAssetsLoader />
        </Box>
      )}
    </WalletAssetCardSegment>
  );
}

type ShowMoreProps = { isExpanded: boolean; onPress: () => void };

const PortfolioAssetsShowMoreButton = ({
  isExpanded,
  isLoading,
  onPress,
}: ShowMoreProps & { isLoading: boolean }) => (
  <PressableOpacity
    accessibilityRole="button"
    aria-expanded={isExpanded}
    onPress={onPress}
    testID="@home/show-more"
  >
    <VStack justifyContent="center" padding="sp12" style={{ minHeight: 48 }}>
      {isLoading ? (
        <PortfolioAssetsLoader />
      ) : (
        <HStack alignItems="center" justifyContent="center" spacing="sp4">
          <Text variant="body-sm-strong" color="contentBrand">
            <Translation id={`moduleHome.assets.${isExpanded ? 'showLess' : 'showMore'}`} />
          </Text>
          <Icon name={isExpanded ? 'caretUp' : 'caretDown'} size="medium" color="contentBrand" />
        </HStack>
      )}
    </VStack>
  </PressableOpacity>
);

function PortfolioAssetsShowMore({ isExpanded, onPress }: ShowMoreProps) {
  const isFoldable = useSelector((state) =>
    selectIsHomeAssetTableFoldable(state, HOME_ASSET_ROW_LIMIT),
  );
  const isLoading = useSelector(selectIsAssetListLoading);
  if (!isFoldable) return null;
  return (
    <WalletAssetCardSegment isLast>
      <CardDivider horizontalPadding={0} />
      <PortfolioAssetsShowMoreButton
        isExpanded={isExpanded}
        isLoading={isLoading}
        onPress={onPress}
      />
    </WalletAssetCardSegment>
  );
}

type ListFooterProps = {
  isListExpanded: boolean;
  isListEmpty: boolean;
  isFoldable: boolean;
  isLoadingSkeletonVisible: boolean;
  onShowMorePress: () => void;
};

export const PortfolioAssetsListFooter = ({
  isListExpanded,
  isListEmpty,
  isFoldable,
  isLoadingSkeletonVisible,
  onShowMorePress,
}: ListFooterProps) => (
  <VStack>
    {isLoadingSkeletonVisible && (
      <PortfolioAssetsLoadingSkeleton isFirst={isListEmpty} isLast={!isFoldable} />
    )}
    <PortfolioAssetsShowMore isExpanded={isListExpanded} onPress={onShowMorePress} />
    <VStack spacing="sp24" padding="sp16" paddingTop="sp24">
      {!isListEmpty && <PortfolioAssetsFeedback />}
      <ReferralButton />
    </VStack>
  </VStack>
);
