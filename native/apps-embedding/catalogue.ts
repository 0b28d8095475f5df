import { Type } from '@korvel/schema-utils';
import { settings } from '@korvel/settings';
import { parseJSON } from '@korvel/utils';

export const ENTRY_ID_MAX_LENGTH = 40;
/** Groups of small letters and digits, joined by single hyphens. */
export const ENTRY_ID_PATTERN = /^[a-z0-9]+(-[a-z0-9]+)*$/;
export const appsEmbeddingEntryId = Type.String({
  maxLength: ENTRY_ID_MAX_LENGTH,
  pattern: ENTRY_ID_PATTERN.source,
});

type PlatformSpecific = {
  kind: string;
  originWhitelist?: string[];
  persistSession?: boolean;
};

/** An app of somebody else that may be opened inside of this one. */
export type AppsEmbeddingCatalogEntry = {
  id: string;
  name: string;
  /** "{locale}" becomes the language, like "en-US". */
  url: string;
  platformSpecific?: PlatformSpecific[];
};

export const APPS_EMBEDDING_CATALOG: readonly AppsEmbeddingCatalogEntry[] =
  parseJSON<AppsEmbeddingCatalogEntry[]>(settings.embeddedApps) ?? [];

export const getAppsEmbeddingCatalogEntry = (id: string): AppsEmbeddingCatalogEntry | undefined =>
  APPS_EMBEDDING_CATALOG.find((entry) => entry.id === id);

export const getAppsEmbeddingCatalogEntryUrl = (
  { url }: AppsEmbeddingCatalogEntry,
  { locale }: { locale: string },
): string => url.replaceAll('{locale}', locale);

export const getPlatformSpecificEntry = (
  entry: AppsEmbeddingCatalogEntry | undefined,
  kind: string,
): PlatformSpecific | undefined => entry?.platformSpecific?.find((one) => one.kind === kind);
