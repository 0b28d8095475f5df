import { useNavigation } from '@react-navigation/native';
import { selectIsAccountUtxoBased } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { IconButton } from '@velto-native/atoms';
import { useTranslate } from '@velto-native/intl';
import { ReceiveStackRoutes, RootStackRoutes } from '@velto-native/navigation';

type ReceiveAddressListButtonProps = { accountKey: AccountKey; tokenContract?: string };

/** For accounts that have more than one address. */
export function ReceiveAddressListButton({
  accountKey,
  tokenContract,
}: ReceiveAddressListButtonProps) {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const isUtxoBased = useSelector((state) => selectIsAccountUtxoBased(state, accountKey));
  if (!isUtxoBased || tokenContract) return null;
  return (
    <IconButton
      iconName="listBullets"
      intent="neutral"
      priority="secondary"
      size="medium"
      accessibilityLabel={translate('moduleReceive.addressList.openButtonAccessibilityLabel')}
      onPress={() =>
        navigation.navigate(RootStackRoutes.ReceiveStack, {
          screen: ReceiveStackRoutes.ReceiveAddressList,
          params: { accountKey },
        })
      }
      testID="@receive/address-list/open-button"
    />
  );
}
