import { createAbortController } from '@korvel/utils';
import type { ZodType, z } from 'zod';

type Fetch = (url: string, init: RequestInit) => Promise<Response>;

type ClientOptions = {
  /** Asked for each request: a developer may have changed it. */
  baseUrl: () => string | Promise<string>;
  headers?: Record<string, string>;
};

type EndpointOptions<Schema extends ZodType> = {
  method: 'GET' | 'POST';
  /** Brings what judges the answer; callers get what it makes of it. No first screen waits for it. */
  loadSchema: () => Promise<Schema>;
  timeout?: number;
  /** Whether this response is a failure. */
  reject?: (response: Response) => boolean;
};

export type EndpointRequest = {
  routeParams?: Record<string, string>;
  params?: Record<string, string | number | readonly string[] | undefined>;
  body?: unknown;
  signal?: AbortSignal;
};

export type Endpoint<Answer> = (request?: EndpointRequest) => Promise<Answer>;

const DEFAULT_TIMEOUT_MS = 60_000;

/** Ids of vaults come from outside: none may lead to another path of the worker. */
function toPathSegment(name: string, values: Record<string, string>): string {
  const value = values[name];
  if (!value || value === '.' || value === '..') throw new Error(`No usable value for "${name}"`);
  return encodeURIComponent(value);
}

const fillPath = (path: string, values: Record<string, string> = {}) =>
  path.replace(/:([a-zA-Z]+)/g, (_, name: string) => toPathSegment(name, values));

function writeQuery(params: EndpointRequest['params'] = {}): string {
  const parts = Object.entries(params).flatMap(([name, value]) =>
    value === undefined ? [] : `${name}=${encodeURIComponent(String(value))}`,
  );
  return parts.length ? `?${parts.join('&')}` : '';
}

/** Runs the work with a signal that the caller or the clock may abort. */
async function withTimeout<T>(
  milliseconds: number,
  caller: AbortSignal | undefined,
  work: (signal: AbortSignal) => Promise<T>,
): Promise<T> {
  const controller = createAbortController();
  const stop = () => controller.abort(caller?.reason ?? new Error('The request was aborted'));
  if (caller?.aborted) stop();
  caller?.addEventListener('abort', stop);
  let timer: ReturnType<typeof setTimeout> | undefined;
  // A fetch that doesn't heed its signal must not hold the caller.
  const aborted = new Promise<never>((_, fail) => {
    const leave = () => fail(controller.signal.reason);
    if (controller.signal.aborted) leave();
    controller.signal.addEventListener('abort', leave);
    timer = setTimeout(
      () => controller.abort(new Error(`No answer within ${milliseconds} ms`)),
      milliseconds,
    );
  });
  try {
    return await Promise.race([work(controller.signal), aborted]);
  } finally {
    clearTimeout(timer);
    caller?.removeEventListener('abort', stop);
  }
}

/** Makes clients of web services, and these make one function for each endpoint. */
export const createHttpClient =
  (fetch: Fetch) =>
  ({ baseUrl, headers = {} }: ClientOptions) =>
  <Schema extends ZodType>(
    path: string,
    {
      method,
      loadSchema,
      timeout = DEFAULT_TIMEOUT_MS,
      reject = ({ ok }) => !ok,
    }: EndpointOptions<Schema>,
  ): Endpoint<z.output<Schema>> =>
  ({ routeParams, params, body, signal } = {}) =>
    withTimeout(timeout, signal, async (running) => {
      const schema = await loadSchema();
      const url = `${await baseUrl()}${fillPath(path, routeParams)}${writeQuery(params)}`;
      const hasBody = body !== undefined;
      const response = await fetch(url, {
        method,
        signal: running,
        headers: { ...headers, ...(hasBody && { 'Content-Type': 'application/json' }) },
        ...(hasBody && { body: JSON.stringify(body) }),
      });
      if (reject(response)) throw new Error(`${path} answered ${response.status}`);
      return schema.parse(await response.json());
    });

/** The platform's own fetch, looked up for each call: it may have been replaced. */
export const createPlatformHttpClient = createHttpClient((url, init) =>
  globalThis.fetch(url, init),
);
