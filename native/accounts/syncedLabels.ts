// The labels that are synced between a user's phones, as rows and names ask for them.
import type { RootState } from '@velto-common/redux-utils';
import { createSimpleTargetId } from '@velto-common/transactions';
import { selectVeltoSyncOutputLabel as selectByTargetId } from '@velto-common/velto-sync';
import type { StaticSessionId } from '@velto-common/wallet-types';

export {
  selectIsLabellingAllowed,
  selectVeltoSyncAccountLabel,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncWalletLabel,
} from '@velto-common/velto-sync';

export const selectVeltoSyncOutputLabel = (
  state: RootState,
  txId: string,
  outputIndex: number,
  deviceStaticSessionId: StaticSessionId,
): string | null =>
  selectByTargetId(state, txId, createSimpleTargetId({ n: outputIndex }), deviceStaticSessionId);
