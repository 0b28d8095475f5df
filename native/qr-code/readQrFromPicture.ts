import { scanFromURLAsync } from 'expo-camera';

/** The text of the first code in a picture of the phone, or nothing. */
export async function readQrFromPicture(uri: string): Promise<string | undefined> {
  const [code] = await scanFromURLAsync(uri, ['qr']);
  return code?.data;
}
