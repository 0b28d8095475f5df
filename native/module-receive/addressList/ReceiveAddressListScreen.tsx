import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { selectCurrentFreshAddress } from '@velto-common/receive';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { parseAccountKey } from '@velto-common/wallet-utils';
import { AccountLabel, AddressLabel, MissingAccount } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Badge, Box, Button, HStack, PressableOpacity, Text, VStack } from '@velto-native/atoms';
import { AddressFormatter } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  type ReceiveStackParamList,
  ReceiveStackRoutes,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { useNativeStyles } from '@velto-native/theme';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { type ReceiveAddress, selectReceiveAddresses } from '../accountAddresses';
import { addReceiveAddressThunk, selectCanAddReceiveAddress } from '../receiveCommands';
import { AddressUse } from './AddressUse';

export const RECEIVE_ADDRESS_LIST_SEPARATOR_HEIGHT = 1;

type ReceiveAddressListHeaderProps = { accountKey: AccountKey; rightIcon?: ReactNode };

export function ReceiveAddressListHeader({ accountKey, rightIcon }: ReceiveAddressListHeaderProps) {
  return (
    <ScreenHeader
      closeActionType="back"
      rightIcon={rightIcon}
      customContent={
        <VStack alignItems="center">
          <Text variant="body-md-strong" numberOfLines={1}>
            <Translation id="moduleReceive.addressList.title" />
          </Text>
          <AccountLabel
            {...parseAccountKey(accountKey)}
            variant="body-md-strong"
            color="contentSecondary"
            numberOfLines={1}
          />
        </VStack>
      }
    />
  );
}

export function ReceiveAddressListSeparator() {
  const { colors, spacings } = useNativeStyles().utils;
  return (
    <View
      style={{
        marginHorizontal: spacings.sp16,
        borderBottomWidth: RECEIVE_ADDRESS_LIST_SEPARATOR_HEIGHT,
        borderColor: colors.borderNeutral,
      }}
    />
  );
}

type RowProps = {
  item: ReceiveAddress;
  accountKey: AccountKey;
  isFresh: boolean;
  onOpen: (item: ReceiveAddress) => void;
};

const AddressRow = memo(function AddressRow({ item, accountKey, isFresh, onOpen }: RowProps) {
  const { networkSymbol, deviceStaticSessionId } = parseAccountKey(accountKey);
  return (
    <PressableOpacity
      accessibilityRole="button"
      onPress={() => onOpen(item)}
      testID={`@receive/address-list/${item.path}`}
    >
      <HStack alignItems="center" spacing="sp12" padding="sp16">
        <VStack flex={1} spacing="sp4">
          <AddressLabel
            address={item.address}
            deviceStaticSessionId={deviceStaticSessionId}
            variant="body-md-strong"
          />
          <AddressFormatter value={item.address} variant="body-sm-strong" />
          <HStack spacing="sp8" alignItems="center" flexWrap="wrap">
            {isFresh && (
              <Badge
                size="small"
                intent="brand"
                label={<Translation id="moduleReceive.addressList.fresh" />}
              />
            )}
            <AddressUse address={item} symbol={networkSymbol} />
          </HStack>
        </VStack>
        <Icon name="caretRight" size="medium" color="contentSecondary" />
      </HStack>
    </PressableOpacity>
  );
});

export function ReceiveAddressListScreen() {
  const { params } =
    useRoute<RouteProp<ReceiveStackParamList, ReceiveStackRoutes.ReceiveAddressList>>();
  const { accountKey } = params;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const addresses = useSelector((state) => selectReceiveAddresses(state, accountKey));
  const freshPath = useSelector((state) => selectCurrentFreshAddress(state, accountKey)?.path);
  const canAdd = useSelector((state) => selectCanAddReceiveAddress(state, accountKey));
  if (!symbol)
    return (
      <Screen isScrollable={false} header={<ScreenHeader />}>
        <MissingAccount />
      </Screen>
    );

  // An address that was paid to since it was offered is new no more.
  const isFresh = ({ path, transfers }: ReceiveAddress) => path === freshPath && transfers === 0;
  const open = (address: ReceiveAddress) => {
    if (isFresh(address)) return navigation.goBack(); // it stands on the screen before
    analytics.report({ type: events.receiveOpenNonFreshAddressEvent.name });
    navigation.navigate(RootStackRoutes.ReceiveStack, {
      screen: ReceiveStackRoutes.ReceiveAddressDetail,
      params: { accountKey, addressPath: address.path },
    });
  };
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      header={<ReceiveAddressListHeader accountKey={accountKey} />}
      footer={
        <VStack spacing="sp8" paddingTop="sp12">
          {!canAdd && (
            <Text variant="body-sm" color="contentSecondary" textAlign="center">
              <Translation id="moduleReceive.addressList.noMore" />
            </Text>
          )}
          <Button
            isFullWidth
            intent="neutral"
            priority="secondary"
            iconLeft="plus"
            isDisabled={!canAdd}
            onPress={() => dispatch(addReceiveAddressThunk({ accountKey }))}
            testID="@receive/address-list/add"
          >
            <Translation id="moduleReceive.addressList.add" />
          </Button>
        </VStack>
      }
    >
      <FlashList
        data={addresses}
        extraData={freshPath}
        keyExtractor={({ path }) => path}
        ItemSeparatorComponent={ReceiveAddressListSeparator}
        renderItem={({ item }) => (
          <AddressRow item={item} accountKey={accountKey} isFresh={isFresh(item)} onOpen={open} />
        )}
        ListFooterComponent={<Box style={{ height: 16 }} />}
      />
    </Screen>
  );
}
