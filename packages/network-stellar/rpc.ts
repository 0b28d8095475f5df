import { ask, createHeaders } from './http';

export type StellarEvent = {
  id: string;
  contractId?: string;
  txHash: string;
  ledger: number;
  ledgerClosedAt: string;
  inSuccessfulContractCall?: boolean;
  topic: string[];
  value: string;
};

/** The answers of the server's methods, as far as they are read here. */
type Methods = {
  getNetwork: { passphrase: string };
  getVersionInfo: { version: string };
  getLatestLedger: {
    id: string;
    sequence: number;
    protocolVersion: number | string;
    headerXdr?: string;
  };
  getLedgerEntries: { entries?: { key: string; xdr: string }[] | null };
  getFeeStats: { inclusionFee: { p70: string }; sorobanInclusionFee: { p70: string } };
  getHealth: { status: string; latestLedger: number; oldestLedger: number };
  getEvents: {
    events: StellarEvent[];
    cursor?: string;
    latestLedger?: number;
  };
  simulateTransaction: {
    error?: string;
    transactionData?: string;
    minResourceFee?: string;
    results?: { auth?: string[]; xdr: string }[];
  };
  sendTransaction: {
    status: 'PENDING' | 'DUPLICATE' | 'TRY_AGAIN_LATER' | 'ERROR';
    hash: string;
    errorResultXdr?: string;
  };
  getTransaction: { status: 'SUCCESS' | 'FAILED' | 'NOT_FOUND'; resultXdr?: string };
};

/** The server's own word against a question. */
export class StellarRpcError extends Error {
  override readonly name = 'StellarRpcError';
}

let count = 0;

/** The JSON-RPC interface to the newest ledgers and to contracts. */
export function getStellarRpcServer(url: string, userAgent?: string) {
  const call = async <Name extends keyof Methods>(
    method: Name,
    params: object = {},
  ): Promise<Methods[Name]> => {
    const { body } = await ask(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...createHeaders(userAgent) },
      body: JSON.stringify({ jsonrpc: '2.0', id: ++count, method, params }),
    });
    const { result, error } = (body ?? {}) as {
      result?: Methods[Name];
      error?: { message?: string };
    };
    if (error) throw new StellarRpcError(error.message ?? 'The Stellar backend refused to answer');
    if (typeof result !== 'object' || result === null)
      throw new TypeError(`The Stellar backend answered nothing to ${method}`);
    return result;
  };
  return { call };
}
export type StellarRpc = ReturnType<typeof getStellarRpcServer>;
