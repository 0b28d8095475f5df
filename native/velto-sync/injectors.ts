// Each hands a screen one operation of the labels' service, the very function.
import type { Services } from '@velto-common/redux-utils';

export const injectTurnOnVeltoSync = ({ veltoSync: { turnOnVeltoSync } }: Services) => ({
  turnOnVeltoSync,
});
export const injectTurnOffVeltoSync = ({ veltoSync: { turnOffVeltoSync } }: Services) => ({
  turnOffVeltoSync,
});
export const injectChangeRelayUrl = ({ veltoSync: { changeRelayUrl } }: Services) => ({
  changeRelayUrl,
});
export const injectDisconnectAllRelays = ({ veltoSync: { disconnectAllRelays } }: Services) => ({
  disconnectAllRelays,
});
export const injectReconnectAllRelays = ({ veltoSync: { reconnectAllRelays } }: Services) => ({
  reconnectAllRelays,
});
export const injectDangerouslyWipeAllLabelsFromWallet = ({
  veltoSync: { dangerouslyWipeAllLabelsFromWallet },
}: Services) => ({ dangerouslyWipeAllLabelsFromWallet });
export const injectEnsureWalletVeltoSyncOn = ({
  veltoSync: { ensureWalletVeltoSyncOn },
}: Services) => ({ ensureWalletVeltoSyncOn });
export const injectUpdateWalletLabel = ({ veltoSync: { labeling } }: Services) => ({
  updateWalletLabel: labeling.updateWalletLabel,
});
export const injectUpdateAccountLabel = ({ veltoSync: { labeling } }: Services) => ({
  updateAccountLabel: labeling.updateAccountLabel,
});
export const injectUpdateAddressLabel = ({ veltoSync: { labeling } }: Services) => ({
  updateAddressLabel: labeling.updateAddressLabel,
});
export const injectUpdateOutputLabel = ({ veltoSync: { labeling } }: Services) => ({
  updateOutputLabel: labeling.updateOutputLabel,
});
export const injectBip329 = ({ bip329 }: Services) => ({ bip329 });
