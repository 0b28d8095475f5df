import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { isAddressOfAccount, selectIsReceivingBlocked } from '@velto-common/receive';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { chooseReceiveAccountThunk, type TradingReceiveAddress } from '@velto-common/trading';
import { AccountLabel } from '@velto-native/accounts';
import {
  BannerInline,
  HStack,
  PressableOpacity,
  RowsCard,
  SectionHeader,
  VStack,
} from '@velto-native/atoms';
import { AddressFormatter } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  Screen,
  ScreenHeader,
  type TradingStackParamList,
  type TradingStackRoutes,
} from '@velto-native/navigation';
import type { ReactNode } from 'react';

/** The user needs no more to choose from; the fresh addresses beyond are no different. */
const SHOWN_FRESH = 5;
const SHOWN_USED = 20;

type AddressesProps = {
  title: ReactNode;
  addresses: readonly TradingReceiveAddress[];
  onSelect: (address: TradingReceiveAddress) => void;
};

const Addresses = ({ title, addresses, onSelect }: AddressesProps) =>
  addresses.length > 0 && (
    <VStack spacing="sp8">
      <SectionHeader title={title} />
      <RowsCard>
        {addresses.map((one) => (
          <PressableOpacity
            key={one.path}
            accessibilityRole="button"
            onPress={() => onSelect(one)}
            testID={`@trading/address/${one.path}`}
          >
            <HStack alignItems="center" spacing="sp12" padding="sp16">
              <VStack flex={1}>
                <AddressFormatter value={one.address} />
              </VStack>
              <Icon name="caretRight" size="medium" color="contentSecondary" />
            </HStack>
          </PressableOpacity>
        ))}
      </RowsCard>
    </VStack>
  );

/** Accounts with many addresses offer only those that follow from their key. */
export function TradingReceiveAddressPickerScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.TradingReceiveAddressPicker>>();
  const { accountKey, tradingType } = params;
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const isBlocked = useSelector((state) => selectIsReceivingBlocked(state, accountKey));
  if (!account) return null;
  const { unused = [], used = [] } = account.addresses ?? {};
  const candidates = {
    fresh: unused.slice(0, SHOWN_FRESH),
    used: used.slice(-SHOWN_USED).reverse(),
  };
  const isOwn = (one: TradingReceiveAddress) => isAddressOfAccount(account, one);
  const fresh = candidates.fresh.filter(isOwn);
  const known = candidates.used.filter(isOwn);
  const isServerLying =
    fresh.length + known.length < candidates.fresh.length + candidates.used.length;
  const choose = ({ path, address }: TradingReceiveAddress) => {
    const type = tradingType === 'exchange' ? 'exchange' : 'buy';
    dispatch(chooseReceiveAccountThunk({ accountKey, address: { path, address }, type }));
    // The form lies below both pickers.
    navigation.getParent()?.goBack();
  };
  return (
    <Screen
      header={
        <ScreenHeader
          closeActionType="back"
          title={<Translation id="moduleTrading.pickers.address" />}
        />
      }
    >
      <VStack spacing="sp24">
        <HStack paddingHorizontal="sp16">
          <AccountLabel account={account} variant="body-md-strong" showAccountTypeBadge />
        </HStack>
        {isBlocked && (
          <BannerInline
            intent="critical"
            title={<Translation id="moduleReceive.deviceCompromisedScreen.title" />}
          />
        )}
        {isServerLying && (
          <BannerInline
            intent="critical"
            title={<Translation id="moduleTrading.pickers.foreignAddress" />}
          />
        )}
        {!isBlocked && (
          <>
            <Addresses
              title={<Translation id="moduleTrading.pickers.freshAddress" />}
              addresses={fresh}
              onSelect={choose}
            />
            <Addresses
              title={<Translation id="moduleTrading.pickers.usedAddress" />}
              addresses={known}
              onSelect={choose}
            />
          </>
        )}
      </VStack>
    </Screen>
  );
}
