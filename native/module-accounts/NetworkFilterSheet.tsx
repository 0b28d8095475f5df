/*
 * Lets the user tick the networks whose accounts the list shows. The sheet holds no choice of its
 * own: a tap goes to the parent through onToggle, and the new choice comes back as chosen. The
 * list behind it therefore changes with each tap, and the button at the bottom merely closes the
 * sheet.
 */
import { useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { selectAccountsListNetworks } from '@velto-native/accounts';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  ListRow,
  PressableOpacity,
  RowsCard,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { TokenIcon } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';
import type { Ref } from 'react';

type NetworkFilterSheetProps = {
  ref: Ref<BottomSheetHandle>;
  /**
   * Expected to be a subset of the networks offered here; useNetworkFilter sees to that by
   * dropping the ones no longer listed.
   */
  chosen: readonly NetworkSymbol[];
  onToggle: (symbol: NetworkSymbol) => void;
  onClose: () => void;
};

export function NetworkFilterSheet({ ref, chosen, onToggle, onClose }: NetworkFilterSheetProps) {
  // The same selector and 'all' argument as in useNetworkFilter. If the two differed, a row could
  // be ticked here whose network the hook then filters out again, and the tick would never appear.
  const networks = useSelector((state) => selectAccountsListNetworks(state, 'all'));
  // The whole row is the checkbox, and the icon only draws the state that aria-checked announces,
  // so both read the same chosen array. Tapping a ticked network takes it out again, and the sheet
  // stays open for further choices.
  return (
    <BottomSheetModal
      ref={ref}
      title={<Translation id="moduleAccountManagement.accountsScreen.networkFilter.title" />}
    >
      <VStack spacing="sp16">
        <RowsCard>
          {networks.map((symbol) => (
            <PressableOpacity
              key={symbol}
              role="checkbox"
              aria-checked={chosen.includes(symbol)}
              onPress={() => onToggle(symbol)}
              testID={`@accounts/filter/${symbol}`}
            >
              <ListRow
                padding="sp12"
                icon={<TokenIcon networkSymbol={symbol} size="small" />}
                trailing={
                  chosen.includes(symbol) && (
                    <Icon name="checkCircleFilled" size="mediumLarge" color="contentBrand" />
                  )
                }
              >
                <Text>{getNetwork(symbol).name}</Text>
              </ListRow>
            </PressableOpacity>
          ))}
        </RowsCard>
        <Button isFullWidth onPress={onClose} testID="@accounts/filter/done">
          <Translation id="moduleAccountManagement.accountsScreen.networkFilter.done" />
        </Button>
      </VStack>
    </BottomSheetModal>
  );
}
