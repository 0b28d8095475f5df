import { selectWalletAssetKey } from '@velto-common/assets';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork, getNetworkDisplaySymbol } from '@velto-common/wallet-config';
import { MissingAccount } from '@velto-native/accounts';
import { HStack, IconButton, Text, useBottomSheetModal, VStack } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { TokenIcon, TokenSymbol } from '@velto-native/tokens';
import { useAssetActions } from './AssetDetailActions';
import { AssetDetailHeader } from './AssetDetailHeader';
import { AssetTransactionList } from './AssetTransactionList';
import { AssetDetailAccountsBottomSheetProvider } from './accountsSheet';
import { AssetMenu } from './assetMenu';
import { useAssetReports } from './useAssetReports';
import { useAssetRoute } from './useAssetRoute';

const ONE_LINE = { numberOfLines: 1, ellipsizeMode: 'tail' } as const;

function AssetDetailScreenHeaderContent() {
  const { networkSymbol, tokenContract } = useAssetRoute();
  return (
    <HStack alignItems="center" spacing="sp8" flexShrink={1}>
      <TokenIcon
        size="small"
        showNetworkIcon
        networkSymbol={networkSymbol}
        contractAddress={tokenContract}
      />
      <VStack flexShrink={1}>
        {tokenContract ? (
          <TokenSymbol
            isTruncated
            networkSymbol={networkSymbol}
            contractAddress={tokenContract}
            variant="body-md-strong"
            {...ONE_LINE}
          />
        ) : (
          <Text variant="body-md-strong" {...ONE_LINE}>
            {getNetworkDisplaySymbol(networkSymbol)}
          </Text>
        )}
        <Text variant="body-xs" color="contentSecondary" {...ONE_LINE}>
          {getNetwork(networkSymbol).name}
        </Text>
      </VStack>
    </HStack>
  );
}

function AssetDetailScreenHeader() {
  const { translate } = useTranslate();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { menuOpened } = useAssetReports();
  const openMenu = () => {
    menuOpened();
    openModal();
  };
  return (
    <>
      <ScreenHeader
        closeActionType="back"
        customContent={<AssetDetailScreenHeaderContent />}
        rightIcon={
          <IconButton
            iconName="listBullets"
            intent="neutral"
            priority="secondary"
            accessibilityLabel={translate('moduleAssets.assetDetailScreen.settings.title')}
            onPress={openMenu}
            testID="@asset/menu"
          />
        }
      />
      <AssetMenu ref={bottomSheetRef} onClose={closeModal} />
    </>
  );
}

const listHeader = <AssetDetailHeader />;

function AssetDetailContentScreen() {
  const { networkSymbol, tokenContract } = useAssetRoute();
  return (
    <AssetDetailAccountsBottomSheetProvider>
      <Screen
        header={<AssetDetailScreenHeader />}
        footer={useAssetActions()}
        isScrollable={false}
        noHorizontalPadding
        noBottomPadding
      >
        <AssetTransactionList
          networkSymbol={networkSymbol}
          tokenContract={tokenContract}
          listHeaderComponent={listHeader}
        />
      </Screen>
    </AssetDetailAccountsBottomSheetProvider>
  );
}

/** One coin or token, over all accounts of the wallet. */
export function AssetDetailScreen() {
  const { networkSymbol } = useAssetRoute();
  const hasAccounts = useSelector((state) => !!selectWalletAssetKey(state, networkSymbol));
  if (hasAccounts) return <AssetDetailContentScreen />;
  return (
    <Screen
      isScrollable={false}
      header={
        <ScreenHeader closeActionType="back" customContent={<AssetDetailScreenHeaderContent />} />
      }
    >
      <MissingAccount testID="@asset/missing" />
    </Screen>
  );
}
