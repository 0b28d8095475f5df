import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** Hands a text to another app, or to the phone's own files. The copy that it needs does not stay. */
export async function shareFile(name: string, text: string): Promise<void> {
  const file = new File(Paths.cache, name);
  if (file.exists) file.delete();
  file.create();
  file.write(text);
  try {
    await shareAsync(file.uri, { mimeType: 'text/plain' });
  } finally {
    file.delete();
  }
}
