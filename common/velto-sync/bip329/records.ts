// Labels as BIP-329 writes them, for other wallets to read.
import type { AddressLabelRow, OutputLabelRow } from '../labels/veltoSyncDataSlice';

export const bip329LabelTypeValues = [
  'tx',
  'addr',
  'wallet',
  'xpub',
  'pubkey',
  'input',
  'output',
] as const;

export type Bip329Label = {
  type: (typeof bip329LabelTypeValues)[number];
  /** What it is attached to: an address, or "transaction id:output". */
  ref: string;
  label: string;
  spendable?: boolean;
};

export type SyncedLabels = {
  outputLabels: readonly Pick<OutputLabelRow, 'txId' | 'txTargetId' | 'label'>[];
  addressLabels: readonly Pick<AddressLabelRow, 'address' | 'label'>[];
};

const toOutput = (
  txId: string,
  target: string,
  label: string,
  spendable: boolean,
): Bip329Label => ({
  type: 'output',
  ref: `${txId}:${target}`,
  label,
  spendable,
});

/** Cleared labels are written too: whoever reads the file is to clear them as well. */
export const veltoSyncToBip329 = ({
  outputLabels,
  addressLabels,
  allSpendable,
}: SyncedLabels & { allSpendable: boolean }): Bip329Label[] => [
  ...outputLabels.map(({ txId, txTargetId, label }) =>
    toOutput(txId, txTargetId, label ?? '', allSpendable),
  ),
  ...addressLabels.map(
    ({ address, label }): Bip329Label => ({ type: 'addr', ref: address, label: label ?? '' }),
  ),
];

/** The labels of one account in the older format, SLIP-15. */
export type LegacyAccountLabels = {
  accountLabel?: string;
  outputLabels?: Record<string, Record<string, string>>;
  addressLabels?: Record<string, string>;
};

export const slip15ToBip329 = (
  { outputLabels = {}, addressLabels = {} }: LegacyAccountLabels,
  spendable = true,
): Bip329Label[] => [
  ...Object.entries(outputLabels).flatMap(([txId, labels]) =>
    Object.entries(labels).flatMap(([index, label]) =>
      label ? [toOutput(txId, index, label, spendable)] : [],
    ),
  ),
  ...Object.entries(addressLabels).flatMap(([address, label]): Bip329Label[] =>
    label ? [{ type: 'addr', ref: address, label }] : [],
  ),
];
