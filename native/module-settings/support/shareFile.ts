import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** Android calls a file shared once the other app opens, which reads it only later. */
const READING_TIME_MS = 60_000;

let removal: ReturnType<typeof setTimeout> | undefined;

const remove = (file: File) => {
  if (file.exists) file.delete();
};

/** Hands a text to another app, or to the phone's own files. The copy that it needs does not stay. */
export async function shareFile(name: string, text: string): Promise<void> {
  clearTimeout(removal);
  const file = new File(Paths.cache, name);
  remove(file);
  file.create();
  file.write(text);
  try {
    await shareAsync(file.uri, { mimeType: 'text/plain' });
  } finally {
    removal = setTimeout(remove, READING_TIME_MS, file);
  }
}
