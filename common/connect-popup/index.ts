export { connectPopupCallThunk, isDeviceReconnectError } from './call/callThunk';
export { toConnectV9ErrorPayload } from './call/compatibility';
export { connectPopupMiddleware } from './call/popupMiddleware';
export { connectPopupVerifyAddressThunk } from './call/verifyAddress';
export { type GivenAllowance, readGivenAllowance } from './flows/readAllowance';
export { connectPopupDeeplinkThunk } from './links/deeplink';
export { getOpenTab, isUtxoNetwork } from './selecting/candidates';
export { connectPopupLoadSelectAccountPageThunk } from './selecting/loadPage';
export { connectPopupVerifySelectAccountThunk } from './selecting/verifyCandidate';
export {
  type ChosenPayment,
  type ConnectPopupActiveCall,
  type ConnectPopupAddress,
  type ConnectPopupSelectedFee,
  type PendingCallback,
  SELECT_ACCOUNT_PAGE_SIZE,
  type SelectAccountCandidate,
} from './state/activeCall';
export {
  CALL_SOURCE_DEEPLINK,
  CALL_SOURCE_DESKTOP_WS,
  CALL_SOURCE_MCP,
  CALL_SOURCE_WALLETCONNECT,
  CALL_SOURCE_WEB,
  type ConnectPopupCall,
  type ConnectPopupCallSource,
} from './state/callSource';
export {
  type ConnectAppPermission,
  groupPermissionsByCoin,
  isOriginTrusted,
  PERMISSION_PREVIEW_LIMIT,
  permissionIcons,
} from './state/permissions';
export {
  selectConnectAppPermissions,
  selectConnectPopupCall,
  selectConnectPopupCallWithState,
  selectIsAwaitingDevice,
  selectIsConnectAppSilentModeByOrigin,
  selectPendingCallback,
} from './state/selectors';
export {
  type ConnectPopupState,
  connectPopupActions,
  connectPopupInitialState,
  prepareConnectPopupReducer,
} from './state/slice';
export {
  type PopupSimulation,
  useTxSimulationPopupCall,
} from './state/useTxSimulationPopupCall';
