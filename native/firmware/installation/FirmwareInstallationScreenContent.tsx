import {
  selectIsDeviceConnected,
  selectKhpConfirmationRequestId,
  selectKhpLastCode,
  selectKhpStep,
  selectSelectedDevice,
} from '@velto-common/device';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { BannerInline, Button, VStack } from '@velto-native/atoms';
import { useHoldDevice } from '@velto-native/bluetooth';
import {
  getOfferedRelease,
  nativeFirmwareActions,
  setTemporaryRememberedDeviceThunk,
  useFlowDevice,
} from '@velto-native/device';
import {
  KhpCodeEntryScreenContent,
  useAgreeToKhpPairing,
} from '@velto-native/device-authorization';
import { Translation, useTranslate } from '@velto-native/intl';
import { Screen, ScreenHeader, useInterceptNativeNavigation } from '@velto-native/navigation';
import { useEffect, useRef, useState } from 'react';
import { FirmwareChangelogButton } from './FirmwareChangelogButton';
import { FirmwareInstallationProgressTitles } from './FirmwareInstallationProgressTitles';
import {
  canBeCancelled,
  type InstallationPhase,
  isWholeFirmwareInstalled,
} from './installationState';
import { StuckHelp } from './StuckHelp';
import { UpdateProgressIndicator } from './UpdateProgressIndicator';
import { useFirmwareInstallation } from './useFirmwareInstallation';
import type { InstallationLocation } from './useReportInstallation';

type Props = {
  /** Also called when all that is left is to pair with the device again: the flow has screens for that. */
  onFirmwareInstallationSuccess: () => void;
  /** The update was called off. Without it the screen offers another try. */
  onFirmwareInstallationFailure?: () => void;
  /** Asks before the flow is left. */
  onCancelAction?: () => void;
  isTemporaryRememeberAllowed?: boolean;
  navigationLocation: InstallationLocation;
};

const ENDED = ['finished', 'cancelled', 'failed'];

function getStatus({ name }: InstallationPhase) {
  if (name === 'finished') return 'success';
  if (name === 'cancelled' || name === 'failed') return 'error';
  return name === 'installing' ? 'inProgress' : 'starting';
}

/**
 * A device that encrypts has to be paired with whenever it comes back. On the way the user only wants the
 * update to go on; once the new firmware runs, it is for the flow to explain.
 */
function usePairingOnTheWay(isInstalled: boolean, isRunning: boolean, handOver: () => void) {
  const step = useSelector(selectKhpStep);
  const requestId = useSelector(selectKhpConfirmationRequestId);
  const hasRefusedCode = useSelector(selectKhpLastCode) !== null;
  const agree = useAgreeToKhpPairing();
  const latest = useRef({ isInstalled, handOver });
  latest.current = { isInstalled, handOver };
  const isAsked = isRunning && step === 'BeforeConnectionInfo' && requestId !== null;
  useEffect(() => {
    if (!isAsked) return;
    if (latest.current.isInstalled) latest.current.handOver();
    else if (!hasRefusedCode) agree();
  }, [isAsked, hasRefusedCode, agree]);
  const isCodeWanted =
    isRunning && !isInstalled && (step === 'CodeEntry' || (isAsked && hasRefusedCode));
  return { isCodeWanted, agree };
}

/** Installs as soon as it is shown. */
export function FirmwareInstallationScreenContent({
  onFirmwareInstallationSuccess,
  onFirmwareInstallationFailure,
  onCancelAction,
  isTemporaryRememeberAllowed: isTemporaryRememberAllowed = true,
  navigationLocation: location,
}: Props) {
  useInterceptNativeNavigation();
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const isConnected = useSelector(selectIsDeviceConnected);
  // As it was at the start: on its way the device comes back under other names.
  const [link] = useState(useSelector(selectSelectedDevice)?.descriptor);
  useHoldDevice(link?.apiType === 'bluetooth' ? link.id : undefined);
  const version = useSelector(
    (state) => getOfferedRelease(selectSelectedDevice(state))?.release.version.join('.') ?? '',
  );
  const { state, report, tryAgain, cancel } = useFirmwareInstallation({
    location,
    isTemporaryRememberAllowed,
    onCancelled: onFirmwareInstallationFailure,
  });
  const { phase } = state;
  const isRunning = !ENDED.includes(phase.name);
  const isHandedOver = useRef(false);
  isHandedOver.current &&= isRunning;
  const { isCodeWanted, agree } = usePairingOnTheWay(
    isWholeFirmwareInstalled(state),
    isRunning,
    () => {
      isHandedOver.current = true;
      onFirmwareInstallationSuccess();
    },
  );

  // The installation has followed its device through its restarts; it may have a name only now.
  const isFinished = phase.name === 'finished';
  const { status: flowDevice, begin } = useFlowDevice();
  useEffect(() => {
    if (isFinished) begin();
  }, [isFinished, begin]);
  // From here on a device that goes is one that was unplugged, and another may come in its place.
  const isOver = !isRunning && (!isFinished || flowDevice === 'here');
  useEffect(() => {
    if (isOver) dispatch(nativeFirmwareActions.setIsFirmwareInstallationRunning(false));
  }, [isOver, dispatch]);

  useEffect(
    () => () => {
      if (isHandedOver.current) return;
      cancel();
      dispatch(nativeFirmwareActions.setIsFirmwareInstallationRunning(false));
      if (isTemporaryRememberAllowed)
        dispatch(setTemporaryRememberedDeviceThunk({ temporaryRemember: false }));
    },
    [cancel, dispatch, isTemporaryRememberAllowed],
  );

  const leave = onCancelAction ?? (isRunning ? cancel : onFirmwareInstallationFailure);
  const header = canBeCancelled(state) ? (
    <ScreenHeader closeActionType="close" closeAction={leave} />
  ) : (
    <ScreenHeader leftIcon={null} />
  );
  if (isCodeWanted)
    return (
      <Screen header={header}>
        <KhpCodeEntryScreenContent onRetry={agree} />
      </Screen>
    );
  const text = phase.name === 'failed' ? (`failed.${phase.reason}` as const) : phase.name;
  const progress = phase.name === 'installing' ? phase.progress : 0;
  const values = { version, progress: Math.round(progress) };
  const isOnTheWay = phase.name === 'installing' && phase.isOnTheWay;
  const id = isOnTheWay ? 'installingOnTheWay' : text;
  return (
    <Screen
      header={header}
      footer={
        isFinished ? (
          <Button onPress={onFirmwareInstallationSuccess} testID="@firmware/continue">
            <Translation id="generic.buttons.continue" />
          </Button>
        ) : (
          !isRunning && (
            <Button isDisabled={!isConnected} onPress={tryAgain} testID="@firmware/try-again">
              <Translation id="generic.buttons.tryAgain" />
            </Button>
          )
        )
      }
    >
      <VStack
        flexGrow={1}
        alignItems="center"
        justifyContent="center"
        spacing="sp24"
        paddingBottom="sp24"
      >
        <UpdateProgressIndicator status={getStatus(phase)} progress={progress} />
        <FirmwareInstallationProgressTitles
          title={translate(`firmware.installation.${id}.title`, values)}
          subtitle={<Translation id={`firmware.installation.${id}.subtitle`} values={values} />}
        />
      </VStack>
      {isRunning && (
        <VStack spacing="sp16" alignItems="center">
          <BannerInline
            intent="info"
            title={<Translation id="firmware.installation.keepConnected" />}
          />
          <FirmwareChangelogButton />
          <StuckHelp signOfLife={`${phase.name} ${progress}`} report={report.stuck} />
        </VStack>
      )}
    </Screen>
  );
}
