// The labels of one account out of the app and back in: `services.bip329`.
import { ok, type Result, resolveAfter } from '@korvel/utils';
import { parseStaticSessionId } from '@velto-common/device';
import type { Account, AccountKey, StaticSessionId } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import type { LabelFailure } from '../core/errors';
import type { AccountLabels } from '../labels/selectors';
import type { VeltoSyncService } from '../service';
import {
  type Bip329Label,
  type LegacyAccountLabels,
  slip15ToBip329,
  veltoSyncToBip329,
} from './records';

type Export = { accountLabel: string | null; labelsToExport: Bip329Label[] };
type Import = {
  deviceStaticSessionId: StaticSessionId;
  accountDescriptor: string;
  bip329Labels: readonly Bip329Label[];
};

type Bip329Service = {
  export: (of: { account: Account }) => Export;
  /** Stops at the first label that can't be written; those before it stay. */
  import: (labels: Import) => Promise<Result<undefined, LabelFailure>>;
};

declare module '@velto-common/redux-utils' {
  interface Services {
    bip329: Bip329Service;
  }
}

type Dependencies = Pick<
  VeltoSyncService['labeling'],
  'updateAddressLabel' | 'updateOutputLabel'
> & {
  getIsVeltoSyncEnabled: () => boolean;
  getAllLabelsForAccount: (account: {
    walletDescriptor: string;
    accountDescriptor: string;
    networkSymbol: NetworkSymbol;
  }) => AccountLabels;
  getLegacyAccountLabels: (accountKey: AccountKey) => LegacyAccountLabels;
  getAccounts: () => readonly Account[];
};

const BATCH = 500;

const toWallet = (id: StaticSessionId) => parseStaticSessionId(id).walletDescriptor;

const createLegacyToBip329 =
  ({ getLegacyAccountLabels }: Pick<Dependencies, 'getLegacyAccountLabels'>) =>
  ({ account }: { account: Account }): Export => {
    const labels = getLegacyAccountLabels(account.key);
    return { accountLabel: labels.accountLabel ?? null, labelsToExport: slip15ToBip329(labels) };
  };

const createVeltoSyncToBip329 =
  ({ getAllLabelsForAccount }: Pick<Dependencies, 'getAllLabelsForAccount'>) =>
  ({ account }: { account: Account }): Export => {
    const { accountLabel, ...labels } = getAllLabelsForAccount({
      walletDescriptor: toWallet(account.deviceState),
      accountDescriptor: account.descriptor,
      networkSymbol: account.symbol,
    });
    return { accountLabel, labelsToExport: veltoSyncToBip329({ ...labels, allSpendable: true }) };
  };

const createBip329ToVeltoSync = ({
  getIsVeltoSyncEnabled,
  getAccounts,
  updateAddressLabel,
  updateOutputLabel,
}: Dependencies) => {
  /** Labels under another network than the account's own would never be seen among its labels again. */
  const findNetwork = ({ deviceStaticSessionId, accountDescriptor }: Import): NetworkSymbol =>
    getAccounts().find(
      ({ descriptor, deviceState }) =>
        descriptor === accountDescriptor &&
        toWallet(deviceState) === toWallet(deviceStaticSessionId),
    )?.symbol ?? 'btc';

  return async (imported: Import): Promise<Result<undefined, LabelFailure>> => {
    const { bip329Labels, deviceStaticSessionId, accountDescriptor } = imported;
    const networkSymbol = findNetwork(imported);
    for (const [index, { type, ref, label: text }] of bip329Labels.entries()) {
      // The phone has one thread: what was brought so far is written while screens may move on.
      if (index && index % BATCH === 0) await resolveAfter();
      // The next label would open the wallet's storage again.
      if (!getIsVeltoSyncEnabled()) break;
      const label = text ?? null;
      const common = { label, networkSymbol, deviceStaticSessionId, accountDescriptor };
      const [txId, txTargetId] = ref.split(':');
      let written: Result<undefined, LabelFailure> = ok(undefined);
      if (type === 'addr') written = await updateAddressLabel({ ...common, address: ref });
      if (type === 'output' && txId && txTargetId)
        written = await updateOutputLabel({ ...common, txId, txTargetId });
      if (!written.success) return written;
    }
    return ok(undefined);
  };
};

export function createBip329CompositionRoot(dependencies: Dependencies): { bip329: Bip329Service } {
  const { getIsVeltoSyncEnabled } = dependencies;
  const exportLegacy = createLegacyToBip329(dependencies);
  const exportSynced = createVeltoSyncToBip329(dependencies);
  const importSynced = createBip329ToVeltoSync(dependencies);
  return {
    bip329: {
      export: (of) => (getIsVeltoSyncEnabled() ? exportSynced(of) : exportLegacy(of)),
      import: importSynced,
    },
  };
}

/** Only bitcoin's family has addresses and outputs that other wallets know as well. */
export const shouldDisplayExportImportBip329Labels = ({
  account,
  isVeltoSyncEnabled,
  isMetadataEnabled = false,
}: {
  account?: Account | null;
  isVeltoSyncEnabled: boolean;
  isMetadataEnabled?: boolean;
}): boolean => account?.networkType === 'bitcoin' && (isVeltoSyncEnabled || isMetadataEnabled);
