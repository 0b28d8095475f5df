export type { SyncedLabels } from './bip329/records';
export {
  createBip329CompositionRoot,
  shouldDisplayExportImportBip329Labels,
} from './bip329/service';
export { createLabelFile } from './bip329/writer';
export { createVeltoSyncCompositionRoot, type VeltoSyncInputs } from './compositionRoot';
export { isFwUpgradeNeededForVeltoSync } from './core/capability';
export type { LabelFailure } from './core/errors';
export { selectVeltoSyncCustomRelayUrl } from './core/hosts';
export { prepareVeltoSyncMiddleware } from './core/middleware';
export {
  createChangeVeltoSyncServerSchema,
  VELTO_SYNC_SERVER_TYPE_OPTIONS_MAP,
  type VeltoSyncServerType,
} from './core/relayForm';
export {
  createRelayEventFilter,
  createUpdateRelayConnectionStatus,
  type RelayConnectionEvent,
  selectIsVeltoSyncRelayConnected,
  selectVeltoSyncRelayConnectionStatuses,
} from './core/relayStatus';
export {
  selectIsLabellingAllowed,
  selectIsVeltoSyncEnabled,
  selectIsVeltoSyncFeatureAvailable,
  selectVeltoSyncInteraction,
  type VeltoSyncState,
  veltoSyncActions,
  veltoSyncInitialState,
  veltoSyncReducer,
} from './core/veltoSyncSlice';
export { deleteForgottenStorages, getFileName, type StoredFiles } from './database/files';
export { evoluCreateVeltoSyncOwner } from './database/owner';
export {
  selectAllLabelsForAccount,
  selectVeltoSyncAccountLabel,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncAddressLabels,
  selectVeltoSyncOutputLabel,
  selectVeltoSyncWalletLabel,
} from './labels/selectors';
export {
  type AddressLabelRow,
  veltoSyncDataActions,
  veltoSyncDataInitialState,
  veltoSyncDataReducer,
} from './labels/veltoSyncDataSlice';
export {
  type QuotaManagerState,
  quotaManagerInitialState,
  veltoSyncQuotaManagerReducer,
} from './quota/quotaManagerSlice';
export { createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot } from './replacing/migrate';
export type { VeltoSyncService } from './service';
