import {
  readStellarTrustRule,
  STELLAR_BASE_RESERVE,
  type StellarEntry,
  type StellarLedger,
  toStellarUnits,
} from '@velto-simulators/chains';
import type { Request } from '@velto-simulators/loopback';

const MOST_RECORDS = 200;

type Record_ = { id: string; paging_token: string; [field: string]: unknown };

export class HorizonProblem extends Error {
  constructor(
    readonly status: number,
    title: string,
  ) {
    super(title);
  }
}

const timeOf = (seconds: number) => new Date(seconds * 1000).toISOString();

const describeTransaction = (entry: StellarEntry) => ({
  id: entry.hash,
  paging_token: (BigInt(entry.operations[0]?.id ?? 0) - 1n).toString(),
  hash: entry.hash,
  ledger: entry.ledger,
  successful: entry.isSuccessful,
  created_at: timeOf(entry.closedAt),
  source_account: entry.source,
  source_account_sequence: entry.sequence,
  fee_account: entry.source,
  fee_charged: entry.fee.toString(),
  operation_count: entry.operations.length,
  memo_type: entry.memo.type,
  memo: entry.memo.value,
  envelope_xdr: entry.envelope,
  result_xdr: entry.result,
});

const takesPart = (account: string, entry: StellarEntry, record: Record<string, unknown>) =>
  entry.source === account ||
  Object.values(record).includes(account) ||
  (record.claimants as { destination: string }[] | undefined)?.some(
    ({ destination }) => destination === account,
  );

function readOperations(ledger: StellarLedger, account: string, query: URLSearchParams): Record_[] {
  return ledger.entries
    .filter(({ isSuccessful }) => isSuccessful || query.get('include_failed') === 'true')
    .flatMap((entry) => {
      const first = (BigInt(entry.ledger) << 32n) + (1n << 12n) + 1n;
      // Horizon lists a failed transaction with all that was asked for; here it is enough to know that it failed.
      const operations = entry.operations.length
        ? entry.operations
        : [{ id: first.toString(), record: { type: 'payment' }, effects: [] }];
      return operations
        .filter(({ record }) => takesPart(account, entry, record))
        .map(({ id, record }) => ({
          ...record,
          id,
          paging_token: id,
          source_account: entry.source,
          created_at: timeOf(entry.closedAt),
          transaction_hash: entry.hash,
          transaction_successful: entry.isSuccessful,
          ...(query.get('join') === 'transactions' && { transaction: describeTransaction(entry) }),
        }));
    });
}

const readEffects = (ledger: StellarLedger, account: string): Record_[] =>
  ledger.entries
    .filter(({ isSuccessful }) => isSuccessful)
    .flatMap(({ operations, closedAt }) =>
      operations.flatMap(({ id, effects }) =>
        effects.map((effect, index) => ({
          ...effect,
          id: `${id.padStart(19, '0')}-${String(index + 1).padStart(10, '0')}`,
          paging_token: `${id}-${index + 1}`,
          created_at: timeOf(closedAt),
        })),
      ),
    )
    .filter((effect) => effect.account === account);

const place = (token: string) => {
  const [first = '0', second = '0'] = token.split('-');
  return (BigInt(first) << 16n) + BigInt(second);
};

function takePage(records: Record_[], query: URLSearchParams) {
  const limit = Number(query.get('limit') ?? 10);
  if (!(limit >= 1 && limit <= MOST_RECORDS)) throw new HorizonProblem(400, 'Bad Request');
  const isNewestFirst = query.get('order') === 'desc';
  const sorted = isNewestFirst ? [...records].reverse() : records;
  const cursor = query.get('cursor');
  const rest = cursor
    ? sorted.filter(({ paging_token }) =>
        isNewestFirst ? place(paging_token) < place(cursor) : place(paging_token) > place(cursor),
      )
    : sorted;
  return { _links: {}, _embedded: { records: rest.slice(0, limit) } };
}

function readAccount(ledger: StellarLedger, id: string) {
  const account = ledger.accounts.get(id);
  if (!account) throw new HorizonProblem(404, 'Resource Missing');
  const none = { buying_liabilities: '0.0000000', selling_liabilities: '0.0000000' };
  return {
    id,
    account_id: id,
    sequence: account.sequence.toString(),
    subentry_count: account.trustlines.size,
    num_sponsoring: 0,
    num_sponsored: 0,
    data: ledger.memoRequired.has(id) ? { 'config.memo_required': btoa('1') } : {},
    balances: [
      ...[...account.trustlines].map(([key, balance]) => {
        const [asset_code = '', asset_issuer] = key.split('-');
        const asset_type = asset_code.length > 4 ? 'credit_alphanum12' : 'credit_alphanum4';
        const { limit, isFrozen } = readStellarTrustRule(account, key);
        return {
          ...none,
          asset_type,
          asset_code,
          asset_issuer,
          balance: toStellarUnits(balance),
          limit: toStellarUnits(limit),
          is_authorized: !isFrozen,
        };
      }),
      { ...none, asset_type: 'native', balance: toStellarUnits(account.balance) },
    ],
  };
}

/** Answers the REST interface: /, /ledgers, /accounts/G… with its operations and effects. */
export function answerHorizon(ledger: StellarLedger, { query }: Request, path: string): object {
  const [, kind = '', account = '', list = ''] = path.split('/');
  if (!kind)
    return {
      network_passphrase: ledger.passphrase,
      core_version: 'stellar-core 23.0.1',
      horizon_version: '23.0.0',
    };
  if (kind === 'ledgers') {
    const { sequence } = ledger;
    const newest = {
      id: ledger.hashOf(sequence),
      paging_token: (BigInt(sequence) << 32n).toString(),
      hash: ledger.hashOf(sequence),
      sequence,
      base_reserve_in_stroops: Number(STELLAR_BASE_RESERVE),
      base_fee_in_stroops: 100,
      protocol_version: 23,
    };
    return takePage([newest], query);
  }
  if (kind !== 'accounts') throw new HorizonProblem(404, 'Resource Missing');
  if (!list) return readAccount(ledger, account);
  if (list === 'operations') return takePage(readOperations(ledger, account, query), query);
  if (list === 'effects') return takePage(readEffects(ledger, account), query);
  throw new HorizonProblem(404, 'Resource Missing');
}
