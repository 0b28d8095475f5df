// An address leaves the phone, and can be changed on its way: the device tells whether it was.
import { captureException } from '@korvel/utils';
import { useServices } from '@velto-common/redux-utils';
import { useAlert, useToast } from '@velto-native/alerts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useBottomSheetModal } from '@velto-native/atoms';
import { useCopyToClipboard } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { ReceiveAddressVerificationSource } from '@velto-native/navigation';
import { shareText } from './shareText';

type HandOutOptions = {
  address: string;
  isDeviceVerificationEnabled: boolean;
  onVerifyAddress: (source: ReceiveAddressVerificationSource) => void;
};

export function useReceiveAddressCopy({
  address,
  isDeviceVerificationEnabled,
  onVerifyAddress,
}: HandOutOptions) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { analytics } = useServices(injectNativeAnalytics);
  const copy = useCopyToClipboard();
  const { showToast } = useToast();
  const { translate } = useTranslate();

  const handleCopyAddress = async () => {
    try {
      await copy(address, undefined, { shouldShowToast: !isDeviceVerificationEnabled });
    } catch (error) {
      captureException(error);
      showToast({ intent: 'critical', message: translate('moduleReceive.copyFailed') });
      return;
    }
    analytics.report({ type: events.receiveCopyAddressEvent.name });
    if (isDeviceVerificationEnabled) openModal();
  };
  const handleVerifyCopiedAddress = () => {
    closeModal();
    onVerifyAddress(ReceiveAddressVerificationSource.Pasted);
  };
  return {
    copiedAddressBottomSheetRef: bottomSheetRef,
    closeCopiedAddressBottomSheet: closeModal,
    handleCopyAddress,
    handleVerifyCopiedAddress,
  };
}

export function useReceiveAddressSharing({
  address,
  isDeviceVerificationEnabled,
  onVerifyAddress,
}: HandOutOptions) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { analytics } = useServices(injectNativeAnalytics);
  const { showAlert } = useAlert();
  const { showToast } = useToast();
  const { translate } = useTranslate();

  const handleShareAddress = async () => {
    try {
      const outcome = await shareText(address);
      if (outcome === 'dismissed') return;
      if (outcome === 'copied')
        showToast({
          intent: 'neutral',
          icon: 'copy',
          message: translate('moduleClipboard.copiedToClipboard'),
        });
    } catch {
      showAlert({
        title: translate('generic.unknownError'),
        pictogramVariant: 'critical',
        primaryButtonTitle: translate('generic.buttons.close'),
      });
      return;
    }
    analytics.report({ type: events.receiveShareAddressEvent.name });
    if (isDeviceVerificationEnabled) openModal();
  };
  const handleVerifySharedAddress = () => {
    closeModal();
    onVerifyAddress(ReceiveAddressVerificationSource.Shared);
  };
  return {
    sharedAddressBottomSheetRef: bottomSheetRef,
    closeSharedAddressBottomSheet: closeModal,
    handleShareAddress,
    handleVerifySharedAddress,
  };
}
