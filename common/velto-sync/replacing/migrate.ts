// Labels follow a payment whose fee is raised, as that gives it another id.

import { parseStaticSessionId } from '@velto-common/device';
import { type RootState, toGetter } from '@velto-common/redux-utils';
import { selectTransactions } from '@velto-common/transactions';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { parseAccountKey } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { selectIsVeltoSyncEnabled } from '../core/veltoSyncSlice';
import { selectVeltoSyncOutputLabelsByAccount } from '../labels/selectors';
import type { OutputLabelRow } from '../labels/veltoSyncDataSlice';
import type { VeltoSyncService } from '../service';
import { matchOutputs, type Output } from './matching';
import { findLabelsToBeMovedOrDeleted } from './plan';

type UpdateOutputLabel = VeltoSyncService['labeling']['updateOutputLabel'];
type OfWallet = { deviceStaticSessionId: StaticSessionId };

export type Replacement = {
  prevTxId: string;
  newTxId: string;
  /** Without them the outputs are where they were. */
  newOutputs?: readonly Output[];
};

declare module '@velto-common/redux-utils' {
  interface Services {
    /** To be called while the store still has the replaced payment. */
    migrateVeltoSyncLabelsForRbfTransaction?: (replacement: Replacement) => Promise<void>;
  }
}

export const createSetLabelsForVeltoSync =
  ({ updateOutputLabel }: { updateOutputLabel: UpdateOutputLabel }) =>
  async ({ rows, ...wallet }: OfWallet & { rows: readonly Omit<OutputLabelRow, 'id'>[] }) => {
    for (const { txId, txTargetId, label, accountDescriptor, networkSymbol } of rows) {
      const row = { txId, txTargetId, label, accountDescriptor, networkSymbol };
      const result = await updateOutputLabel({ ...wallet, ...row });
      if (!result.success) return false;
    }
    return true;
  };

export const createDeleteLabelsForVeltoSync = (dependencies: {
  updateOutputLabel: UpdateOutputLabel;
}) => {
  const setLabels = createSetLabelsForVeltoSync(dependencies);
  return ({ rows, ...wallet }: Parameters<typeof setLabels>[0]) =>
    setLabels({ ...wallet, rows: rows.map((row) => ({ ...row, label: null })) });
};

export const createMigrateVeltoSyncLabelsForRbfTransaction =
  ({
    getState,
    getOutputs,
    deleteLabelsForVeltoSync,
    setLabelsForVeltoSync,
  }: {
    getState: () => RootState;
    getOutputs: (
      walletDescriptor: string,
      accountDescriptor: string,
      networkSymbol: NetworkSymbol,
    ) => readonly OutputLabelRow[];
    deleteLabelsForVeltoSync: ReturnType<typeof createDeleteLabelsForVeltoSync>;
    setLabelsForVeltoSync: ReturnType<typeof createSetLabelsForVeltoSync>;
  }) =>
  async ({ prevTxId, newTxId, newOutputs }: Replacement): Promise<void> => {
    if (!selectIsVeltoSyncEnabled(getState())) return;
    // All of it is read before the first wait: then the store forgets the payment.
    const moves = Object.entries(
      findLabelsToBeMovedOrDeleted({
        prevTxId,
        walletTransactions: selectTransactions(getState()),
      }),
    ).map(([accountKey, { toBeMoved, toBeDeleted }]) => {
      const { deviceStaticSessionId, accountDescriptor, networkSymbol } =
        parseAccountKey(accountKey);
      const { walletDescriptor } = parseStaticSessionId(deviceStaticSessionId);
      const rows = getOutputs(walletDescriptor, accountDescriptor, networkSymbol).filter(
        ({ label }) => label !== null,
      );
      const targets = newOutputs && matchOutputs(toBeMoved.details.vout, newOutputs);
      const moved = rows.flatMap((row) => {
        const txTargetId = targets ? targets.get(row.txTargetId) : row.txTargetId;
        return row.txId === prevTxId && txTargetId !== undefined
          ? [{ ...row, txId: newTxId, txTargetId }]
          : [];
      });
      const gone = new Set(toBeDeleted.map(({ txid }) => txid));
      return { deviceStaticSessionId, moved, old: rows.filter(({ txId }) => gone.has(txId)) };
    });
    // An old label is better than none.
    for (const { deviceStaticSessionId, moved, old } of moves)
      if (await setLabelsForVeltoSync({ deviceStaticSessionId, rows: moved }))
        await deleteLabelsForVeltoSync({ deviceStaticSessionId, rows: old });
  };

export const createMigrateVeltoSyncLabelsForRbfTransactionCompositionRoot = ({
  getState,
  updateOutputLabel,
}: {
  getState: () => RootState;
  updateOutputLabel: UpdateOutputLabel;
}) =>
  createMigrateVeltoSyncLabelsForRbfTransaction({
    getState,
    getOutputs: toGetter(getState, selectVeltoSyncOutputLabelsByAccount),
    deleteLabelsForVeltoSync: createDeleteLabelsForVeltoSync({ updateOutputLabel }),
    setLabelsForVeltoSync: createSetLabelsForVeltoSync({ updateOutputLabel }),
  });
