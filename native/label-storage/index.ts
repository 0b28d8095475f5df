export { createVeltoSyncNativeCompositionRoot } from './compositionRoot';
export { deleteAllLabels } from './deleteAllLabels';
