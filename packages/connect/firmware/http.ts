import { coinsData } from '@korvel/connect-data';
import { MAX_MESSAGE_LENGTH } from '@korvel/messages';
import { abortReason, createAbortController } from '@korvel/utils';

const REQUEST_TIMEOUT = 5000;
/** For what a call on the device waits for too, but is larger: a translation, an image. */
export const DOWNLOAD_TIMEOUT = 60_000;

type Answers = { binary: Uint8Array<ArrayBuffer>; json: unknown; text: string };

export class HttpRequestError extends Error {
  override readonly name = 'HttpRequestError';

  constructor(
    readonly response: Response,
    url: string,
  ) {
    super(`${response.status} while fetching ${url}`);
  }
}

export async function httpRequest<Type extends keyof Answers = 'text'>(
  url: string,
  type?: Type,
  options?: RequestInit,
): Promise<Answers[Type]> {
  const response = await fetch(url, { credentials: 'same-origin', ...options });
  if (!response.ok) throw new HttpRequestError(response, url);
  // No device could take it; the phone's memory need not either.
  if (Number(response.headers.get('content-length')) > MAX_MESSAGE_LENGTH)
    throw new Error(`too much while fetching ${url}`);
  const read = {
    binary: async () => new Uint8Array(await response.arrayBuffer()),
    json: () => response.json(),
    text: () => response.text(),
  };
  return read[type ?? 'text']() as Promise<Answers[Type]>;
}

/** What comes with the library needs no network. */
export function tryLocalAssetRequire(url: string): unknown {
  const { eth, ...coins } = coinsData;
  const assets: Record<string, unknown> = {
    './data/coins.json': coins,
    './data/coins-eth.json': { eth },
  };
  const [path = ''] = url.split('?');
  return Object.hasOwn(assets, path) ? assets[path] : null;
}

/** The same for data that may have come with the library. */
export async function requestFile<Type extends keyof Answers>(
  url: string,
  type: Type,
  { skipLocalForceDownload, ...options }: RequestInit & { skipLocalForceDownload?: boolean } = {},
): Promise<Answers[Type]> {
  const asset = skipLocalForceDownload ? null : tryLocalAssetRequire(url);
  return asset ? (asset as Answers[Type]) : httpRequest(url, type, options);
}

/** The host has said nothing for too long. */
export class HttpSilenceError extends Error {
  override readonly name = 'HttpSilenceError';
}

/** For answers that a start or a call on the device waits for. */
export async function requestInTime<T>(
  request: (signal: AbortSignal) => Promise<T>,
  limit = REQUEST_TIMEOUT,
): Promise<T> {
  const { signal, abort } = createAbortController();
  const timer = setTimeout(() => abort(new HttpSilenceError('Request timed out')), limit);
  try {
    return await request(signal);
  } catch (error) {
    throw signal.aborted ? abortReason(signal) : error;
  } finally {
    clearTimeout(timer);
  }
}
