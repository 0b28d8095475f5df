import accountList from './accountList';
import appShell from './appShell';
import assets from './assets';
import bluetooth from './bluetooth';
import device from './device';
import deviceManager from './deviceManager';
import earn from './earn';
import forms from './forms';
import generic from './generic';
import khp from './khp';
import moduleAccounts from './moduleAccounts';
import moduleClipboard from './moduleClipboard';
import moduleConnectDevice from './moduleConnectDevice';
import moduleDevice from './moduleDevice';
import moduleHome from './moduleHome';
import moduleOnboarding from './moduleOnboarding';
import modulePassphrase from './modulePassphrase';
import moduleSend from './moduleSend';
import notifications from './notifications';
import search from './search';
import tradingResidence from './tradingResidence';
import transactionManagement from './transactionManagement';

export const messages = {
  accountList,
  appShell,
  assets,
  bluetooth,
  device,
  deviceManager,
  earn,
  forms,
  generic,
  khp,
  moduleAccounts,
  moduleClipboard,
  moduleConnectDevice,
  moduleDevice,
  moduleHome,
  moduleOnboarding,
  modulePassphrase,
  moduleSend,
  notifications,
  search,
  tradingResidence,
  transactionManagement,
};
