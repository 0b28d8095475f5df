import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey, selectAccountNetworkSymbol } from '@velto-common/accounts';
import { PORTFOLIO_TRACKER_DEVICE_STATE } from '@velto-common/device';
import { type RootState, useSelector, useServices } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { hasAccountOrTokenMobileSpendableBalance } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, ButtonPair } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { ReceiveStackRoutes, RootStackRoutes, SendStackRoutes } from '@velto-native/navigation';
import { selectAccountTokenSymbol } from '@velto-native/tokens';
import { selectHasAccountAnyTransactionsForToken } from '@velto-native/transactions';
import type { AssetProps } from './graph';

export const selectHasAccountOrTokenSpendableBalance = (
  state: RootState,
  accountKey: AccountKey,
  tokenContract?: string,
): boolean =>
  hasAccountOrTokenMobileSpendableBalance({
    account: selectAccountByKey(state, accountKey),
    tokenContract,
  });

/** In an account without payments they stand below, where the eye goes. */
export const selectAreActionsAboveHistory = (
  state: RootState,
  accountKey: AccountKey,
  tokenContract?: string,
): boolean =>
  selectHasAccountAnyTransactionsForToken(state, accountKey, tokenContract) ||
  // Its history may not have come yet, or not at all.
  selectHasAccountOrTokenSpendableBalance(state, accountKey, tokenContract);

export function AccountDetailActionButtons({ accountKey, tokenContract }: AssetProps) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const assetSymbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const tokenSymbol = useSelector((state) =>
    selectAccountTokenSymbol(state, accountKey, tokenContract),
  );
  const canSend = useSelector((state) =>
    selectHasAccountOrTokenSpendableBalance(state, accountKey, tokenContract),
  );
  // An account that is only watched has no key here to sign with.
  const isWatched = useSelector(
    (state) =>
      selectAccountByKey(state, accountKey)?.deviceState === PORTFOLIO_TRACKER_DEVICE_STATE,
  );
  const payload = { location: 'accountDetail', assetSymbol, tokenSymbol, tokenContract } as const;
  const send = () => {
    analytics.report({ type: events.sendFlowEnteredEvent.name, payload });
    navigation.navigate(RootStackRoutes.SendStack, {
      screen: SendStackRoutes.SendOutputs,
      params: { accountKey, tokenContract },
    });
  };
  const receive = () => {
    analytics.report({ type: events.receiveFlowEnteredEvent.name, payload });
    navigation.navigate(RootStackRoutes.ReceiveStack, {
      screen: ReceiveStackRoutes.ReceiveAddress,
      params: { accountKey, tokenContract, closeActionType: 'back' },
    });
  };
  return (
    <ButtonPair>
      {!isWatched && (
        <Button
          isFullWidth
          iconLeft="arrowLineUp"
          isDisabled={!canSend}
          onPress={send}
          testID="@account-detail/send"
        >
          <Translation id="moduleAccounts.accountDetail.send" />
        </Button>
      )}
      <Button
        isFullWidth
        intent="neutral"
        priority="secondary"
        iconLeft="arrowLineDown"
        onPress={receive}
        testID="@account-detail/receive"
      >
        <Translation id="moduleAccounts.accountDetail.receive" />
      </Button>
    </ButtonPair>
  );
}
