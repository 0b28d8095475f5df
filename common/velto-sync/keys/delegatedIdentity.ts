// One key for each device, with which the app acts for it: the device and the quota manager ask for a proof.
import {
  type Brand,
  bytesToHex,
  concatBytes,
  err,
  getChunkSize,
  hexToBytes,
  ok,
  type Result,
  utf8ToBytes,
} from '@korvel/utils';
import { p256 } from '@noble/curves/nist.js';
import {
  DeviceCancelledErr,
  DeviceError,
  DeviceNotConnectedError,
  isCanceledErrorMessage,
  persistentDeviceDataActions,
  selectDelegatedIdentityKeyByDeviceId,
} from '@velto-common/device';
import { type AppDispatch, type RootState, toGetter } from '@velto-common/redux-utils';
import type { KorvelDevice, KorvelDeviceWithState } from '@velto-common/wallet-types';
import { type DeviceFailure, ProofOfDelegatedSignFailed } from '../core/errors';
import type { CallDevice, PlatformEncryption } from './platform';

/** 32 bytes in hex. A secret: it is stored only encrypted, and never sent. */
export type DelegatedIdentityKey = Brand<string, 'DelegatedIdentityKey'>;
export type ProofOfDelegatedIdentity = Brand<string, 'ProofOfDelegatedIdentity'>;

export const asDelegatedIdentityKey = (text: string) => text as DelegatedIdentityKey;
export const isDelegatedIdentityKey = (text: string): text is DelegatedIdentityKey =>
  /^[0-9a-f]{64}$/i.test(text);

/** Which wallet of which device a call is for. */
export const getDeviceSelector = ({ path, state, instance, useEmptyPassphrase }: KorvelDevice) => ({
  path,
  state,
  instance: instance ?? 0,
  useEmptyPassphrase: useEmptyPassphrase ?? false,
});

export function getProofOfDelegatedIdentity({
  delegatedKey,
  header,
  appendMessageBuffer = new Uint8Array(),
}: {
  delegatedKey: DelegatedIdentityKey;
  header: string;
  appendMessageBuffer?: Uint8Array;
}): Result<ProofOfDelegatedIdentity, ReturnType<typeof ProofOfDelegatedSignFailed>> {
  try {
    const text = utf8ToBytes(header);
    const message = concatBytes(getChunkSize(text.length), text, appendMessageBuffer);
    const signature = p256.sign(message, hexToBytes(delegatedKey));
    return ok(bytesToHex(signature) as ProofOfDelegatedIdentity);
  } catch (error) {
    return err(ProofOfDelegatedSignFailed(error));
  }
}

export const getPublicIdentityKeyFromDelegatedKey = (delegatedKey: DelegatedIdentityKey): string =>
  bytesToHex(p256.getPublicKey(hexToBytes(delegatedKey), false));

type StateDependencies = { dispatch: AppDispatch; platformEncryption: PlatformEncryption };
type OfDevice = { deviceId: string };

export const createLoadDelegatedIdentityKeyFromState =
  ({
    dispatch,
    platformEncryption,
    getDeviceDelegatedIdentityKey,
  }: StateDependencies & { getDeviceDelegatedIdentityKey: (deviceId: string) => string | null }) =>
  async ({ deviceId }: OfDevice): Promise<DelegatedIdentityKey | null> => {
    const sealed = getDeviceDelegatedIdentityKey(deviceId);
    if (!sealed) return null;
    const opened = await platformEncryption.decrypt({ value: sealed });
    // A key that can't sign would fail at every try.
    if (opened.success && isDelegatedIdentityKey(opened.payload)) return opened.payload;
    dispatch(persistentDeviceDataActions.setDelegatedIdentityKey({ deviceId, delegatedKey: null }));
    return null;
  };

export const createRetrieveDelegatedIdentityKeyFromDevice =
  ({ callDevice }: { callDevice: CallDevice }) =>
  async ({
    device,
  }: {
    device: KorvelDevice;
  }): Promise<Result<DelegatedIdentityKey, DeviceFailure>> => {
    if (!device.connected)
      return err(
        DeviceNotConnectedError(
          'Device not connected: createRetrieveDelegatedIdentityKeyFromDevice',
        ),
      );
    const answer = await callDevice((connect) =>
      connect.evoluGetDelegatedIdentityKey({ device: getDeviceSelector(device) }),
    );
    if (answer.success) return ok(asDelegatedIdentityKey(answer.payload.private_key));
    const { message } = answer.error;
    return err(isCanceledErrorMessage(message) ? DeviceCancelledErr() : DeviceError(message));
  };

export const createSaveDelegatedIdentityKey =
  ({ dispatch, platformEncryption }: StateDependencies) =>
  async ({
    deviceId,
    delegatedIdentityKey,
  }: OfDevice & { delegatedIdentityKey: DelegatedIdentityKey }): Promise<void> => {
    const sealed = await platformEncryption.encrypt({ value: delegatedIdentityKey });
    const delegatedKey = sealed.success ? sealed.payload : null;
    dispatch(persistentDeviceDataActions.setDelegatedIdentityKey({ deviceId, delegatedKey }));
  };

type Steps = {
  loadDelegatedIdentityKeyFromState: ReturnType<typeof createLoadDelegatedIdentityKeyFromState>;
  retrieveDelegatedIdentityKeyFromDevice: ReturnType<
    typeof createRetrieveDelegatedIdentityKeyFromDevice
  >;
  saveDelegatedIdentityKey: ReturnType<typeof createSaveDelegatedIdentityKey>;
};

export const createEnsureDelegatedIdentityKey =
  (steps: Steps) =>
  async ({
    device,
  }: {
    device: KorvelDeviceWithState;
  }): Promise<Result<DelegatedIdentityKey, DeviceFailure>> => {
    const deviceId = device.id;
    const known = await steps.loadDelegatedIdentityKeyFromState({ deviceId });
    if (known) return ok(known);
    const retrieved = await steps.retrieveDelegatedIdentityKeyFromDevice({ device });
    if (retrieved.success)
      await steps.saveDelegatedIdentityKey({ deviceId, delegatedIdentityKey: retrieved.payload });
    return retrieved;
  };

export type EnsureDelegatedIdentityKey = ReturnType<typeof createEnsureDelegatedIdentityKey>;

export const delegatedIdentityKeyCompositionRoot = ({
  dispatch,
  getState,
  platformEncryption,
  callDevice,
}: StateDependencies & { getState: () => RootState; callDevice: CallDevice }) => ({
  ensureDelegatedIdentityKey: createEnsureDelegatedIdentityKey({
    loadDelegatedIdentityKeyFromState: createLoadDelegatedIdentityKeyFromState({
      dispatch,
      platformEncryption,
      getDeviceDelegatedIdentityKey: toGetter(getState, selectDelegatedIdentityKeyByDeviceId),
    }),
    retrieveDelegatedIdentityKeyFromDevice: createRetrieveDelegatedIdentityKeyFromDevice({
      callDevice,
    }),
    saveDelegatedIdentityKey: createSaveDelegatedIdentityKey({ dispatch, platformEncryption }),
  }),
});
