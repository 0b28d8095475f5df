// Labels as searches look them up.
import type { AccountLabels } from './selectors';
import type { AddressLabelRow, OutputLabelRow } from './veltoSyncDataSlice';

export function fromVeltoSyncToSearchOutputLabels(rows: readonly OutputLabelRow[] = []) {
  const labels: Record<string, Record<string, string>> = {};
  for (const { txId, txTargetId, label } of rows)
    if (label !== null) labels[txId] = { ...labels[txId], [txTargetId]: label };
  return labels;
}

export const fromVeltoSyncToSearchAddressLabels = (
  rows: readonly AddressLabelRow[] = [],
): Record<string, string> =>
  Object.fromEntries(
    rows.flatMap(({ address, label }) => (label === null ? [] : [[address, label]])),
  );

export const fromVeltoSyncToSearchAccountLabels = ({
  accountLabel,
  outputLabels,
  addressLabels,
}: Pick<AccountLabels, 'accountLabel'> & Partial<AccountLabels>) => ({
  accountLabel,
  outputLabels: fromVeltoSyncToSearchOutputLabels(outputLabels),
  addressLabels: fromVeltoSyncToSearchAddressLabels(addressLabels),
});
