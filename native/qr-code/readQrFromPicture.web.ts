import type { readQrFromPicture as ReadQrFromPicture } from './readQrFromPicture';
import { readQrPixels } from './readQrPixels.web';

export const readQrFromPicture: typeof ReadQrFromPicture = async (uri) => {
  const picture = new Image();
  picture.src = uri;
  await picture.decode();
  return readQrPixels(picture, picture.naturalWidth, picture.naturalHeight);
};
