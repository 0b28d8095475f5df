// The accounts that hold an asset, in a sheet that every part of the screen can open.
import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectWalletAssetAccounts } from '@velto-common/assets';
import { useSelector, useServices } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { AssetAccountListItem } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  BottomSheetModal,
  type BottomSheetModalProps,
  RowsCard,
  useBottomSheetModal,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { AccountDetailStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { createContext, type ReactNode, useContext } from 'react';
import { useAssetRoute } from './useAssetRoute';

type AccountListItemProps = {
  accountKey: AccountKey;
  contractAddress?: string;
  onAccountPress?: (accountKey: AccountKey) => void;
};

export function AssetDetailAccountListItem({
  accountKey,
  contractAddress,
  onAccountPress,
}: AccountListItemProps) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  if (!account) return null;
  return (
    <AssetAccountListItem
      account={account}
      contractAddress={contractAddress}
      onPress={onAccountPress && (() => onAccountPress(accountKey))}
    />
  );
}

type AccountsSheetProps = Pick<BottomSheetModalProps, 'ref'> & {
  title: ReactNode;
  accountKeys: readonly AccountKey[];
  onAccountPress?: (accountKey: AccountKey) => void;
};

export function AccountsSheet({ title, accountKeys, onAccountPress, ref }: AccountsSheetProps) {
  const { tokenContract } = useAssetRoute();
  return (
    <BottomSheetModal ref={ref} title={title}>
      <RowsCard testID="@asset/accounts-sheet">
        {accountKeys.map((accountKey) => (
          <AssetDetailAccountListItem
            key={accountKey}
            accountKey={accountKey}
            contractAddress={tokenContract}
            onAccountPress={onAccountPress}
          />
        ))}
      </RowsCard>
    </BottomSheetModal>
  );
}

const OpenAccountsContext = createContext<(() => void) | null>(null);

export function useOpenAssetDetailAccounts(): () => void {
  const open = useContext(OpenAccountsContext);
  if (!open)
    throw new Error(
      'useOpenAssetDetailAccounts must be used within AssetDetailAccountsBottomSheetProvider',
    );
  return open;
}

export function AssetDetailAccountsBottomSheetProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const { networkSymbol, tokenContract, assetKey } = useAssetRoute();
  const accounts = useSelector((state) => selectWalletAssetAccounts(state, assetKey));
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const openAccount = (accountKey: AccountKey) => {
    closeModal();
    analytics.report({
      type: events.navigateFlowEvent.name,
      payload: { action: 'navigate', type: 'account', from: 'asset-detail', networkSymbol },
    });
    navigation.navigate(RootStackRoutes.AccountDetailStack, {
      screen: AccountDetailStackRoutes.AccountDetail,
      params: { accountKey, tokenContract, closeActionType: 'back' },
    });
  };
  return (
    <OpenAccountsContext value={openModal}>
      {children}
      <AccountsSheet
        ref={bottomSheetRef}
        title={<Translation id="moduleAssets.assetDetailScreen.accountsSheet.title" />}
        accountKeys={accounts.map(({ key }) => key)}
        onAccountPress={openAccount}
      />
    </OpenAccountsContext>
  );
}
