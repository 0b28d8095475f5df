import type { Brand } from '@korvel/utils';
import { parseStaticSessionId } from '@velto-common/device';
import type { StaticSessionId } from '@velto-common/wallet-types';

/** Wallets of one descriptor share one storage, whatever session they were opened in. */
export type StorageId = Brand<string, 'StorageId'>;
export type VeltoSyncOwnerId = Brand<string, 'VeltoSyncOwnerId'>;
export type VeltoSyncOwnerSecretHex = Brand<string, 'VeltoSyncOwnerSecretHex'>;

export const asStorageId = (text: string) => text as StorageId;
export const asVeltoSyncOwnerId = (text: string) => text as VeltoSyncOwnerId;
export const asVeltoSyncOwnerSecretHex = (text: string) => text as VeltoSyncOwnerSecretHex;

export const createStorageIdFromDeviceStaticSessionId = (id: StaticSessionId): StorageId =>
  asStorageId(parseStaticSessionId(id).walletDescriptor);

// Other installations made the same rows by these ids, so nothing in them is escaped.
const join = (first: string, second: string) => `${first}-${second}`;
export const createVeltoSyncAccountId = join;
export const createVeltoSyncAddressId = join;
export const createVeltoSyncOutputId = (txId: string, txTargetId: string) => join(txId, txTargetId);
