import type { ImageStore } from '@korvel/connect';
import { clear, createStore, get, set } from 'idb-keyval';

const store = createStore('velto-firmware', 'images');

export const imageStore: ImageStore = {
  read: (url) => get(url, store),
  async write(url, image) {
    await clear(store);
    await set(url, image, store);
  },
  forget: () => clear(store),
};
