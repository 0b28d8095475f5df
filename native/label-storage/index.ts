export { createVeltoSyncNativeCompositionRoot } from './compositionRoot';
