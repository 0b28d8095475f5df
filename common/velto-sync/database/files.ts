// How the files of labels are named. Names can be read by anybody: they tell neither the wallet nor its owner.
import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import type { StorageId } from '../core/identifiers';
import type { VeltoSyncOwner } from '../core/owner';

/** Other installations have the same tables: a change of them needs a new version. */
const SCHEMA_VERSION = 9;
const ALL_VERSIONS = 'korvel-velto-v';
const APP_NAME = ALL_VERSIONS + SCHEMA_VERSION;

const getMark = (text: string) => bytesToHex(sha256(utf8ToBytes(text))).slice(0, 16);
const getFilePrefix = (storageId: StorageId) => `${APP_NAME}-${getMark(storageId)}-`;

/** Another owner of the same wallet couldn't read the file of the first. */
export const getStorageFile = (storageId: StorageId, { ownerId }: VeltoSyncOwner): string =>
  getFilePrefix(storageId) + getMark(ownerId);

/** The name of one opening has a number at its end, which the file hasn't. */
export const getFileName = (name: string): string => name.replace(/-\d+$/, '');

export type StoredFiles = {
  listFiles: () => Promise<string[]>;
  deleteFile: (name: string) => Promise<void>;
};

/** Deletes what is stored of wallets that the app no longer knows. */
export async function deleteForgottenStorages(
  { listFiles, deleteFile }: StoredFiles,
  known: readonly StorageId[],
): Promise<void> {
  const kept = known.map(getFilePrefix);
  for (const name of await listFiles())
    if (name.includes(ALL_VERSIONS) && !kept.some((prefix) => name.includes(prefix)))
      await deleteFile(name);
}
