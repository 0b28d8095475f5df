export { type Bip329Label, type SyncedLabels, veltoSyncToBip329 } from './bip329/records';
export {
  type Bip329Service,
  createBip329CompositionRoot,
  shouldDisplayExportImportBip329Labels,
} from './bip329/service';
export { createLabelFile, type LabelFile } from './bip329/writer';
export { createVeltoSyncCompositionRoot, type VeltoSyncInputs } from './compositionRoot';
export {
  getIsVeltoSyncLabelingActionEnabled,
  isFwUpgradeNeededForVeltoSync,
  isVeltoSyncSupportedByDevice,
  type VeltoSyncInteraction,
} from './core/capability';
export type { EnsureFailure, LabelFailure } from './core/errors';
export {
  getVeltoSyncDefaultRelayUrl,
  isUsingKorvelServer,
  selectVeltoSyncCustomRelayUrl,
  selectVeltoSyncRelayUrl,
} from './core/hosts';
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
  type RelayConnectionStatus,
  selectIsVeltoSyncRelayConnected,
  selectLastVeltoSyncRelayDisconnectedTimestamp,
  selectVeltoSyncRelayConnectionStatuses,
} from './core/relayStatus';
export {
  selectHasDeviceVeltoSyncError,
  selectIsLabellingAllowed,
  selectIsVeltoSyncDebugEnabled,
  selectIsVeltoSyncEnabled,
  selectIsVeltoSyncFeatureAvailable,
  selectVeltoSyncInteraction,
  selectVeltoSyncOwnerForDeviceStaticId,
  type VeltoSyncState,
  veltoSyncActions,
  veltoSyncInitialState,
  veltoSyncReducer,
} from './core/veltoSyncSlice';
export { deleteForgottenStorages, getFileName, type StoredFiles } from './database/files';
export { evoluCreateVeltoSyncOwner } from './database/owner';
export {
  fromVeltoSyncToSearchAccountLabels,
  fromVeltoSyncToSearchAddressLabels,
  fromVeltoSyncToSearchOutputLabels,
} from './labels/search';
export {
  type AccountLabels,
  findVeltoSyncAccountLabel,
  type LabelledAccount,
  selectAccountsWithVeltoSyncLabel,
  selectAllAccountsForWallet,
  selectAllAddressesForWallet,
  selectAllLabelsForAccount,
  selectAllOutputsForWallet,
  selectVeltoSyncAccountAddressesByAccount,
  selectVeltoSyncAccountLabel,
  selectVeltoSyncAccounts,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncAddressLabels,
  selectVeltoSyncOutputLabel,
  selectVeltoSyncOutputLabels,
  selectVeltoSyncOutputLabelsByAccount,
  selectVeltoSyncWalletLabel,
  selectVisibleDeviceAccountsWithVeltoSyncLabel,
  selectWalletById,
} from './labels/selectors';
export {
  type AccountLabelRow,
  type AddressLabelRow,
  type OutputLabelRow,
  veltoSyncDataActions,
  veltoSyncDataInitialState,
  veltoSyncDataReducer,
  type WalletLabelRow,
} from './labels/veltoSyncDataSlice';
export {
  type QuotaManagerState,
  quotaManagerInitialState,
  veltoSyncQuotaManagerActions,
  veltoSyncQuotaManagerReducer,
} from './quota/quotaManagerSlice';
export { createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot } from './replacing/migrate';
export type {
  AccountLabelData,
  AddressLabelData,
  EnsureArguments,
  LabelUpdater,
  OutputLabelData,
  VeltoSyncService,
  WalletLabelData,
} from './service';
