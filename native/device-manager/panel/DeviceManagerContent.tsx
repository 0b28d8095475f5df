/*
 * Puts the panel together: a fixed head with the current device and the folding list of others,
 * and below it a body with the wallets and the buttons for settings and connecting. Whether the
 * list is open is kept here, because the toggle and DeviceList are siblings that both need it.
 * Wallets are device entries of their own that share an id, so choosing one goes through the same
 * thunk as choosing a device. Closing goes through the visibility shared by useDeviceManager.
 */
import { selectDeviceThunk } from '@velto-common/device';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { ButtonPair, HStack, SectionHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useIsTextLarge } from '@velto-native/theme';
import { useState } from 'react';
import { DeviceSwitchContent } from '../DeviceSwitchContent';
import { WalletItem } from '../items/WalletItem';
import { useDeviceManager } from '../visibility';
import { selectDevicesToSwitchTo, selectWalletsOfSelectedDevice } from '../wallets';
import {
  AddHiddenWalletButton,
  ConnectButton,
  DeviceSettingsButton,
  DevicesToggleButton,
  selectHasDeviceSettings,
} from './buttons';
import { DeviceList } from './DeviceList';
import { DeviceManagerModal } from './DeviceManagerModal';

/**
 * The radio group for the rows that WalletItem draws. It holds no choice of its own: each row
 * compares itself with the selected device in the store.
 */
function WalletList({ onSelectWallet }: { onSelectWallet: (wallet: KorvelDevice) => void }) {
  const wallets = useSelector(selectWalletsOfSelectedDevice);
  // With no wallets the title and AddHiddenWalletButton go too, so a hidden wallet is offered only
  // beside at least one that is already there.
  if (!wallets.length) return null;
  return (
    <VStack spacing="sp8" role="radiogroup">
      <SectionHeader title={<Translation id="deviceManager.wallet.title" />} />
      {wallets.map((wallet) => (
        <WalletItem
          key={wallet.state?.staticSessionId}
          device={wallet}
          onPress={() => onSelectWallet(wallet)}
        />
      ))}
      <AddHiddenWalletButton />
    </VStack>
  );
}

/** Other devices above, then what can be done with this one. */
export function DeviceManagerContent() {
  const dispatch = useDispatch();
  // Local state, so the list is closed again whenever the panel has been unmounted and is shown
  // anew.
  const [isListOpened, setIsListOpened] = useState(false);
  const { setIsDeviceManagerVisible } = useDeviceManager();
  // The same selector that DeviceList reads, so the toggle is there exactly when the list has
  // something to unfold.
  const hasOtherDevices = useSelector(selectDevicesToSwitchTo).length > 0;
  const hasSettings = useSelector(selectHasDeviceSettings);
  // Large text leaves too little room for the device and the toggle side by side, so they are
  // stacked and stretched to the full width.
  const isTextLarge = useIsTextLarge();
  // The wallet passed in is a whole device entry with its instance, which is what tells it from
  // the other wallets of the device. The panel closes without waiting for the thunk.
  const chooseWallet = (wallet: KorvelDevice) => {
    dispatch(selectDeviceThunk({ device: wallet }));
    setIsDeviceManagerVisible(false);
  };
  return (
    <DeviceManagerModal
      onClose={() => setIsDeviceManagerVisible(false)}
      head={
        <>
          <HStack
            flexDirection={isTextLarge ? 'column' : 'row'}
            alignItems={isTextLarge ? 'stretch' : 'center'}
            justifyContent="space-between"
            spacing="sp12"
            paddingHorizontal="sp16"
            paddingVertical="sp8"
          >
            <DeviceSwitchContent />
            {hasOtherDevices && (
              <DevicesToggleButton
                isOpened={isListOpened}
                onDeviceButtonTap={() => setIsListOpened(!isListOpened)}
              />
            )}
          </HStack>
          <DeviceList isOpened={isListOpened} />
        </>
      }
    >
      <VStack padding="sp16" spacing="sp24">
        <WalletList onSelectWallet={chooseWallet} />
        <ButtonPair>
          {hasSettings && <DeviceSettingsButton />}
          <ConnectButton />
        </ButtonPair>
      </VStack>
    </DeviceManagerModal>
  );
}
