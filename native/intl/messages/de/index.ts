import accountList from './accountList';
import accounts from './accounts';
import appShell from './appShell';
import assets from './assets';
import banner from './banner';
import biometrics from './biometrics';
import bluetooth from './bluetooth';
import device from './device';
import deviceManager from './deviceManager';
import earn from './earn';
import firmware from './firmware';
import forms from './forms';
import generic from './generic';
import graph from './graph';
import khp from './khp';
import moduleAccountImport from './moduleAccountImport';
import moduleAccountManagement from './moduleAccountManagement';
import moduleAccounts from './moduleAccounts';
import moduleActivityCenter from './moduleActivityCenter';
import moduleAddAccounts from './moduleAddAccounts';
import moduleAssets from './moduleAssets';
import moduleAuthenticityChecks from './moduleAuthenticityChecks';
import moduleCheckBackup from './moduleCheckBackup';
import moduleClipboard from './moduleClipboard';
import moduleConnectDevice from './moduleConnectDevice';
import moduleConnectPopup from './moduleConnectPopup';
import moduleDemoAccountQuestionnaire from './moduleDemoAccountQuestionnaire';
import moduleDevice from './moduleDevice';
import moduleDeviceOnboarding from './moduleDeviceOnboarding';
import moduleDeviceSettings from './moduleDeviceSettings';
import moduleHome from './moduleHome';
import moduleOnboarding from './moduleOnboarding';
import modulePassphrase from './modulePassphrase';
import moduleReceive from './moduleReceive';
import moduleSend from './moduleSend';
import moduleSettings from './moduleSettings';
import moduleStellarToken from './moduleStellarToken';
import moduleTrading from './moduleTrading';
import notifications from './notifications';
import qrCode from './qrCode';
import search from './search';
import tradingAtoms from './tradingAtoms';
import tradingResidence from './tradingResidence';
import transactionManagement from './transactionManagement';
import transactions from './transactions';
import veltoSync from './veltoSync';

export const messages = {
  accountList,
  accounts,
  appShell,
  assets,
  banner,
  biometrics,
  bluetooth,
  device,
  deviceManager,
  earn,
  firmware,
  forms,
  generic,
  graph,
  khp,
  moduleAccountImport,
  moduleAccountManagement,
  moduleAccounts,
  moduleActivityCenter,
  moduleAddAccounts,
  moduleAssets,
  moduleAuthenticityChecks,
  moduleCheckBackup,
  moduleClipboard,
  moduleConnectDevice,
  moduleConnectPopup,
  moduleDemoAccountQuestionnaire,
  moduleDevice,
  moduleDeviceOnboarding,
  moduleDeviceSettings,
  moduleHome,
  moduleOnboarding,
  modulePassphrase,
  moduleReceive,
  moduleSend,
  moduleSettings,
  moduleStellarToken,
  moduleTrading,
  notifications,
  qrCode,
  search,
  tradingAtoms,
  tradingResidence,
  transactionManagement,
  transactions,
  veltoSync,
};
