// What the rest of the room knows of the replicated database: one storage for each wallet.
import type { Result } from '@korvel/utils';
import type { VeltoSyncUpdateError } from '../core/errors';
import type {
  AccountLabelRow,
  AddressLabelRow,
  OutputLabelRow,
  WalletLabelRow,
} from '../labels/veltoSyncDataSlice';

export type LabelTable<Row, Written = Row> = {
  update: (row: Written) => Result<undefined, VeltoSyncUpdateError>;
  /** Gets all rows at once, now and after each change. Answers how to end it. */
  subscribe: (listener: { onChange: (rows: Row[]) => void }) => () => void;
};

export type VeltoSyncStorage = {
  data: {
    wallets: LabelTable<WalletLabelRow>;
    accounts: LabelTable<AccountLabelRow>;
    addresses: LabelTable<AddressLabelRow>;
    outputs: LabelTable<OutputLabelRow, Omit<OutputLabelRow, 'id'>>;
  };
  /** Resolves when all that is in the file was delivered: right after the start that takes a while. */
  load: () => Promise<unknown>;
  updateRelayUrl: (url: string | null) => Promise<void>;
  forceResync: () => Promise<void>;
  disconnectRelay: () => Promise<void>;
  dispose: () => Promise<void>;
};
