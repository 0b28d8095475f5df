import { settings } from '@korvel/settings';
import { error, success, TRANSPORT_ERROR, type TransportResult } from '../results';

/** The daemon serves the maker's own pages alone; browsers tell it themselves which page asks. */
export function applyBridgeApiCallHeaders({
  headers,
  contentType,
}: {
  headers?: Record<string, string>;
  contentType: string;
  skipContentTypeHeader?: boolean;
}): Record<string, string> {
  return { ...headers, 'Content-Type': contentType, Origin: settings.bridgeOrigin };
}

export type BridgeApiCall = {
  method: 'POST';
  url: string;
  body?: unknown;
  signal?: AbortSignal;
  skipContentTypeHeader?: boolean;
};

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** The daemon's answer, or the code of its error. */
export async function bridgeApiCall({
  method,
  url,
  body,
  signal,
  skipContentTypeHeader,
}: BridgeApiCall): Promise<TransportResult<unknown>> {
  // Plain text needs no question beforehand whether the page may ask.
  const contentType = skipContentTypeHeader ? 'text/plain' : 'application/json';
  let response: Response;
  let answer: unknown;
  try {
    response = await fetch(url, {
      method,
      headers: applyBridgeApiCallHeaders({ contentType, skipContentTypeHeader }),
      body: body === undefined || typeof body === 'string' ? body : JSON.stringify(body),
      signal,
    });
    answer = parse(await response.text());
  } catch (cause) {
    if (signal?.aborted) return error({ code: TRANSPORT_ERROR.ABORTED_BY_SIGNAL });
    return error({ code: TRANSPORT_ERROR.HTTP_ERROR, message: (cause as Error).message });
  }
  if (response.ok) return success(answer);
  const code = (answer as { error?: unknown } | null)?.error;
  return typeof code === 'string'
    ? error({ code })
    : error({ code: TRANSPORT_ERROR.UNEXPECTED_ERROR, message: `status ${response.status}` });
}
