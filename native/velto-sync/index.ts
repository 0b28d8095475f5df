export { Bip329ManageLabelsCard } from './bip329/Bip329ManageLabelsCard';
export * from './injectors';
export { EditableLabelLayout } from './labelling/EditableLabelLayout';
export { LabelEditForm } from './labelling/LabelEditForm';
export { useSyncLabelForm } from './labelling/useSyncLabelForm';
export { useTurnOnVeltoSyncGuard } from './notices/useTurnOnVeltoSyncGuard';
export { useVeltoSyncErrorHandler } from './notices/useVeltoSyncErrorHandler';
export { SettingsVeltoSyncScreen } from './settings/SettingsVeltoSyncScreen';
export { VeltoSyncRelayUrlCard } from './settings/VeltoSyncRelayUrlCard';
