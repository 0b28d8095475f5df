import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { isAccountFailed, isStakingSymbol } from '@velto-common/wallet-utils';
import {
  AccountLabel,
  selectAccountFiatBalance,
  selectAssetTabOfAccountToken,
} from '@velto-native/accounts';
import { HStack, IconButton, useBottomSheetModal, VStack } from '@velto-native/atoms';
import { TokenSettingsBottomSheet } from '@velto-native/earn';
import { BaseCurrencyAmountFormatter } from '@velto-native/formatters';
import { useTranslate } from '@velto-native/intl';
import {
  type AccountDetailStackParamList,
  AccountDetailStackRoutes,
  RootStackRoutes,
  ScreenHeader,
} from '@velto-native/navigation';
import { useIsTextLarge } from '@velto-native/theme';
import { isNetworkWithTokens, TokenIcon } from '@velto-native/tokens';

type AssetProps = { account: Account; tokenContract?: string };

export function AssetDetailScreenHeaderContent({ account }: { account: Account }) {
  const { key, symbol } = account;
  const fiatBalance = useSelector((state) => selectAccountFiatBalance(state, key));
  const isTextLarge = useIsTextLarge();
  return (
    <HStack alignItems="center" spacing="sp8" style={{ maxWidth: '100%' }}>
      {!isTextLarge && <TokenIcon networkSymbol={symbol} size="small" />}
      <VStack flexShrink={1}>
        <AccountLabel
          account={account}
          showAccountTypeBadge
          numberOfLines={2}
          variant="body-md-strong"
        />
        {!isAccountFailed(account) && fiatBalance && (
          <BaseCurrencyAmountFormatter
            value={fiatBalance}
            symbol={symbol}
            variant="body-sm"
            color="contentSecondary"
            numberOfLines={1}
          />
        )}
      </VStack>
    </HStack>
  );
}

export function AssetDetailScreenSettingsButton({ account, tokenContract }: AssetProps) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { key: accountKey, symbol } = account;
  const hasSheet =
    tokenContract !== undefined || isNetworkWithTokens(symbol) || isStakingSymbol(symbol);
  const openSettings = () =>
    navigation.navigate(RootStackRoutes.AccountDetailStack, {
      screen: AccountDetailStackRoutes.AccountSettings,
      params: { accountKey },
    });
  return (
    <>
      <IconButton
        iconName="gear"
        intent="neutral"
        priority="secondary"
        size="medium"
        accessibilityLabel={translate('moduleAccounts.accountDetail.settingsButton')}
        onPress={hasSheet ? openModal : openSettings}
        testID="@account-detail/settings-button"
      />
      {hasSheet && (
        <TokenSettingsBottomSheet
          ref={bottomSheetRef}
          accountKey={accountKey}
          tokenContract={tokenContract}
          onNavigateAway={closeModal}
        />
      )}
    </>
  );
}

/** Back in the overview of the account, the tab shows from which the asset was opened. */
function useClose({ account: { key: accountKey }, tokenContract }: AssetProps) {
  const navigation = useNavigation();
  const assetTab = useSelector((state) =>
    tokenContract ? selectAssetTabOfAccountToken(state, accountKey, tokenContract) : undefined,
  );
  return () => {
    const root = navigation.getParent();
    const routes = root?.getState()?.routes ?? [];
    if (root && routes.some(({ name }) => name === RootStackRoutes.AccountOverview))
      root.dispatch(
        StackActions.popTo(RootStackRoutes.AccountOverview, { accountKey, tab: assetTab }),
      );
    else if (navigation.canGoBack()) navigation.goBack();
  };
}

export function AssetDetailScreenHeader(props: AssetProps) {
  const { params } =
    useRoute<RouteProp<AccountDetailStackParamList, AccountDetailStackRoutes.AccountDetail>>();
  return (
    <ScreenHeader
      closeActionType={params.closeActionType}
      closeAction={useClose(props)}
      customContent={<AssetDetailScreenHeaderContent account={props.account} />}
      rightIcon={<AssetDetailScreenSettingsButton {...props} />}
    />
  );
}
