import type { StoredFiles } from '@velto-common/velto-sync';
import { Directory } from 'expo-file-system';
import { defaultDatabaseDirectory } from 'expo-sqlite';

/** A database may have files beside it: all bear its name. */
const list = () => {
  const folder = new Directory(`file://${defaultDatabaseDirectory}`);
  return folder.exists ? folder.list() : [];
};

export const files: StoredFiles = {
  listFiles: async () => list().map(({ name }) => name),
  async deleteFile(name) {
    for (const file of list()) if (file.name === name) file.delete();
  },
};
