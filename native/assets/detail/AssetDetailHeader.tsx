// What stands above the payments of an asset.
import { BigNumber } from '@korvel/utils';
import {
  selectHasNetworkFailedAccounts,
  selectIsNetworkUnknown,
  selectWalletAssetAccounts,
  selectWalletAssetAmount,
  selectWalletAssetFiatValue,
  selectWalletAssetHiddenReason,
} from '@velto-common/assets';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  DefinitionType,
  TokenManagementAction,
  tokenDefinitionsActions,
} from '@velto-common/token-definitions';
import { getNetwork } from '@velto-common/wallet-config';
import { asBaseCurrencyAmount } from '@velto-common/wallet-utils';
import { FailedAccountBanner, NotLoaded } from '@velto-native/accounts';
import { BannerInline, Box, Card, HStack, SectionHeader, VStack } from '@velto-native/atoms';
import {
  asDecimalTokenAmount,
  BaseCurrencyAmountFormatter,
  CoinHeadline,
  ExactTokenAmountFormatter,
} from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';
import { useOpenAssetDetailAccounts } from './accountsSheet';
import {
  AssetDetailEarnSection,
  AssetDetailStakingBanner,
  AssetDetailYieldBanner,
} from './earnSection';
import { AssetDetailPriceSection } from './priceSection';
import { useAssetReports } from './useAssetReports';
import { useAssetRoute } from './useAssetRoute';

function AssetDetailHiddenBanner() {
  const dispatch = useDispatch();
  const { networkSymbol, tokenContract, assetKey } = useAssetRoute();
  const { tokenShown } = useAssetReports();
  const reason = useSelector((state) => selectWalletAssetHiddenReason(state, assetKey));
  if (!reason || !tokenContract) return null;
  const show = () => {
    tokenShown();
    dispatch(
      tokenDefinitionsActions.setTokenStatus({
        symbol: networkSymbol,
        type: DefinitionType.COIN,
        status: TokenManagementAction.SHOW,
        contractAddress: tokenContract,
      }),
    );
  };
  return (
    <Box paddingHorizontal="sp16">
      <BannerInline
        intent={reason === 'unrecognized' ? 'warning' : 'info'}
        testID="@asset/hidden"
        title={<Translation id={`moduleAssets.assetDetailScreen.hidden.${reason}`} />}
        buttonLabel={<Translation id="moduleAssets.assetDetailScreen.hidden.show" />}
        onButtonPress={show}
      />
    </Box>
  );
}

function AssetDetailFailedAccounts() {
  const { networkSymbol } = useAssetRoute();
  const hasFailed = useSelector((state) => selectHasNetworkFailedAccounts(state, networkSymbol));
  if (!hasFailed) return null;
  return (
    <Box paddingHorizontal="sp16">
      <FailedAccountBanner
        title={
          <Translation
            id="moduleHome.discovery.failedCoins"
            values={{ coins: getNetwork(networkSymbol).name }}
          />
        }
      />
    </Box>
  );
}

function AssetDetailBalance() {
  const { networkSymbol, tokenContract, assetKey } = useAssetRoute();
  const amount = useSelector((state) => selectWalletAssetAmount(state, assetKey)) ?? '0';
  const value = useSelector((state) => selectWalletAssetFiatValue(state, assetKey));
  const isUnknown = useSelector((state) => selectIsNetworkUnknown(state, networkSymbol));
  if (isUnknown) return <NotLoaded />;
  return (
    <>
      {tokenContract ? (
        <ExactTokenAmountFormatter
          variant="headline-sm"
          networkSymbol={networkSymbol}
          contractAddress={tokenContract}
          value={asDecimalTokenAmount(amount)}
        />
      ) : (
        <CoinHeadline size="medium" value={amount} symbol={networkSymbol} />
      )}
      <BaseCurrencyAmountFormatter
        color="contentSecondary"
        symbol={networkSymbol}
        value={value === undefined ? null : asBaseCurrencyAmount(new BigNumber(value))}
      />
    </>
  );
}

function AssetDetailBalanceSection() {
  const { assetKey } = useAssetRoute();
  const openAccounts = useOpenAssetDetailAccounts();
  const count = useSelector((state) => selectWalletAssetAccounts(state, assetKey)).length;
  return (
    <VStack spacing="sp8" paddingHorizontal="sp16">
      <SectionHeader
        title={<Translation id="moduleAssets.assetDetailScreen.balanceSection.title" />}
        {...(count > 0 && {
          link: (
            <Translation
              id="moduleAssets.assetDetailScreen.balanceSection.accounts"
              values={{ count }}
            />
          ),
          onPressLink: openAccounts,
        })}
        testID="@asset/accounts"
      />
      <Card>
        <HStack
          alignItems="center"
          justifyContent="space-between"
          flexWrap="wrap"
          style={{ columnGap: 12 }}
          testID="@asset/balance"
        >
          <AssetDetailBalance />
        </HStack>
      </Card>
    </VStack>
  );
}

export const AssetDetailHeader = () => (
  <VStack spacing="sp16" paddingBottom="sp16">
    <AssetDetailHiddenBanner />
    <AssetDetailFailedAccounts />
    <AssetDetailPriceSection />
    <AssetDetailBalanceSection />
    <AssetDetailEarnSection />
    <AssetDetailStakingBanner />
    <AssetDetailYieldBanner />
  </VStack>
);
