export { ConnectPopupScreen } from './ConnectPopupScreen';
export { ConnectPermissionsScreen } from './permissions/ConnectPermissionsScreen';
export { WalletConnectSessionPopupScreen } from './sites/ProposalScreen';
export { WalletConnectSwitchAccountScreen } from './sites/SwitchAccountScreen';
export { WalletConnectPairScreen } from './sites/WalletConnectPairScreen';
