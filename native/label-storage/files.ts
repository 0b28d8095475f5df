import type { StoredFiles } from '@velto-common/velto-sync';
import { Directory, Paths } from 'expo-file-system';

export const getLabelsFolder = () => new Directory(Paths.document, 'labels');

/** A database may have files beside it: all bear its name. */
const list = () => {
  const folder = getLabelsFolder();
  return folder.exists ? folder.list() : [];
};

export const files: StoredFiles = {
  listFiles: async () => list().map(({ name }) => name),
  async deleteFile(name) {
    for (const file of list()) if (file.name === name) file.delete();
  },
};
