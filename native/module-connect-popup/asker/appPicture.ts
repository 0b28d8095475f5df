import type { ImageSource } from 'expo-image';
import { getProxiedPicture } from './imageProxy';

/** The picture of an app by way of the maker's proxy: its own server would learn who uses it. */
export const useAppPicture = (src: string | undefined): ImageSource | undefined =>
  src ? getProxiedPicture(src) : undefined;
