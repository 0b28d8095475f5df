import {
  type DeviceButtonRequest,
  selectDeviceButtonRequests,
  selectSelectedDevice,
} from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { type EarnDeviceStatus, getEarnDeviceStatus } from '@velto-common/staking';
import {
  DeviceAuthorizationStep,
  selectDeviceAuthorizationStep,
} from '@velto-native/device-authorization';

const PIN_CODES = ['ButtonRequest_PinEntry', 'PinMatrixRequestType_Current'];

const isAboutPassphrase = ({ code, name }: Partial<DeviceButtonRequest>) =>
  code === 'ButtonRequest_PassphraseEntry' ||
  (code === 'ButtonRequest_Other' && name === 'passphrase_host1');

/** Tells reports how the device was when the user went on. */
export function useEarnDeviceStatus(): EarnDeviceStatus {
  const device = useSelector(selectSelectedDevice);
  const step = useSelector(selectDeviceAuthorizationStep);
  const newest: Partial<DeviceButtonRequest> = useSelector(selectDeviceButtonRequests).at(-1) ?? {};
  return getEarnDeviceStatus(device, {
    isPinRequested:
      step === DeviceAuthorizationStep.PinRequested || PIN_CODES.includes(newest.code ?? ''),
    isPassphraseRequested:
      step === DeviceAuthorizationStep.PassphraseRequested || isAboutPassphrase(newest),
  });
}
