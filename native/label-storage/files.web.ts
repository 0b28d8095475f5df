import type { StoredFiles } from '@velto-common/velto-sync';

// A private window, and old browsers, have no file system.
const open = async () => navigator.storage?.getDirectory?.().catch(() => undefined);

type Folder = FileSystemDirectoryHandle & { keys: () => AsyncIterable<string> };

export const files: StoredFiles = {
  async listFiles() {
    const names: string[] = [];
    const folder = (await open()) as Folder | undefined;
    if (folder) for await (const name of folder.keys()) names.push(name);
    return names;
  },
  async deleteFile(name) {
    // The worker that had it open lets go of it a moment after its end.
    for (let tries = 1; ; tries++)
      try {
        return await (await open())?.removeEntry(name, { recursive: true });
      } catch (error) {
        if (error instanceof DOMException && error.name === 'NotFoundError') return;
        if (tries === 10) throw error;
        await new Promise((resolve) => setTimeout(resolve, 100));
      }
  },
};
