import { abortReason, scheduleAction } from '@korvel/utils';
import {
  createDefaultRpcTransport,
  createSolanaRpcFromTransport,
  isSolanaError,
  type RpcTransport,
} from '@solana/kit';

const PATIENCE = 20_000;

/** The node was not reached, or gave no answer in time. */
export class SolanaConnectionError extends Error {
  override readonly name = 'SolanaConnectionError';
  /** As all links to backends call it, whatever they stand on. */
  readonly code = 'websocket_runtime_error';
}

function createPatientTransport(transport: RpcTransport): RpcTransport {
  return async <Response>({ payload, signal }: Parameters<RpcTransport>[0]): Promise<Response> => {
    try {
      return await scheduleAction(
        (attempt) => transport<Response>({ payload, signal: attempt }) as Promise<Response>,
        { timeout: PATIENCE, signal },
      );
    } catch (cause) {
      if (signal?.aborted) throw abortReason(signal);
      if (isSolanaError(cause)) throw cause;
      throw new SolanaConnectionError('The Solana backend does not answer', { cause });
    }
  };
}

/** Browsers and phones name themselves; only elsewhere the text is sent. */
export function selectSolanaConnection(clusterUrl: string, userAgent?: string) {
  const headers = userAgent ? { headers: { 'user-agent': userAgent } } : {};
  const transport = createDefaultRpcTransport({ url: clusterUrl, ...headers });
  return { clusterUrl, rpc: createSolanaRpcFromTransport(createPatientTransport(transport)) };
}

export type SolanaConnection = ReturnType<typeof selectSolanaConnection>;
