export { ComponentGalleryScreen } from './ComponentGalleryScreen';
export { DevUtilsScreen } from './devUtils/DevUtilsScreen';
export { startGallery } from './gallery';
export { MessageSystemExperimentsScreen } from './messageSystem/MessageSystemExperimentsScreen';
export { MessageSystemManagerScreen } from './messageSystem/MessageSystemManagerScreen';
