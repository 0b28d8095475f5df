import { parseStaticSessionId, selectDevices } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import type { VeltoSyncOwnerId } from './identifiers';
import type { VeltoSyncOwner } from './owner';

const toDescriptor = (id: StaticSessionId) => parseStaticSessionId(id).walletDescriptor;

/** Which wallets there are, by their devices and by the owners that the relay knows them by. */
export function createWalletDirectory(getState: () => RootState) {
  const opened = new Map<VeltoSyncOwnerId, StaticSessionId>();
  const getKnown = () =>
    selectDevices(getState()).flatMap(({ state }) => state?.staticSessionId ?? []);

  /** Two devices with the same words have the same wallets. */
  const findWallet = (walletDescriptor: string): StaticSessionId | undefined =>
    getKnown().find((id) => toDescriptor(id) === walletDescriptor);

  return {
    getKnown,
    findWallet,
    /** Also those whose device was forgotten while they were open. */
    getAllDeviceSessionIds: (): StaticSessionId[] => [
      ...new Set([
        ...getKnown(),
        ...(Object.keys(getState().veltoSync.owners) as StaticSessionId[]),
        ...opened.values(),
      ]),
    ],
    getWalletOfOwner(ownerId: VeltoSyncOwnerId) {
      const wallet = opened.get(ownerId);
      return wallet && findWallet(toDescriptor(wallet));
    },
    onWalletOpened: ({ ownerId }: VeltoSyncOwner, wallet: StaticSessionId) =>
      void opened.set(ownerId, wallet),
    clear: () => opened.clear(),
  };
}
export type WalletDirectory = ReturnType<typeof createWalletDirectory>;
