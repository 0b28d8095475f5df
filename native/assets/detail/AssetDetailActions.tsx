import { useNavigation } from '@react-navigation/native';
import {
  selectWalletAssetAccounts,
  selectWalletAssetHasSpendableBalance,
} from '@velto-common/assets';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice } from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { Button, ButtonPair, useBottomSheetModal } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { ReceiveStackRoutes, RootStackRoutes, SendStackRoutes } from '@velto-native/navigation';
import { useState } from 'react';
import { AccountsSheet } from './accountsSheet';
import { useAssetRoute } from './useAssetRoute';

type Way = 'send' | 'receive';

/** With one account there is nothing to choose. */
export function useAssetActions() {
  const navigation = useNavigation();
  const { tokenContract, assetKey } = useAssetRoute();
  const accounts = useSelector((state) => selectWalletAssetAccounts(state, assetKey));
  const isSpendable = useSelector((state) => selectWalletAssetHasSpendableBalance(state, assetKey));
  const isTracker = useSelector(selectIsPortfolioTrackerDevice);
  const isCompromised = useSelector(selectHasFirmwareAuthenticityCheckHardFailedForSelectedDevice);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const [wanted, setWanted] = useState<Way>('send');

  const go = (way: Way, accountKey: AccountKey) => {
    const params = { accountKey, tokenContract };
    if (way === 'send')
      navigation.navigate(RootStackRoutes.SendStack, {
        screen: SendStackRoutes.SendOutputs,
        params,
      });
    else
      navigation.navigate(RootStackRoutes.ReceiveStack, {
        screen: ReceiveStackRoutes.ReceiveAddress,
        params: { ...params, closeActionType: 'back' },
      });
  };
  const start = (way: Way) => {
    const [account] = accounts;
    if (account && accounts.length === 1) go(way, account.key);
    else if (account) {
      setWanted(way);
      openModal();
    } else
      navigation.navigate(RootStackRoutes.ReceiveStack, {
        screen: ReceiveStackRoutes.ReceiveAccounts,
      });
  };

  const canSend = !isTracker && isSpendable;
  if (!canSend && isCompromised) return undefined;
  return (
    <>
      <ButtonPair>
        {canSend && (
          <Button
            isFullWidth
            iconLeft="arrowLineUp"
            onPress={() => start('send')}
            testID="@asset/send"
          >
            <Translation id="moduleHome.buttons.send" />
          </Button>
        )}
        {!isCompromised && (
          <Button
            isFullWidth
            intent="neutral"
            priority="secondary"
            iconLeft="arrowLineDown"
            onPress={() => start('receive')}
            testID="@asset/receive"
          >
            <Translation id="moduleHome.buttons.receive" />
          </Button>
        )}
      </ButtonPair>
      <AccountsSheet
        ref={bottomSheetRef}
        title={<Translation id="moduleAssets.assetDetailScreen.settings.chooseAccount" />}
        accountKeys={accounts.map(({ key }) => key)}
        onAccountPress={(accountKey) => {
          closeModal();
          go(wanted, accountKey);
        }}
      />
    </>
  );
}
