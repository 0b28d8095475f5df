import type { ImageStore } from '@korvel/connect';
import { File, Paths } from 'expo-file-system';

// In the cache folder: the phone may clear it, and then the image is loaded again.
const getFiles = () => ({
  name: new File(Paths.cache, 'firmware.url'),
  image: new File(Paths.cache, 'firmware.bin'),
});

const remove = (...files: File[]) => {
  for (const file of files) if (file.exists) file.delete();
};

/** The last firmware image, which each first contact with a device is judged by. */
export const imageStore: ImageStore = {
  async read(url) {
    const { name, image } = getFiles();
    if (!name.exists || !image.exists || (await name.text()) !== url) return undefined;
    return new Uint8Array(await image.arrayBuffer());
  },
  async write(url, bytes) {
    const { name, image } = getFiles();
    // The name goes first and comes last: half an image never has one.
    remove(name, image);
    image.create();
    image.write(bytes);
    name.create();
    name.write(url);
  },
  async forget() {
    const { name, image } = getFiles();
    remove(name, image);
  },
};
