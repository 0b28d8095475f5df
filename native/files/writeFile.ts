import { Directory } from 'expo-file-system';
import type { TextFile } from './saveFile';

export async function writeFile({ name, mediaType, text }: TextFile): Promise<void> {
  const directory = await Directory.pickDirectoryAsync();
  directory.createFile(name, mediaType).write(text);
}
