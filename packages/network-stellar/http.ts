import { scheduleAction } from '@korvel/utils';

const PATIENCE = 20_000;

/** Horizon knows nothing of what was asked for. */
export class NotFoundError extends Error {
  override readonly name = 'NotFoundError';
}
export const isNotFoundError = (error: unknown): error is NotFoundError =>
  error instanceof NotFoundError;

/** The server was not reached, gave no answer in time, or none that can be read. */
export class StellarConnectionError extends Error {
  override readonly name = 'StellarConnectionError';
  /** As all links to backends call it, whatever they stand on. */
  readonly code = 'websocket_runtime_error';
}

export type Answer = { status: number; body: unknown };

export async function ask(url: string, options: RequestInit = {}): Promise<Answer> {
  try {
    return await scheduleAction(
      async (signal) => {
        const response = await fetch(url, { ...options, signal });
        return { status: response.status, body: await response.json() };
      },
      { timeout: PATIENCE },
    );
  } catch (cause) {
    throw new StellarConnectionError('The Stellar backend does not answer', { cause });
  }
}

/** Browsers and phones name themselves; only elsewhere the text is sent. */
export const createHeaders = (userAgent: string | undefined): Record<string, string> =>
  userAgent ? { 'User-Agent': userAgent } : {};
