import { selectFirstCardanoAccountStakedWithDiraVedividi } from '@velto-common/accounts';
import { selectIsHomeAssetTableMenuAvailable } from '@velto-common/assets';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  closeHomeAssetTableNewBanner,
  selectHomeAssetsTableGrouping,
} from '@velto-common/wallet-settings';
import {
  BannerInline,
  Box,
  Divider,
  HStack,
  PressableOpacity,
  Text,
  VStack,
} from '@velto-native/atoms';
import { PromoBanners, selectHasVisiblePromoBanners } from '@velto-native/banners';
import { DiraVedividiHomeBanner } from '@velto-native/earn';
import { Icon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { HomescreenAlerts } from '../portfolio/alerts';
import { selectAreTransferButtonsVisible, TransferButtons } from '../portfolio/transfer';
import { PortfolioAssetsTotalBalance } from './balance';

const Line = () => <Divider style={{ flex: 0 }} />;

function PortfolioActionButtons() {
  if (!useSelector(selectAreTransferButtonsVisible)) return null;
  return (
    <Box paddingHorizontal="sp16">
      <TransferButtons />
    </Box>
  );
}

function PortfolioPromoBanners() {
  if (!useSelector(selectHasVisiblePromoBanners)) return null;
  return (
    <>
      <PromoBanners hasNegativeVerticalMargin={false} hasHorizontalMargin />
      <Line />
    </>
  );
}

function NotEarningBanner() {
  if (!useSelector(selectFirstCardanoAccountStakedWithDiraVedividi)) return null;
  return (
    <Box paddingHorizontal="sp16">
      <DiraVedividiHomeBanner />
    </Box>
  );
}

const PortfolioAssetsHeader = () => (
  <VStack spacing="sp16">
    <HomescreenAlerts />
    <PortfolioAssetsTotalBalance />
    <PortfolioActionButtons />
    <Line />
    <PortfolioPromoBanners />
    <NotEarningBanner />
  </VStack>
);

type SectionHeaderProps = { onViewOptionsPress: () => void };

/** The colour of its button tells that the rows are not as they come. */
function PortfolioAssetsSectionHeader({ onViewOptionsPress }: SectionHeaderProps) {
  const { translate } = useTranslate();
  const isMenuAvailable = useSelector(selectIsHomeAssetTableMenuAvailable);
  const isGrouped = useSelector(selectHomeAssetsTableGrouping) !== 'default';
  return (
    <HStack
      alignItems="center"
      justifyContent="space-between"
      spacing="sp12"
      paddingHorizontal="sp32"
    >
      <Text role="heading" variant="body-sm" color="contentSecondary">
        <Translation id="moduleHome.assets.title" />
      </Text>
      {isMenuAvailable && (
        <PressableOpacity
          accessibilityRole="button"
          accessibilityLabel={translate('moduleHome.assets.viewOptionsSheet.title')}
          hitSlop={12}
          onPress={onViewOptionsPress}
          testID="@home/view-options"
        >
          <Icon
            name="funnelSimple"
            size="mediumLarge"
            color={isGrouped ? 'contentInfo' : 'contentPrimary'}
          />
        </PressableOpacity>
      )}
    </HStack>
  );
}

function PortfolioAssetsNewBanner() {
  const dispatch = useDispatch();
  return (
    <Box paddingHorizontal="sp16">
      <BannerInline
        intent="info"
        testID="@home/new-table"
        title={<Translation id="moduleHome.assets.newBanner.title" />}
        buttonLabel={<Translation id="moduleHome.assets.newBanner.button" />}
        onButtonPress={() => dispatch(closeHomeAssetTableNewBanner())}
      />
    </Box>
  );
}

type ListHeaderProps = SectionHeaderProps & { isNewBannerVisible: boolean };

export const PortfolioAssetsListHeader = ({
  isNewBannerVisible,
  onViewOptionsPress,
}: ListHeaderProps) => (
  <VStack spacing="sp16" paddingBottom="sp8">
    <PortfolioAssetsHeader />
    <PortfolioAssetsSectionHeader onViewOptionsPress={onViewOptionsPress} />
    {isNewBannerVisible && <PortfolioAssetsNewBanner />}
  </VStack>
);
