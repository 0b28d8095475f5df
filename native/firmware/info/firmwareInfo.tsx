// What is said before firmware is installed.
import { selectHasDeviceFirmwareInstalled } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { Feature, selectIsFeatureEnabled } from '@velto-common/message-system';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import {
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  CenteredTitleHeader,
  IconList,
  IconListTextItem,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { ChoiceFooter } from '@velto-native/navigation';
import type { ReactNode, Ref } from 'react';

export const selectIsFirmwareUpdateFeatureEnabled = (state: RootState): boolean =>
  selectIsFeatureEnabled(state, Feature.firmwareUpdate, true);

const useWording = () =>
  useSelector(selectHasDeviceFirmwareInstalled) ? ('update' as const) : ('install' as const);

const strong = { b: (words: ReactNode) => <Text variant="body-md-strong">{words}</Text> };

export function FirmwareInfoScreenContent() {
  const wording = useWording();
  return (
    <IconList textVariant="body-md">
      <IconListTextItem icon="clock">
        <Translation id={`firmware.firmwareInfoScreen.list.item1.${wording}`} />
      </IconListTextItem>
      <IconListTextItem icon="prohibit">
        <Translation id="firmware.firmwareInfoScreen.list.item2" values={strong} />
      </IconListTextItem>
      <IconListTextItem icon="check">
        <Translation id={`firmware.firmwareInfoScreen.list.item3.${wording}`} values={strong} />
      </IconListTextItem>
    </IconList>
  );
}

/** The device is busy with the search for accounts, or the maker has stopped all updates for now. */
function useButtonState() {
  const isLoading = useSelector(selectHasRunningDiscovery);
  const isOffered = useSelector(selectIsFirmwareUpdateFeatureEnabled);
  return { isLoading, isDisabled: isLoading || !isOffered };
}

type InfoFooterProps = { onUpdateConfirmation: () => void; onCancel: () => void };

export function FirmwareInfoScreenFooter({ onUpdateConfirmation, onCancel }: InfoFooterProps) {
  const wording = useWording();
  const buttonState = useButtonState();
  return (
    <ChoiceFooter
      primary={{
        ...buttonState,
        onPress: onUpdateConfirmation,
        children: <Translation id={`firmware.firmwareInfoScreen.${wording}Button`} />,
        testID: '@firmware-info-footer/update-button',
      }}
      secondary={{
        ...buttonState,
        onPress: onCancel,
        children: <Translation id="firmware.firmwareInfoScreen.cancelButton" />,
        testID: '@firmware-info-footer/cancel-button',
      }}
    />
  );
}

type ConfirmFooterProps = { onUpdateConfirmation: () => void; onSkipUpdate?: () => void };

/** An update that can't be put off is in red. */
export function ConfirmFirmwareUpdateScreenFooter({
  onUpdateConfirmation,
  onSkipUpdate,
}: ConfirmFooterProps) {
  const buttonState = useButtonState();
  const update = {
    ...buttonState,
    onPress: onUpdateConfirmation,
    children: <Translation id="firmware.firmwareUpdateScreen.updateFirmware" />,
    testID: '@device-firmware/update-button',
  };
  if (!onSkipUpdate) return <Button isFullWidth intent="critical" {...update} />;
  return (
    <ChoiceFooter
      primary={{ ...update, intent: 'info' }}
      secondary={{
        ...buttonState,
        intent: 'info',
        onPress: onSkipUpdate,
        children: <Translation id="firmware.firmwareUpdateScreen.skipButton" />,
        testID: '@firmware/skip-button',
      }}
    />
  );
}

type ConfirmBottomSheetProps = {
  ref: Ref<BottomSheetHandle>;
  onConfirm: () => void;
  /** Only for devices that can do it. */
  onCheckBackup?: () => void;
};

/** Updates keep the wallet, but a backup is what makes sure. */
export function ConfirmBottomSheet({ ref, onConfirm, onCheckBackup }: ConfirmBottomSheetProps) {
  const confirm = {
    onPress: onConfirm,
    children: <Translation id="firmware.seedBottomSheet.continueButton" />,
    testID: '@device-firmware/sheet/continue',
  };
  return (
    <BottomSheetModal ref={ref}>
      <VStack spacing="sp24">
        <CenteredTitleHeader
          title={<Translation id="firmware.seedBottomSheet.title" />}
          subtitle={<Translation id="firmware.seedBottomSheet.description" />}
        />
        {onCheckBackup ? (
          <ChoiceFooter
            primary={confirm}
            secondary={{
              onPress: onCheckBackup,
              children: <Translation id="firmware.seedBottomSheet.checkBackupButton" />,
              testID: '@device-firmware/sheet/check-backup',
            }}
          />
        ) : (
          <Button isFullWidth {...confirm} />
        )}
      </VStack>
    </BottomSheetModal>
  );
}
