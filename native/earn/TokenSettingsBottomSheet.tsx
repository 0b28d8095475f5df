import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  DefinitionType,
  TokenManagementAction,
  tokenDefinitionsActions,
} from '@velto-common/token-definitions';
import { getNetwork } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import { selectAssetTabOfAccountToken } from '@velto-native/accounts';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  Card,
  Text,
  TouchableSwitchRow,
  VStack,
} from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { ClipboardCopyMenu, CopyButton } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { AccountDetailStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { TokenName } from '@velto-native/tokens';
import type { ReactNode, Ref } from 'react';
import { useWrappingEntries } from './useWrappingEntries';

type DetailRowProps = { label: ReactNode; children?: ReactNode };

export const DetailRow = ({ label, children }: DetailRowProps) => (
  <VStack spacing="sp4">
    <Text variant="body-sm-strong">{label}</Text>
    {children}
  </VStack>
);

type AssetProps = { accountKey: AccountKey; tokenContract?: string };

/** Shares in vaults are listed apart, whether they are shown or hidden. */
function selectIsTokenShown(state: RootState, { accountKey, tokenContract }: AssetProps): boolean {
  return (
    !tokenContract || selectAssetTabOfAccountToken(state, accountKey, tokenContract) !== 'hidden'
  );
}

function VisibilitySwitch({ accountKey, tokenContract }: AssetProps) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const symbol = useSelector((state) => selectAccountByKey(state, accountKey)?.symbol);
  const isShown = useSelector((state) => selectIsTokenShown(state, { accountKey, tokenContract }));
  const change = (shallBeShown: boolean) => {
    if (!symbol || !tokenContract) return;
    dispatch(
      tokenDefinitionsActions.setTokenStatus({
        symbol,
        type: DefinitionType.COIN,
        contractAddress: tokenContract,
        status: shallBeShown ? TokenManagementAction.SHOW : TokenManagementAction.HIDE,
      }),
    );
  };
  return (
    <Card noShadow borderColor="borderNeutral">
      <TouchableSwitchRow
        icon="eye"
        isChecked={isShown}
        onChange={change}
        text={translate('earn.tokenSettings.visibility')}
        description={translate('earn.tokenSettings.visibilityDescription')}
        testID="@token-settings/visibility"
      />
    </Card>
  );
}

type TokenSettingsBottomSheetProps = AssetProps & {
  ref?: Ref<BottomSheetHandle>;
  /** Called before the sheet leads to another screen. */
  onNavigateAway?: () => void;
};

/** For an account with tokens or stakes, or one token of it. */
export function TokenSettingsBottomSheet({
  ref,
  accountKey,
  tokenContract,
  onNavigateAway,
}: TokenSettingsBottomSheetProps) {
  const navigation = useNavigation();
  const symbol = useSelector((state) => selectAccountByKey(state, accountKey)?.symbol);
  const wrappingEntries = useWrappingEntries({ accountKey, tokenContract, onNavigateAway });
  if (!symbol) return null;
  const openAccountSettings = () => {
    onNavigateAway?.();
    navigation.navigate(RootStackRoutes.AccountDetailStack, {
      screen: AccountDetailStackRoutes.AccountSettings,
      params: { accountKey },
    });
  };
  return (
    <BottomSheetModal
      ref={ref}
      title={
        <Translation id={`earn.tokenSettings.${tokenContract ? 'tokenTitle' : 'accountTitle'}`} />
      }
      testID="@token-settings"
    >
      <VStack spacing="sp24">
        {tokenContract && (
          <>
            <DetailRow label={<Translation id="earn.tokenSettings.token" />}>
              <TokenName networkSymbol={symbol} contractAddress={tokenContract} />
            </DetailRow>
            <DetailRow label={<Translation id="earn.tokenSettings.network" />}>
              <Text>{getNetwork(symbol).name}</Text>
            </DetailRow>
            <DetailRow label={<Translation id="earn.tokenSettings.contract" />}>
              <ClipboardCopyMenu value={tokenContract}>
                <AddressGrid address={tokenContract} variant="body-md-strong" />
              </ClipboardCopyMenu>
              <CopyButton value={tokenContract} />
            </DetailRow>
            <VisibilitySwitch accountKey={accountKey} tokenContract={tokenContract} />
          </>
        )}
        {wrappingEntries}
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          iconLeft="gear"
          onPress={openAccountSettings}
          testID="@token-settings/account-settings"
        >
          <Translation id="earn.tokenSettings.accountSettings" />
        </Button>
      </VStack>
    </BottomSheetModal>
  );
}
