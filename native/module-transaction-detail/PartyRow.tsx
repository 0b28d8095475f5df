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

type CopyableProps = { canCopy: boolean };

function WholeAddress({
  address,
  canCopy,
  testID,
}: CopyableProps & { address: string; testID?: string }) {
  const grid = <AddressGrid address={address} variant="body-md-strong" testID={testID} />;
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

const AddressCards = ({ addresses, canCopy }: CopyableProps & { addresses: readonly string[] }) =>
  addresses.map((address) => (
    <Card key={address} noShadow borderColor="borderNeutral">
      <WholeAddress address={address} canCopy={canCopy} />
    </Card>
  ));

/** The first address whole, and a sheet with all of them. */
export function PartyRow({ party, canCopy }: CopyableProps & { party: Party }) {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const { kind, addresses, changeAddresses } = party;
  const [first = ''] = addresses;
  return (
    <VStack padding="sp16" spacing="sp8">
      <Text variant="body-sm" color="contentSecondary">
        <Translation id={`transactions.detail.${kind}`} />
      </Text>
      <WholeAddress address={first} canCopy={canCopy} testID="@transaction-detail/address" />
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
              <AddressCards addresses={addresses} canCopy={canCopy} />
              {changeAddresses.length > 0 && (
                <>
                  <ChangeAddressesHeader addressesCount={changeAddresses.length} />
                  <AddressCards addresses={changeAddresses} canCopy={canCopy} />
                </>
              )}
            </VStack>
          </BottomSheetModal>
        </>
      )}
    </VStack>
  );
}
