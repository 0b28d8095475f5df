import { useDispatch } from '@velto-common/redux-utils';
import { type PairingFault, walletConnectPairThunk } from '@velto-common/walletconnect';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  Input,
  Text,
  TextButton,
  VStack,
} from '@velto-native/atoms';
import { Translation, useTranslate } from '@velto-native/intl';
import { PickQRFromGalleryButton, QRCodeScanner } from '@velto-native/qr-code';
import { getStringAsync } from 'expo-clipboard';
import { type Ref, useState } from 'react';

const texts = 'moduleConnectPopup.walletConnect.pair';

type WalletConnectPairBottomSheetProps = { ref: Ref<BottomSheetHandle>; onClose: () => void };

/** Takes a site's code from the camera, or its link from the clipboard. */
export function WalletConnectPairBottomSheet({ ref, onClose }: WalletConnectPairBottomSheetProps) {
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const [link, setLink] = useState('');
  const [isPairing, setIsPairing] = useState(false);
  const [fault, setFault] = useState<PairingFault>();
  const change = (text: string) => {
    setLink(text);
    setFault(undefined);
  };
  const connect = async (text: string) => {
    if (isPairing) return;
    change(text);
    setIsPairing(true);
    const found = await dispatch(walletConnectPairThunk({ uri: text })).unwrap();
    setIsPairing(false);
    setFault(found);
    if (found) return;
    setLink('');
    onClose();
  };
  const paste = async () => {
    const text = await getStringAsync().catch(() => '');
    if (text) await connect(text);
  };
  return (
    <BottomSheetModal ref={ref} title={<Translation id={`${texts}.title`} />} isCloseDisplayed>
      <VStack spacing="sp16" testID="@walletconnect/pair-sheet">
        <Text variant="body-sm" color="contentSecondary">
          <Translation id={`${texts}.note`} />
        </Text>
        <QRCodeScanner onCodeScanned={connect} />
        <PickQRFromGalleryButton onImagePicked={connect} onError={onClose} />
        <Input
          label={translate(`${texts}.link`)}
          placeholder="wc:…"
          value={link}
          onChangeText={change}
          autoCapitalize="none"
          autoCorrect={false}
          hasError={fault !== undefined}
          rightIcon={
            <TextButton size="small" onPress={paste} testID="@walletconnect/paste">
              <Translation id={`${texts}.paste`} />
            </TextButton>
          }
          testID="@walletconnect/link"
        />
        {fault && (
          <Text variant="body-sm" color="contentCritical" testID="@walletconnect/fault">
            <Translation id={`${texts}.${fault}`} />
          </Text>
        )}
        <Button
          isDisabled={!link.trim()}
          isLoading={isPairing}
          onPress={() => connect(link)}
          testID="@walletconnect/connect"
        >
          <Translation id={`${texts}.connect`} />
        </Button>
      </VStack>
    </BottomSheetModal>
  );
}
