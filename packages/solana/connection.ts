import { abortReason, resolveAfter, scheduleAction } from '@korvel/utils';
import {
  createDefaultRpcTransport,
  createSolanaRpcFromTransport,
  isSolanaError,
  type RpcTransport,
  SOLANA_ERROR__RPC__TRANSPORT_HTTP_ERROR,
} from '@solana/kit';

const PATIENCE = 20_000;
/** Milliseconds before a question that came too soon after others is asked again; then twice as long. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 8000;

/** The node was not reached, or gave no answer in time. */
export class SolanaConnectionError extends Error {
  override readonly name = 'SolanaConnectionError';
  /** As all links to backends call it, whatever they stand on. */
  readonly code = 'websocket_runtime_error';
}

const isTurnedAway = (error: unknown): boolean =>
  isSolanaError(error, SOLANA_ERROR__RPC__TRANSPORT_HTTP_ERROR) && error.context.statusCode === 429;

function createPatientTransport(transport: RpcTransport): RpcTransport {
  const ask = async <Response>(request: Parameters<RpcTransport>[0], pause: number) => {
    const { payload, signal } = request;
    try {
      return await scheduleAction(
        (attempt) => transport<Response>({ payload, signal: attempt }) as Promise<Response>,
        { timeout: PATIENCE, signal },
      );
    } catch (cause) {
      if (signal?.aborted) throw abortReason(signal);
      if (isTurnedAway(cause) && pause <= LONGEST_PAUSE) {
        await resolveAfter(pause);
        return ask<Response>(request, 2 * pause);
      }
      if (isSolanaError(cause)) throw cause;
      throw new SolanaConnectionError('The Solana backend does not answer', { cause });
    }
  };
  return (request) => ask(request, FIRST_PAUSE);
}

/** Browsers and phones name themselves; only elsewhere the text is sent. */
export function selectSolanaConnection(clusterUrl: string, userAgent?: string) {
  const headers = userAgent ? { headers: { 'user-agent': userAgent } } : {};
  const transport = createDefaultRpcTransport({ url: clusterUrl, ...headers });
  return { clusterUrl, rpc: createSolanaRpcFromTransport(createPatientTransport(transport)) };
}

export type SolanaConnection = ReturnType<typeof selectSolanaConnection>;
