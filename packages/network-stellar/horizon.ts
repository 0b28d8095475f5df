import { ask, createHeaders, NotFoundError } from './http';

type Query = Record<string, string | number | boolean | undefined>;

export type HorizonBalance = {
  asset_type: string;
  asset_code?: string;
  asset_issuer?: string;
  balance: string;
  selling_liabilities?: string;
  buying_liabilities?: string;
  limit?: string;
  is_authorized?: boolean;
};
export type HorizonAccount = {
  account_id: string;
  sequence?: string;
  subentry_count?: number;
  num_sponsoring?: number;
  num_sponsored?: number;
  balances: HorizonBalance[];
  /** Whatever its owner has written there, in base64. */
  data?: Record<string, string | undefined>;
};
export type HorizonLedger = {
  sequence: number;
  hash: string;
  base_reserve_in_stroops: number;
  protocol_version: number;
};
export type HorizonTransaction = {
  hash: string;
  ledger?: number;
  ledger_attr?: number;
  created_at: string;
  source_account: string;
  source_account_sequence?: string;
  fee_account?: string;
  fee_charged: string | number;
  memo_type?: string;
  memo?: string;
  successful: boolean;
  envelope_xdr?: string;
};
/** Each kind has fields of its own. */
export type HorizonOperation = {
  id: string;
  paging_token: string;
  type: string;
  source_account?: string;
  transaction_hash: string;
  transaction_successful?: boolean;
  created_at: string;
  transaction?: HorizonTransaction;
  [field: string]: unknown;
};
export type HorizonEffect = {
  id: string;
  paging_token: string;
  type: string;
  amount?: string;
  starting_balance?: string;
  asset_type?: string;
  asset_code?: string;
  asset_issuer?: string;
  [field: string]: unknown;
};

/** The REST interface over the network's history. */
export function createHorizon(url: string, userAgent?: string) {
  const base = url.replace(/\/+$/, '');
  const get = async <T>(path: string, query: Query = {}): Promise<T> => {
    const wanted = Object.entries(query).flatMap(([name, value]) =>
      value === undefined ? [] : [`${name}=${encodeURIComponent(value)}`],
    );
    const answer = await ask(`${base}${path}${wanted.length ? `?${wanted.join('&')}` : ''}`, {
      headers: createHeaders(userAgent),
    });
    const { title, detail } = (answer.body ?? {}) as { title?: string; detail?: string };
    if (answer.status === 404) throw new NotFoundError(detail ?? title ?? 'Not found');
    if (answer.status !== 200)
      throw new Error(detail ?? title ?? `Horizon answered with the status ${answer.status}`);
    return answer.body as T;
  };
  const getRecords = async <T>(path: string, query: Query): Promise<T[]> => {
    const { _embedded } = await get<{ _embedded?: { records?: T[] } }>(path, query);
    if (!Array.isArray(_embedded?.records)) throw new TypeError('Horizon answered no list');
    return _embedded.records;
  };
  return {
    getRoot: () => get<{ network_passphrase: string; core_version: string }>('/'),
    getAccount: (account: string) => get<HorizonAccount>(`/accounts/${account}`),
    getLedgers: (query: Query) => getRecords<HorizonLedger>('/ledgers', query),
    getEffects: (account: string, query: Query) =>
      getRecords<HorizonEffect>(`/accounts/${account}/effects`, query),
    getOperations: (account: string, query: Query) =>
      getRecords<HorizonOperation>(`/accounts/${account}/operations`, query),
  };
}
export type StellarHorizon = ReturnType<typeof createHorizon>;
