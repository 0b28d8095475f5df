import { captureException } from '@korvel/utils';
import {
  createRelayEventFilter,
  createUpdateRelayConnectionStatus,
  createVeltoSyncCompositionRoot,
  deleteForgottenStorages,
  evoluCreateVeltoSyncOwner,
  type VeltoSyncInputs,
  type VeltoSyncService,
} from '@velto-common/velto-sync';
import { files } from './files';

type Inputs = Omit<
  VeltoSyncInputs,
  | 'createVeltoStorage'
  | 'keepStorages'
  | 'createVeltoSyncOwner'
  | 'getIsTorEnabled'
  | 'subscribeError'
  | 'veltoSyncUncontrolledErrorHandler'
  | 'onStorageEnsured'
>;

/** Its type alone: the rest of the database's record may hold what a label says. */
export const nameDatabaseError = (record: string) =>
  new Error(`labels database: ${/"type":"(\w+)"/.exec(record)?.[1] ?? 'unknown error'}`);

/** Labels sync on this phone. The database itself is loaded with the first wallet that syncs. */
export function createVeltoSyncNativeCompositionRoot(inputs: Inputs): VeltoSyncService {
  let onRelayError: Parameters<VeltoSyncInputs['subscribeError']>[0] = async () => {};
  let factory: Promise<VeltoSyncInputs['createVeltoStorage']> | undefined;

  async function loadFactory() {
    const [{ createEvoluStorageFactory }, { platform }] = await Promise.all([
      import('@velto-common/velto-sync/database'),
      import('./platform'),
    ]);
    return createEvoluStorageFactory({
      platform,
      onRelayError: (error) => void onRelayError(error).catch(captureException),
      onRelayEvent: createRelayEventFilter(createUpdateRelayConnectionStatus(inputs)),
    });
  }

  return createVeltoSyncCompositionRoot({
    ...inputs,
    async createVeltoStorage(wallet) {
      factory ??= loadFactory();
      factory.catch(() => {
        factory = undefined;
      });
      return (await factory)(wallet);
    },
    keepStorages: (known) => deleteForgottenStorages(files, known),
    createVeltoSyncOwner: evoluCreateVeltoSyncOwner,
    getIsTorEnabled: () => false,
    subscribeError: (handler) => {
      onRelayError = handler;
    },
    veltoSyncUncontrolledErrorHandler: ({ error }) => {
      if (error.type === 'RelayOther') captureException(nameDatabaseError(error.message));
    },
    onStorageEnsured: async () => {},
  });
}
