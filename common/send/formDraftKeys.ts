import { throwError } from '@korvel/utils';
import { type FormDraftKeyPrefix, FormDraftPrefixKeyValues } from '@velto-common/wallet-constants';

export type FormDraftKey = `${FormDraftKeyPrefix}/${string}`;

export const getFormDraftKey = (prefix: FormDraftKeyPrefix, key: string): FormDraftKey =>
  `${prefix}/${key}`;

export function parseFormDraftKey(draftKey: string): [prefix: FormDraftKeyPrefix, key: string] {
  const slash = draftKey.indexOf('/');
  if (slash < 0) return throwError('Invalid formDraftKey');
  return [draftKey.slice(0, slash) as FormDraftKeyPrefix, draftKey.slice(slash + 1)];
}

/** Drafts of payments are kept apart, with the rest of the send flow. */
export const isFormDraftKeyPrefix = (
  prefix: string,
): prefix is (typeof FormDraftPrefixKeyValues)[number] =>
  (FormDraftPrefixKeyValues as readonly string[]).includes(prefix);
