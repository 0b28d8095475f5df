import { sanitizeFilename } from '@korvel/utils';
import { type SyncedLabels, veltoSyncToBip329 } from './records';

type LabelFile = { name: string; mediaType: string; text: string };

/** One record on each line, and no line end after the last. */
export function createLabelFile(
  accountLabel: string | null | undefined,
  { outputLabels, addressLabels }: SyncedLabels,
  now = new Date(),
): LabelFile {
  const records = veltoSyncToBip329({ outputLabels, addressLabels, allSpendable: true });
  const name = sanitizeFilename(accountLabel || 'account_labels') ?? 'account_labels';
  return {
    name: `${name}-${now.toISOString().replace(/[:.]/g, '-')}.jsonl`,
    mediaType: 'application/jsonl',
    text: records.map((record) => JSON.stringify(record)).join('\n'),
  };
}
