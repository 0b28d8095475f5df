import { File } from 'expo-file-system';
import { isPickerCancellation } from './saveFile';

/** The whole text of the file that the user picks, or nothing if none is. */
export async function pickTextFile(): Promise<string | undefined> {
  try {
    const { result } = await File.pickFileAsync();
    return result?.text();
  } catch (error) {
    if (isPickerCancellation(error)) return undefined;
    throw error;
  }
}
