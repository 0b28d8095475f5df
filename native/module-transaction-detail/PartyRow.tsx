import { useSelector } from '@velto-common/redux-utils';
import type { AccountTransaction } from '@velto-common/wallet-types';
import {
  BottomSheetModal,
  Box,
  Card,
  HStack,
  Text,
  TextButton,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { ClipboardCopyMenu, CopyButton } from '@velto-native/forms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { selectPaidAddressLabel } from '@velto-native/transactions';
import type { Party } from './parties';

const TEXTS = 'transactions.TransactionDetailScreen.addressesSheet';

export const ChangeAddressesHeader = ({ addressesCount }: { addressesCount: number }) => (
  <HStack alignItems="center" spacing="sp8">
    <Icon name="change" size="medium" color="contentSecondary" />
    <Text variant="body-sm" color="contentSecondary" style={{ flexShrink: 1 }}>
      <Translation id={`${TEXTS}.changeAddresses`} values={{ count: addressesCount }} />
    </Text>
  </HStack>
);

type OfPayment = { transaction: AccountTransaction; canCopy: boolean };

function WholeAddress({
  address,
  transaction,
  canCopy,
  testID,
}: OfPayment & { address: string; testID?: string }) {
  const label = useSelector((state) => selectPaidAddressLabel(state, transaction, address));
  const grid = (
    <VStack spacing="sp8">
      {label !== '' && <Text testID="@transaction-detail/label">{label}</Text>}
      <AddressGrid address={address} variant="body-md-strong" testID={testID} />
    </VStack>
  );
  if (!canCopy) return grid;
  return (
    <HStack alignItems="flex-start" justifyContent="space-between" spacing="sp12">
      <Box flexShrink={1}>
        <ClipboardCopyMenu value={address}>{grid}</ClipboardCopyMenu>
      </Box>
      <CopyButton value={address} />
    </HStack>
  );
}

const AddressCards = ({ addresses, ...payment }: OfPayment & { addresses: readonly string[] }) =>
  addresses.map((address) => (
    <Card key={address} noShadow borderColor="borderNeutral">
      <WholeAddress address={address} {...payment} />
    </Card>
  ));

/** The first address whole, and a sheet with all of them. */
export function PartyRow({ party, ...payment }: OfPayment & { party: Party }) {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const { kind, addresses, changeAddresses } = party;
  const [first = ''] = addresses;
  return (
    <VStack padding="sp16" spacing="sp8">
      <Text variant="body-sm" color="contentSecondary">
        <Translation id={`transactions.detail.${kind}`} />
      </Text>
      <WholeAddress address={first} {...payment} testID="@transaction-detail/address" />
      {addresses.length + changeAddresses.length > 1 && (
        <>
          <TextButton size="small" onPress={openModal} testID="@transaction-detail/addresses">
            {addresses.length > 1 ? (
              <Translation id={`${TEXTS}.open`} values={{ count: addresses.length }} />
            ) : (
              <Translation id={`${TEXTS}.openChange`} />
            )}
          </TextButton>
          <BottomSheetModal ref={bottomSheetRef} title={<Translation id={`${TEXTS}.title`} />}>
            <VStack spacing="sp12">
              <AddressCards addresses={addresses} {...payment} />
              {changeAddresses.length > 0 && (
                <>
                  <ChangeAddressesHeader addressesCount={changeAddresses.length} />
                  <AddressCards addresses={changeAddresses} {...payment} />
                </>
              )}
            </VStack>
          </BottomSheetModal>
        </>
      )}
    </VStack>
  );
}
