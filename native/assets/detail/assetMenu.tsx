// What else there is to know of an asset, and to do with it.

import { useNavigation } from '@react-navigation/native';
import { COPY_TO_CLIPBOARD_TYPE_BY_ADDRESS_TYPE } from '@velto-common/analytics';
import {
  selectAssetTokenInfo,
  selectWalletAssetExplorerUrl,
  selectWalletAssetKey,
  selectWalletAssetSignVerifyAccounts,
} from '@velto-common/assets';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { selectIsReceivingBlocked } from '@velto-common/receive';
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import { isWalletConnectSupportedNetwork } from '@velto-common/walletconnect';
import {
  BottomSheetModal,
  type BottomSheetModalProps,
  Divider,
  HStack,
  PressableOpacity,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { selectIsAppConnectionAvailable } from '@velto-native/device';
import { CopyButton } from '@velto-native/forms';
import { Icon, type IconName, NetworkIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { useOpenLink } from '@velto-native/link';
import { RootStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import type { ReactNode } from 'react';
import type { AssetReference } from '../price/assetTicker';
import { AccountsSheet } from './accountsSheet';
import { useAssetReports } from './useAssetReports';
import { useAssetRoute } from './useAssetRoute';

const AssetSettingsNetworkSection = ({ networkSymbol }: { networkSymbol: NetworkSymbol }) => (
  <HStack alignItems="center" justifyContent="space-between" flexWrap="wrap" spacing="sp12">
    <Text color="contentSecondary">
      <Translation id="moduleAssets.assetDetailScreen.settings.network" />
    </Text>
    <HStack alignItems="center" spacing="sp8">
      <Text>{getNetwork(networkSymbol).name}</Text>
      <NetworkIcon symbol={networkSymbol} size={20} />
    </HStack>
  </HStack>
);

/** From edge to edge of the sheet. */
const AssetSettingsDivider = () => <Divider style={{ flex: 0, marginHorizontal: -16 }} />;

type AddressType = keyof typeof COPY_TO_CLIPBOARD_TYPE_BY_ADDRESS_TYPE;
type OnCopy = ReturnType<typeof useAssetReports>['copied'];

const AssetDetailAddressField = ({
  label,
  value,
  addressType,
  onCopy,
}: {
  label: ReactNode;
  value: string;
  addressType: AddressType;
  onCopy: OnCopy;
}) => (
  <VStack spacing="sp4" testID={`@asset/${addressType}`}>
    <Text variant="body-sm" color="contentSecondary">
      {label}
    </Text>
    <HStack alignItems="center" spacing="sp12">
      <Text selectable style={{ flex: 1 }}>
        {value}
      </Text>
      <CopyButton
        value={value}
        onCopy={() => onCopy(COPY_TO_CLIPBOARD_TYPE_BY_ADDRESS_TYPE[addressType])}
      />
    </HStack>
  </VStack>
);

function AssetSettingsTokenDetailsSection({
  networkSymbol,
  tokenContract,
  onCopy,
}: AssetReference & { onCopy: OnCopy }) {
  const token = useSelector((state) => selectAssetTokenInfo(state, networkSymbol, tokenContract));
  if (!token) return null;
  if (!token.policyId)
    return (
      <AssetDetailAddressField
        label={<Translation id="moduleAccountManagement.tokenSettings.contractAddress" />}
        value={token.contract}
        addressType="contract"
        onCopy={onCopy}
      />
    );
  return (
    <>
      {token.fingerprint && (
        <AssetDetailAddressField
          label={<Translation id="transactionManagement.review.outputs.cardanoFingerprintLabel" />}
          value={token.fingerprint}
          addressType="fingerprint"
          onCopy={onCopy}
        />
      )}
      <AssetDetailAddressField
        label={<Translation id="moduleAssets.assetDetailScreen.settings.policyId" />}
        value={token.policyId}
        addressType="policyId"
        onCopy={onCopy}
      />
    </>
  );
}

type AssetSettingsActionProps = {
  iconName: IconName;
  label: ReactNode;
  onPress: () => void;
  rightContent?: ReactNode;
  testID?: string;
};

const AssetSettingsAction = ({
  iconName,
  label,
  onPress,
  rightContent,
  testID,
}: AssetSettingsActionProps) => (
  <PressableOpacity accessibilityRole="button" onPress={onPress} testID={testID}>
    <HStack alignItems="center" spacing="sp12" style={{ minHeight: 44 }}>
      <Icon name={iconName} size="medium" />
      <Text style={{ flex: 1 }}>{label}</Text>
      {rightContent}
    </HStack>
  </PressableOpacity>
);

type MenuActionProps = AssetReference & { onClose: () => void };

type SignAndVerifyProps = MenuActionProps & {
  onOpenSignAndVerifyAccounts: () => void;
  onAccountPress: (accountKey: AccountKey) => void;
};

function AssetSettingsSignAndVerifyAction({
  networkSymbol,
  tokenContract,
  onOpenSignAndVerifyAccounts,
  onAccountPress,
  onClose,
}: SignAndVerifyProps) {
  const accounts = useSelector((state) =>
    selectWalletAssetSignVerifyAccounts(
      state,
      selectWalletAssetKey(state, networkSymbol, tokenContract),
    ),
  );
  const isTracker = useSelector(selectIsPortfolioTrackerDevice);
  const isBlocked = useSelector((state) => selectIsReceivingBlocked(state));
  const [account] = accounts;
  if (!account || isTracker || isBlocked) return null;
  const open = () => {
    onClose();
    if (accounts.length > 1) onOpenSignAndVerifyAccounts();
    else onAccountPress(account.key);
  };
  return (
    <AssetSettingsAction
      iconName="shieldWarning"
      label={<Translation id="moduleAccountManagement.accountSettingsScreen.signAndVerify.title" />}
      onPress={open}
      testID="@asset/sign-and-verify"
    />
  );
}

type WalletConnectProps = Pick<AssetReference, 'networkSymbol'> & { onPress: () => void };

function AssetSettingsWalletConnectAction({ networkSymbol, onPress }: WalletConnectProps) {
  const isAvailable = useSelector(selectIsAppConnectionAvailable);
  if (!isAvailable || !isWalletConnectSupportedNetwork(networkSymbol)) return null;
  return (
    <AssetSettingsAction
      iconName="walletConnect"
      label={<Translation id="moduleConnectPopup.walletConnect.title" />}
      onPress={onPress}
      testID="@asset/walletconnect"
    />
  );
}

function AssetSettingsExplorerAction({
  networkSymbol,
  tokenContract,
  onClose,
  onOpen,
}: MenuActionProps & { onOpen: () => void }) {
  const openLink = useOpenLink();
  const url = useSelector((state) =>
    selectWalletAssetExplorerUrl(state, selectWalletAssetKey(state, networkSymbol, tokenContract)),
  );
  if (!url) return null;
  return (
    <>
      <AssetSettingsDivider />
      <AssetSettingsAction
        iconName="arrowUpRight"
        label={<Translation id="moduleAssets.assetDetailScreen.settings.viewInExplorer" />}
        onPress={() => {
          onClose();
          onOpen();
          openLink(url);
        }}
        testID="@asset/explorer"
      />
    </>
  );
}

type AssetMenuProps = Pick<BottomSheetModalProps, 'ref'> & { onClose: () => void };

/** A sheet lies above all screens, so that nothing in it can navigate by itself. */
export function AssetMenu({ ref, onClose }: AssetMenuProps) {
  const navigation = useNavigation();
  const { networkSymbol, tokenContract, assetKey } = useAssetRoute();
  const asset = { networkSymbol, tokenContract };
  const { copied, explorerOpened } = useAssetReports();
  const signers = useSelector((state) => selectWalletAssetSignVerifyAccounts(state, assetKey));
  const signerSheet = useBottomSheetModal();
  const sign = (accountKey: AccountKey) =>
    navigation.navigate(RootStackRoutes.SignAndVerify, { accountKey });
  return (
    <>
      <BottomSheetModal
        ref={ref}
        title={<Translation id="moduleAssets.assetDetailScreen.settings.title" />}
      >
        <VStack spacing="sp16" testID="@asset/menu-content">
          <AssetSettingsNetworkSection networkSymbol={networkSymbol} />
          <AssetSettingsTokenDetailsSection {...asset} onCopy={copied} />
          <AssetSettingsSignAndVerifyAction
            {...asset}
            onClose={onClose}
            onOpenSignAndVerifyAccounts={signerSheet.openModal}
            onAccountPress={sign}
          />
          <AssetSettingsWalletConnectAction
            networkSymbol={networkSymbol}
            onPress={() => {
              onClose();
              navigation.navigate(RootStackRoutes.WalletConnectPair);
            }}
          />
          <AssetSettingsExplorerAction {...asset} onClose={onClose} onOpen={explorerOpened} />
        </VStack>
      </BottomSheetModal>
      <AccountsSheet
        ref={signerSheet.bottomSheetRef}
        title={<Translation id="moduleAssets.assetDetailScreen.settings.chooseAccount" />}
        accountKeys={signers.map(({ key }) => key)}
        onAccountPress={(accountKey) => {
          signerSheet.closeModal();
          sign(accountKey);
        }}
      />
    </>
  );
}
