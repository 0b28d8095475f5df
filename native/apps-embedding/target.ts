import { isHttps, safeParseUrl } from '@korvel/utils';
import { isDevelopOrDebugEnv } from '@velto-native/config';
import {
  getAppsEmbeddingCatalogEntry,
  getAppsEmbeddingCatalogEntryUrl,
  getPlatformSpecificEntry,
} from './catalogue';

/** What is to be opened. */
export type AppsEmbeddingTarget =
  { kind: 'catalog-entry'; entryId: string } | { kind: 'custom-url'; url: string };

export type ResolvedEmbeddedAppTarget = {
  url: string;
  /** The page may lead to these and to no others. */
  allowedOrigins: string[];
  /** Whether the page finds what it stored at the last visit. */
  persistSession: boolean;
};

const getOrigins = (...urls: string[]): string[] =>
  urls.flatMap((url) => safeParseUrl(url)?.origin ?? []);

export function resolveEmbeddedAppTarget({
  target,
  locale,
}: {
  target: AppsEmbeddingTarget;
  locale: string;
}): ResolvedEmbeddedAppTarget | undefined {
  if (target.kind === 'custom-url') {
    const { url } = target;
    if (!isDevelopOrDebugEnv()) return undefined;
    return { url, allowedOrigins: getOrigins(url), persistSession: false };
  }
  const entry = getAppsEmbeddingCatalogEntry(target.entryId);
  if (!entry) return undefined;
  const url = getAppsEmbeddingCatalogEntryUrl(entry, { locale });
  const { originWhitelist = [], persistSession = false } =
    getPlatformSpecificEntry(entry, 'mobile') ?? {};
  const allowedOrigins = safeParseUrl(url) ? getOrigins(url, ...originWhitelist) : [];
  return { url, allowedOrigins, persistSession };
}

/** Why nothing could be opened. */
export const describeRefusal = (target: AppsEmbeddingTarget): string =>
  target.kind === 'catalog-entry'
    ? `catalog entry "${target.entryId}" is not in the catalog`
    : `custom url ${target.url} is refused outside develop and debug builds`;

/** The https address that somebody has typed, if it is one. */
export function parseCustomUrl(text: string): string | undefined {
  const typed = text.trim();
  const url = /^[a-z][a-z0-9+.-]*:/i.test(typed) ? typed : `https://${typed}`;
  return isHttps(url) ? url : undefined;
}

const FRAME_SCHEMES = ['https:', 'about:', 'blob:', 'data:'];

type PageLoad = {
  url: string;
  isTopFrame?: boolean;
  mainDocumentURL?: string;
  allowedOrigins: readonly string[];
};

/** Whether the page may load that. What lies in frames of its own can't take the whole view over. */
export function isNavigationAllowed({
  url,
  isTopFrame,
  mainDocumentURL,
  allowedOrigins,
}: PageLoad): boolean {
  const parsed = safeParseUrl(url);
  if (!parsed) return false;
  if (isTopFrame !== false || !mainDocumentURL)
    return parsed.protocol === 'https:' && allowedOrigins.includes(parsed.origin);
  return FRAME_SCHEMES.includes(parsed.protocol);
}
