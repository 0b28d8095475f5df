import { useNavigation } from '@react-navigation/native';
import {
  selectWalletAssetAccounts,
  selectWalletAssetHasSpendableBalance,
} from '@velto-common/assets';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice } from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import { Button, ButtonPair } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { ReceiveStackRoutes, RootStackRoutes, SendStackRoutes } from '@velto-native/navigation';
import { useAssetRoute } from './useAssetRoute';

function useSend() {
  const navigation = useNavigation();
  const { tokenContract, assetKey } = useAssetRoute();
  const accounts = useSelector((state) => selectWalletAssetAccounts(state, assetKey));
  const isSpendable = useSelector((state) => selectWalletAssetHasSpendableBalance(state, assetKey));
  const isTracker = useSelector(selectIsPortfolioTrackerDevice);
  const send = () => {
    const [account] = accounts;
    navigation.navigate(
      RootStackRoutes.SendStack,
      account && accounts.length === 1
        ? {
            screen: SendStackRoutes.SendOutputs,
            params: { accountKey: account.key, tokenContract },
          }
        : { screen: SendStackRoutes.SendAccounts },
    );
  };
  return { canSend: !isTracker && isSpendable, send };
}

function useReceive() {
  const navigation = useNavigation();
  const { tokenContract, assetKey } = useAssetRoute();
  const accounts = useSelector((state) => selectWalletAssetAccounts(state, assetKey));
  const isCompromised = useSelector(selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice);
  const receive = () => {
    const [account] = accounts;
    navigation.navigate(
      RootStackRoutes.ReceiveStack,
      account && accounts.length === 1
        ? {
            screen: ReceiveStackRoutes.ReceiveAddress,
            params: { accountKey: account.key, tokenContract, closeActionType: 'back' },
          }
        : { screen: ReceiveStackRoutes.ReceiveAccounts },
    );
  };
  return { canReceive: !isCompromised, receive };
}

/** With one account there is nothing to choose. */
export function useAssetActions() {
  const { canSend, send } = useSend();
  const { canReceive, receive } = useReceive();
  if (!canSend && !canReceive) return undefined;
  return (
    <ButtonPair>
      {canSend && (
        <Button isFullWidth iconLeft="arrowLineUp" onPress={send} testID="@asset/send">
          <Translation id="moduleHome.buttons.send" />
        </Button>
      )}
      {canReceive && (
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          iconLeft="arrowLineDown"
          onPress={receive}
          testID="@asset/receive"
        >
          <Translation id="moduleHome.buttons.receive" />
        </Button>
      )}
    </ButtonPair>
  );
}
