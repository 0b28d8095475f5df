// Whether the chips of a device prove that its maker made it.
import { type ConnectResponse, getKorvelConnect } from '@korvel/connect';
import { DeviceModelInternal } from '@korvel/device-models';
import {
  type DeviceAuthenticityResult,
  isDeviceAcquired,
  persistentDeviceDataActions,
  selectDeviceAuthenticityByDeviceId,
  selectDeviceModel,
  selectIsPortfolioTrackerDevice,
  selectSelectedDevice,
} from '@velto-common/device';
import { Feature, selectIsFeatureDisabled } from '@velto-common/message-system';
import { createThunk, createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { notificationsActions } from '@velto-common/toast-notifications';
import type { KorvelDevice } from '@velto-common/wallet-types';

type Models = Record<DeviceModelInternal, boolean>;

export const SUPPORTS_DEVICE_AUTHENTICITY_CHECK: Models = {
  [DeviceModelInternal.UNKNOWN]: true,
  [DeviceModelInternal.QA10]: false,
  [DeviceModelInternal.QB20]: false,
  [DeviceModelInternal.QC20]: true,
  [DeviceModelInternal.QD31]: true,
  [DeviceModelInternal.QE30]: true,
  [DeviceModelInternal.QF30]: true,
};

export const HAS_BRANDED_PLASTIC_WRAP_PACKAGING: Models = {
  [DeviceModelInternal.UNKNOWN]: false,
  [DeviceModelInternal.QA10]: false,
  [DeviceModelInternal.QB20]: false,
  [DeviceModelInternal.QC20]: false,
  [DeviceModelInternal.QD31]: false,
  [DeviceModelInternal.QE30]: false,
  [DeviceModelInternal.QF30]: true,
};

/** A device newer than this app may name a model that no table has. */
const isMarked = (models: Models, model?: string | null): boolean =>
  !!model && Object.hasOwn(models, model) && models[model as DeviceModelInternal];

export const selectIsDeviceAuthenticityCheckSupported = createWeakMapSelector.withTypes<
  Pick<RootState, 'device'>
>()(
  [selectIsPortfolioTrackerDevice, selectDeviceModel],
  (isPortfolioTracker, model) =>
    isPortfolioTracker || isMarked(SUPPORTS_DEVICE_AUTHENTICITY_CHECK, model),
);

export const getIsDeviceReadyForAuthenticityCheck = (device?: KorvelDevice): boolean =>
  !!device?.connected &&
  device.available &&
  isDeviceAcquired(device) &&
  !(device.type === 'acquired' && device.mode === 'bootloader') &&
  isMarked(SUPPORTS_DEVICE_AUTHENTICITY_CHECK, device.features?.internal_model);

export const getIsDeviceAuthenticityCheckSupportedAndEnabled = ({
  device,
  isDeviceAuthenticityCheckEnabled,
  isUnlockedBootloaderAllowed,
}: {
  device?: KorvelDevice;
  isDeviceAuthenticityCheckEnabled: boolean;
  isUnlockedBootloaderAllowed: boolean;
}): boolean =>
  getIsDeviceReadyForAuthenticityCheck(device) &&
  isDeviceAuthenticityCheckEnabled &&
  !(isUnlockedBootloaderAllowed && device?.features?.bootloader_locked === false);

type ChipResults = Pick<DeviceAuthenticityResult, 'optigaResult' | 'tropicResult' | 'mcuResult'>;

/** Every device has the first chip; of the others only a failed proof counts. */
export const isDeviceAuthenticityValid = ({
  result: { optigaResult, tropicResult, mcuResult },
  isOptigaRemotelyDisabled,
  isTropicRemotelyDisabled,
  isMCURemotelyDisabled,
}: {
  result: ChipResults;
  isOptigaRemotelyDisabled: boolean;
  isTropicRemotelyDisabled: boolean;
  isMCURemotelyDisabled: boolean;
}): boolean =>
  (optigaResult?.valid === true || isOptigaRemotelyDisabled) &&
  (tropicResult?.valid !== false || isTropicRemotelyDisabled) &&
  (mcuResult?.valid !== false || isMCURemotelyDisabled);

const chipsOf = ({ optigaResult, tropicResult, mcuResult }: ChipResults) => [
  optigaResult,
  tropicResult,
  mcuResult,
];

const isProvenCounterfeit = (result?: DeviceAuthenticityResult): boolean =>
  result?.valid === false && chipsOf(result).some((chip) => chip?.valid === false);

/** The user cancelled, mistyped the PIN, or something else kept the device from answering. */
const INTERRUPTIONS = [
  'Failure_ActionCancelled',
  'Failure_PinCancelled',
  'Failure_PinExpected',
  'Failure_PinInvalid',
  'Failure_Busy',
  'Failure_UnknownCode',
];

/** Only a refusal of the device itself tells anything about it; other codes are the library's own. */
const isInterruption = (code: string): boolean =>
  !code.startsWith('Failure_') || INTERRUPTIONS.includes(code);

type CallError = Extract<ConnectResponse, { success: false }>['error'];

/** The verdict after a call that failed, or nothing when it allows none. */
function judgeFailedCall(
  { message }: CallError,
  device: KorvelDevice,
  stored?: DeviceAuthenticityResult,
): DeviceAuthenticityResult | undefined {
  // A counterfeit could refuse the next check to get rid of its mark.
  if (isProvenCounterfeit(stored)) return stored;
  return device.features?.bootloader_locked === true ? undefined : { valid: false, error: message };
}

type Options = { allowDebugKeys: boolean; skipSuccessToast: boolean };
type Rejection = {
  rejectValue: DeviceAuthenticityResult | undefined;
  /** Set when the check did not come to its end, and the stored verdict is as it was. */
  rejectedMeta: { interruption?: string };
};

export const checkDeviceAuthenticityThunk = createThunk<
  DeviceAuthenticityResult,
  Options,
  Rejection
>(
  '@device-authenticity/checkDeviceAuthenticity',
  async (
    { allowDebugKeys, skipSuccessToast },
    { dispatch, getState, rejectWithValue, fulfillWithValue },
  ) => {
    const device = selectSelectedDevice(getState());
    // Without its path the library would ask the only other device that is plugged in.
    if (!device?.connected) throw new Error('device is not connected');
    const deviceId = device.id;
    const store = (result?: DeviceAuthenticityResult) => {
      if (!deviceId) return;
      dispatch(persistentDeviceDataActions.setDeviceAuthenticityResult({ deviceId, result }));
    };

    const answer = await getKorvelConnect().authenticateDevice({
      device: { path: device.path },
      allowDebugKeys,
    });
    if (!answer.success) {
      const { code, message } = answer.error;
      if (isInterruption(code)) return rejectWithValue(undefined, { interruption: code });
      const error = `Unable to validate device: ${message}`;
      dispatch(notificationsActions.addToast({ type: 'error', error }));
      const stored = selectDeviceAuthenticityByDeviceId(getState(), deviceId);
      const result = judgeFailedCall(answer.error, device, stored);
      store(result);
      return rejectWithValue(result, {});
    }

    const isOff = (feature: string) => selectIsFeatureDisabled(getState(), feature);
    const valid = isDeviceAuthenticityValid({
      result: answer.payload,
      isOptigaRemotelyDisabled: isOff(Feature.deviceAuthenticityCheckOptiga),
      isTropicRemotelyDisabled: isOff(Feature.deviceAuthenticityCheckTropic),
      isMCURemotelyDisabled: isOff(Feature.deviceAuthenticityCheckMCU),
    });
    const result = { valid, ...answer.payload };
    store(result);
    if (valid) {
      if (!skipSuccessToast)
        dispatch(notificationsActions.addToast({ type: 'device-authenticity-success' }));
      return fulfillWithValue(result);
    }
    const reason = chipsOf(answer.payload).find((chip) => chip?.error)?.error;
    const error = `Device is not authentic: ${reason ?? 'no proof'}`;
    dispatch(notificationsActions.addToast({ type: 'device-authenticity-error', error }));
    return rejectWithValue(result, {});
  },
);
