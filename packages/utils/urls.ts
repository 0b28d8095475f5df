export function safeParseUrl(text: string): URL | null {
  try {
    return new URL(text);
  } catch {
    return null;
  }
}

export const isHttps = (text: string): boolean => safeParseUrl(text)?.protocol === 'https:';

const URL_IN_TEXT =
  /(?:https?:\/\/|www\.)[^\s<>"']+|\b(?:[a-z0-9-]+\.)+[a-z]{2,}(?:\/[^\s<>"']*)?/gi;

/** Token names are where scammers put their links: plain domain names count as well. */
export function extractUrlsFromText(text: string): { textParts: string[]; urls: string[] } {
  const textParts: string[] = [];
  const urls: string[] = [];
  let end = 0;
  for (const match of text.matchAll(URL_IN_TEXT)) {
    const url = match[0].replace(/[.,;:!?)\]]+$/, '');
    textParts.push(text.slice(end, match.index));
    urls.push(url);
    end = match.index + url.length;
  }
  textParts.push(text.slice(end));
  return { textParts, urls };
}

/** The address of the onion mirror, when the table has one for the URL's host. */
export function urlToOnion(url: string, onions: Record<string, string>): string | undefined {
  const parsed = safeParseUrl(url);
  if (!parsed) return undefined;
  const domain = Object.keys(onions).find(
    (name) => parsed.hostname === name || parsed.hostname.endsWith(`.${name}`),
  );
  if (!domain) return undefined;
  const host = `${parsed.hostname.slice(0, -domain.length)}${onions[domain]}`;
  const protocol = parsed.protocol.startsWith('ws') ? 'ws:' : 'http:';
  return `${protocol}//${host}${parsed.pathname === '/' ? '' : parsed.pathname}${parsed.search}`;
}
