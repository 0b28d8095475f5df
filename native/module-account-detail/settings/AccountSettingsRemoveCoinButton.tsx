import { CommonActions, useNavigation } from '@react-navigation/native';
import { accountsActions } from '@velto-common/accounts';
import { PORTFOLIO_TRACKER_DEVICE_STATE } from '@velto-common/device';
import { useDispatch } from '@velto-common/redux-utils';
import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { Button } from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { AppTabsRoutes, RootStackRoutes } from '@velto-native/navigation';
import { changeCoinVisibilityThunk } from '@velto-native/wallet-core';

/**
 * An account that is only watched goes by itself. One of a device would be found again by the next
 * search, so that its coin is switched off with all its accounts.
 */
export function AccountSettingsRemoveCoinButton({ account }: { account: Account }) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { showAlert } = useAlert();
  const { translate } = useTranslate();
  const { symbol, deviceState } = account;
  const isWatchOnly = deviceState === PORTFOLIO_TRACKER_DEVICE_STATE;
  const kind = isWatchOnly ? 'removeAccount' : 'removeCoin';
  const texts = `moduleAccountManagement.accountSettingsScreen.${kind}` as const;
  const coin = getNetworkDisplaySymbolName(symbol);

  const remove = () => {
    // The screens below are about the account, which is about to be gone.
    navigation.dispatch(
      CommonActions.reset({
        index: 0,
        routes: [
          { name: RootStackRoutes.AppTabs, params: { screen: AppTabsRoutes.AccountsStack } },
        ],
      }),
    );
    if (isWatchOnly) dispatch(accountsActions.removeAccount([account]));
    else dispatch(changeCoinVisibilityThunk({ symbol, shouldBeVisible: false }));
  };
  const ask = () =>
    showAlert({
      pictogramVariant: 'warning',
      title: translate(`${texts}.title`, { coin }),
      description: translate(`${texts}.description`, { coin }),
      primaryButtonTitle: translate(`${texts}.confirm`),
      primaryButtonColorProps: { intent: 'critical' },
      onPressPrimaryButton: remove,
      secondaryButtonTitle: translate('generic.buttons.cancel'),
      testID: '@account-detail/settings/remove-alert',
    });
  return (
    <Button
      isFullWidth
      intent="critical"
      priority="secondary"
      onPress={ask}
      testID="@account-detail/settings/remove-button"
    >
      <Translation id={`${texts}.button`} values={{ coin }} />
    </Button>
  );
}
