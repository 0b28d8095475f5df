export { startGallery } from './gallery';
