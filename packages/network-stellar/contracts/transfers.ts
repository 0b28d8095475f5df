import { arrayChunk, isNotUndefined } from '@korvel/utils';
import { Address, nativeToScVal, xdr } from '@stellar/stellar-sdk/base';
import { tryScValToNative } from '../ledgerEntries';
import type { StellarEvent, StellarRpc } from '../rpc';

/** One transfer of a contract's token, in its smallest unit. */
export type StellarContractTokenTransfer = {
  contract: string;
  txHash: string;
  ledger: number;
  /** Unix seconds. */
  closedAt: number;
  from: string;
  to: string;
  amount: string;
};

const CONTRACTS_IN_FILTER = 5;
const FILTERS_IN_REQUEST = 5;
const EVENTS_IN_PAGE = 200;
const MOST_FULL_PAGES = 5;
/** A server looks through some ledgers at a time, also where there is nothing. */
const MOST_REQUESTS = 50;
/** Milliseconds for all requests together. */
const PATIENCE = 30_000;

const decode = (text: string | undefined) =>
  text === undefined ? undefined : xdr.ScVal.fromXdr(text, 'base64');

function readAddress(text: string | undefined): string | undefined {
  try {
    const value = decode(text);
    return value && Address.fromScVal(value).toString();
  } catch {
    return undefined;
  }
}

/** A whole number, bare or under the name "amount". */
export function readAmount(value: unknown): string | undefined {
  const isRecord = typeof value === 'object' && value !== null && 'amount' in value;
  const amount = isRecord ? value.amount : value;
  if (typeof amount === 'bigint') return amount.toString();
  return Number.isSafeInteger(amount) ? String(amount) : undefined;
}

function readTransfer(event: StellarEvent): StellarContractTokenTransfer | undefined {
  const { contractId: contract, txHash, ledger, ledgerClosedAt, topic } = event;
  if (event.inSuccessfulContractCall === false) return undefined;
  const [from, to] = [readAddress(topic[1]), readAddress(topic[2])];
  const value = decode(event.value);
  const amount = value && readAmount(tryScValToNative(value));
  if (!contract || !from || !to || amount === undefined) return undefined;
  const closedAt = Math.floor(Date.parse(ledgerClosedAt) / 1000);
  return { contract, txHash, ledger, closedAt, from, to, amount };
}

async function readBatch(
  server: StellarRpc,
  { startLedger, filters, end }: { startLedger: number; filters: object[]; end: number },
) {
  const events: StellarEvent[] = [];
  let cursor: string | undefined;
  let fullPages = 0;
  for (let count = 0; count < MOST_REQUESTS && fullPages < MOST_FULL_PAGES; count++) {
    if (Date.now() > end) throw new Error('The Stellar backend takes too long to tell transfers');
    const answer = await server.call('getEvents', {
      ...(cursor ? {} : { startLedger }),
      filters,
      pagination: { limit: EVENTS_IN_PAGE, ...(cursor && { cursor }) },
    });
    events.push(...answer.events);
    if (answer.events.length >= EVENTS_IN_PAGE) fullPages++;
    const { latestLedger } = answer;
    if (!answer.cursor || answer.cursor === cursor || latestLedger === undefined) break;
    cursor = answer.cursor;
    const isBehind = getLedgerOfCursor(cursor) < latestLedger;
    if (answer.events.length < EVENTS_IN_PAGE && !isBehind) break;
  }
  return events;
}

/** The upper half of the number before the dash. */
const getLedgerOfCursor = (cursor: string): number =>
  Number(BigInt(cursor.split('-')[0] || '0') >> 32n);

/** All that the server still remembers of an account's transfers, the newest first. */
export async function readContractTokenTransfers({
  server,
  account,
  contractIds,
}: {
  server: StellarRpc;
  account: string;
  contractIds: readonly string[];
}): Promise<StellarContractTokenTransfer[]> {
  if (!contractIds.length) return [];
  const end = Date.now() + PATIENCE;
  const { oldestLedger: startLedger } = await server.call('getHealth');
  const transfer = nativeToScVal('transfer', { type: 'symbol' }).toXdr('base64');
  const own = new Address(account).toScVal().toXdr('base64');
  const topics = [
    [transfer, '*', own, '**'],
    [transfer, own, '*', '**'],
  ];
  const filters = arrayChunk([...new Set(contractIds)], CONTRACTS_IN_FILTER).map((some) => ({
    type: 'contract',
    contractIds: some,
    topics,
  }));
  const seen = new Set<string>();
  const transfers: (StellarContractTokenTransfer | undefined)[] = [];
  for (const batch of arrayChunk(filters, FILTERS_IN_REQUEST))
    for (const event of await readBatch(server, { startLedger, filters: batch, end })) {
      if (seen.has(event.id)) continue;
      seen.add(event.id);
      transfers.push(readTransfer(event));
    }
  return transfers
    .filter(isNotUndefined)
    .sort((a, b) => b.ledger - a.ledger || (a.txHash < b.txHash ? -1 : 1));
}
