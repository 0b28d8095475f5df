import { useToast } from '@velto-native/alerts';
import { Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { readQrFromPicture } from './readQrFromPicture';

/** The text of the code in a picture that the user picks. */
async function pickCode(): Promise<string> {
  const { assets } = await launchImageLibraryAsync();
  const picture = assets?.[0];
  if (!picture) throw new Error('No image selected');
  const code = await readQrFromPicture(picture.uri);
  if (!code) throw new Error('No QR code found');
  return code;
}

type PickQRFromGalleryButtonProps = {
  onImagePicked: (data: string) => void;
  onError: () => void;
};

export function PickQRFromGalleryButton({ onImagePicked, onError }: PickQRFromGalleryButtonProps) {
  const { showToast } = useToast();
  const pick = async () => {
    try {
      onImagePicked(await pickCode());
    } catch {
      onError();
      showToast({
        intent: 'critical',
        icon: 'warning',
        message: <Translation id="qrCode.pickImageError" />,
      });
    }
  };
  return (
    <Button
      intent="neutral"
      priority="secondary"
      iconLeft="image"
      onPress={pick}
      testID="@qr-code/pick-image"
    >
      <Translation id="qrCode.pickImageButton" />
    </Button>
  );
}
