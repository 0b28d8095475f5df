// The sync owner of a wallet: from the store, or from the device for a proof.
import { err, exhaustive, ok, type Result } from '@korvel/utils';
import {
  DeviceError,
  DeviceNotConnectedError,
  isKorvelDeviceWithState,
} from '@velto-common/device';
import type { AppDispatch } from '@velto-common/redux-utils';
import { notificationsActions } from '@velto-common/toast-notifications';
import type {
  KorvelDevice,
  KorvelDeviceWithState,
  StaticSessionId,
} from '@velto-common/wallet-types';
import {
  type CreateVeltoSyncOwnerError,
  type DeviceFailure,
  type KeysFailure,
  type ProofOfDelegatedSignFailed,
  VeltoSyncUnavailableOnDeviceError,
} from '../core/errors';
import {
  deserializeVeltoSyncOwner,
  isVeltoSyncOwner,
  serializeVeltoSyncOwner,
  type VeltoSyncOwner,
} from '../core/owner';
import { veltoSyncActions } from '../core/veltoSyncSlice';
import {
  type DelegatedIdentityKey,
  type EnsureDelegatedIdentityKey,
  getDeviceSelector,
  getProofOfDelegatedIdentity,
} from './delegatedIdentity';
import type { CallDevice, PlatformEncryption } from './platform';

type StateDependencies = { dispatch: AppDispatch; platformEncryption: PlatformEncryption };
type OfWallet = { deviceStaticId: StaticSessionId };

export const createLoadVeltoSyncOwnerFromState =
  ({
    dispatch,
    platformEncryption,
    getDeviceVeltoSyncOwner,
  }: StateDependencies & { getDeviceVeltoSyncOwner: (id: StaticSessionId) => string | null }) =>
  async ({ deviceStaticId }: OfWallet): Promise<VeltoSyncOwner | null> => {
    const sealed = getDeviceVeltoSyncOwner(deviceStaticId);
    if (!sealed) return null;
    const opened = await platformEncryption.decrypt({ value: sealed });
    if (opened.success && isVeltoSyncOwner(opened.payload))
      return deserializeVeltoSyncOwner(opened.payload);
    dispatch(veltoSyncActions.setVeltoSyncOwner({ deviceStaticId, owner: null }));
    return null;
  };

export const createSaveVeltoSyncOwner =
  ({ dispatch, platformEncryption }: StateDependencies) =>
  async ({
    deviceStaticId,
    veltoSyncOwner,
  }: OfWallet & { veltoSyncOwner: VeltoSyncOwner }): Promise<void> => {
    const sealed = await platformEncryption.encrypt({
      value: serializeVeltoSyncOwner(veltoSyncOwner),
    });
    const owner = sealed.success ? sealed.payload : null;
    dispatch(veltoSyncActions.setVeltoSyncOwner({ deviceStaticId, owner }));
  };

type OwnerFailure =
  DeviceFailure | ReturnType<typeof ProofOfDelegatedSignFailed | typeof CreateVeltoSyncOwnerError>;
type OwnerRequest = { device: KorvelDeviceWithState; delegatedKey: DelegatedIdentityKey };

export const createRetrieveVeltoSyncOwner =
  ({
    callDevice,
    createVeltoSyncOwner,
  }: {
    callDevice: CallDevice;
    createVeltoSyncOwner: (answer: {
      data: string;
    }) => Result<VeltoSyncOwner, ReturnType<typeof CreateVeltoSyncOwnerError>>;
  }) =>
  async ({ device, delegatedKey }: OwnerRequest): Promise<Result<VeltoSyncOwner, OwnerFailure>> => {
    if (!device.connected)
      return err(DeviceNotConnectedError('Device not connected: createRetrieveVeltoSyncOwner'));
    const proof = getProofOfDelegatedIdentity({ delegatedKey, header: 'EvoluGetNode' });
    if (!proof.success) return proof;
    const answer = await callDevice((connect) =>
      connect.evoluGetNode({
        device: getDeviceSelector(device),
        proof_of_delegated_identity: proof.payload,
      }),
    );
    return answer.success
      ? createVeltoSyncOwner({ data: answer.payload.data })
      : err(DeviceError(answer.error.message));
  };

export const createEnsureVeltoSyncOwner =
  (steps: {
    loadVeltoSyncOwnerFromState: ReturnType<typeof createLoadVeltoSyncOwnerFromState>;
    retrieveVeltoSyncOwner: ReturnType<typeof createRetrieveVeltoSyncOwner>;
    saveVeltoSyncOwner: ReturnType<typeof createSaveVeltoSyncOwner>;
  }) =>
  async (request: OwnerRequest): Promise<Result<VeltoSyncOwner, OwnerFailure>> => {
    const deviceStaticId = request.device.state.staticSessionId;
    const known = await steps.loadVeltoSyncOwnerFromState({ deviceStaticId });
    if (known) return ok(known);
    const retrieved = await steps.retrieveVeltoSyncOwner(request);
    if (retrieved.success)
      await steps.saveVeltoSyncOwner({ deviceStaticId, veltoSyncOwner: retrieved.payload });
    return retrieved;
  };

export type VeltoSyncKeys = { owner: VeltoSyncOwner; delegatedKey: DelegatedIdentityKey };

/** The device's key and the wallet's owner, with the few failures that others need to know. */
export const createEnsureVeltoSyncKeys = ({
  ensureDelegatedIdentityKey,
  getDeviceForStaticSessionId,
  ensureVeltoSyncOwner,
  dispatch,
}: {
  ensureDelegatedIdentityKey: EnsureDelegatedIdentityKey;
  getDeviceForStaticSessionId: (id: StaticSessionId) => KorvelDevice | undefined;
  ensureVeltoSyncOwner: ReturnType<typeof createEnsureVeltoSyncOwner>;
  dispatch: AppDispatch;
}) => {
  const fail = (error: OwnerFailure | { type: 'RefreshDeviceFailed' }) => {
    switch (error.type) {
      case 'DeviceError':
      case 'DeviceCancelled':
      case 'DeviceNotConnectedError':
        return err(error);
      case 'CreateVeltoSyncOwnerError':
      case 'ProofOfDelegatedSignFailed':
      case 'RefreshDeviceFailed':
        // The type alone: the cause may quote the key.
        console.error('labels sync keys', error.type);
        dispatch(notificationsActions.addToast({ type: 'velto-sync-keys-error' }));
        return err(VeltoSyncUnavailableOnDeviceError());
      default:
        return exhaustive(error);
    }
  };

  return async ({
    device,
  }: {
    device?: KorvelDevice;
  }): Promise<Result<VeltoSyncKeys, KeysFailure>> => {
    if (!isKorvelDeviceWithState(device)) return err(VeltoSyncUnavailableOnDeviceError());
    const key = await ensureDelegatedIdentityKey({ device });
    if (!key.success) return fail(key.error);
    // The user may have taken minutes to confirm.
    const refreshed = getDeviceForStaticSessionId(device.state.staticSessionId);
    if (!isKorvelDeviceWithState(refreshed)) return fail({ type: 'RefreshDeviceFailed' });
    const delegatedKey = key.payload;
    const owner = await ensureVeltoSyncOwner({ device: refreshed, delegatedKey });
    return owner.success ? ok({ owner: owner.payload, delegatedKey }) : fail(owner.error);
  };
};
