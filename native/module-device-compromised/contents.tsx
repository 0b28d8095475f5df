// One for each check that a device can fail: what is wrong, where to get help, and whether it can be closed.
import {
  HELP_CENTER_ENTROPY_CHECK_URL,
  KORVEL_SUPPORT_DEVICE_AUTHENTICATION_FAILED_MOBILE_URL,
  KORVEL_SUPPORT_FW_REVISION_CHECK_FAILED_MOBILE_URL,
} from '@korvel/urls';
import { deviceActions } from '@velto-common/device';
import { selectIsEntropyCheckEnabledAndFailedForSelectedDevice } from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import { Translation } from '@velto-native/intl';
import { useInterceptNativeNavigation } from '@velto-native/navigation';
import {
  useCloseCounterfeitScreen,
  useCloseDeviceCompromisedScreen,
  useCloseFirmwareChecksFailScreen,
} from './closing';
import {
  AlarmHeader,
  CloseButton,
  DeviceCompromisedModalContent,
} from './DeviceCompromisedModalContent';

type Reason =
  | 'deviceId'
  | 'invariability'
  | 'fwRevision'
  | 'deviceAuthenticity'
  | 'entropy'
  | 'entropyDiscovery';

type AlarmProps = {
  reason: Reason;
  contactSupportUrl: string;
  /** Without it the alarm stays. */
  handleClose?: () => void;
  hasCloseButton?: boolean;
};

const Alarm = ({ reason, contactSupportUrl, handleClose, hasCloseButton = true }: AlarmProps) => (
  <DeviceCompromisedModalContent
    contactSupportUrl={contactSupportUrl}
    screenHeaderContent={<AlarmHeader handleClose={handleClose} />}
    closeButtonContent={hasCloseButton && handleClose && <CloseButton handleClose={handleClose} />}
    subtitleContent={
      <Translation id={`moduleAuthenticityChecks.deviceCompromised.subtitle.${reason}`} />
    }
  />
);

function FirmwareAlarm({ reason }: { reason: Reason }) {
  const { canClose, handleClose } = useCloseFirmwareChecksFailScreen();
  return (
    <Alarm
      reason={reason}
      contactSupportUrl={KORVEL_SUPPORT_FW_REVISION_CHECK_FAILED_MOBILE_URL}
      handleClose={canClose ? handleClose : undefined}
    />
  );
}

export const DeviceIdCheckFailModalContent = () => <FirmwareAlarm reason="deviceId" />;
export const DeviceInvariabilityCheckFailModalContent = () => (
  <FirmwareAlarm reason="invariability" />
);
export const FirmwareAuthenticityCheckFailModalContent = () => (
  <FirmwareAlarm reason="fwRevision" />
);

export function DeviceAuthenticityCheckFailModalContent() {
  const { handleClose } = useCloseCounterfeitScreen();
  return (
    <Alarm
      reason="deviceAuthenticity"
      contactSupportUrl={KORVEL_SUPPORT_DEVICE_AUTHENTICATION_FAILED_MOBILE_URL}
      handleClose={handleClose}
      hasCloseButton={false}
    />
  );
}

export function EntropyCheckFailModalContent() {
  useInterceptNativeNavigation();
  const { handleClose } = useCloseDeviceCompromisedScreen();
  const isStillInUse = useSelector(selectIsEntropyCheckEnabledAndFailedForSelectedDevice);
  return (
    <Alarm
      reason="entropy"
      contactSupportUrl={HELP_CENTER_ENTROPY_CHECK_URL}
      handleClose={isStillInUse ? undefined : handleClose}
    />
  );
}

/** A doubt that arose while accounts were looked for: the user may know better. */
export function DiscoveryEntropyCheckFailModalContent() {
  const { canClose, handleClose } = useCloseFirmwareChecksFailScreen(
    deviceActions.dismissDiscoveryEntropyCheck,
  );
  return (
    <Alarm
      reason="entropyDiscovery"
      contactSupportUrl={HELP_CENTER_ENTROPY_CHECK_URL}
      handleClose={canClose ? handleClose : undefined}
    />
  );
}
