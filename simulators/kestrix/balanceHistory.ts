import type { KestrixTransaction } from '@korvel/blockchain-link/testing';
import type { LinkBalanceHistoryPoint } from '@korvel/blockchain-link-types';

export type BalanceHistoryRequest = {
  descriptor: string;
  from?: number;
  to?: number;
  groupBy?: number;
};

const isDone = ({ ethereumSpecific, tronSpecific }: KestrixTransaction) =>
  (ethereumSpecific ?? tronSpecific)?.status === 1;

/** The transactions go in with the newest first. Sums are by the hour if the client asks for no other time. */
export function sumByTime(
  history: KestrixTransaction[],
  address: string,
  { from = 0, to = Number.POSITIVE_INFINITY, groupBy = 3600 }: BalanceHistoryRequest,
): LinkBalanceHistoryPoint[] {
  const points = new Map<number, { txs: number; sent: bigint; received: bigint }>();
  for (const tx of [...history].reverse()) {
    const { blockTime, blockHeight = -1, vin, vout, fees, value } = tx;
    if (blockHeight < 0 || blockTime < from || blockTime > to) continue;
    const start = Math.floor(blockTime / groupBy) * groupBy;
    const point = points.get(start) ?? { txs: 0, sent: 0n, received: 0n };
    const moved = isDone(tx) ? BigInt(value) : 0n;
    const isSender = vin[0]!.addresses!.includes(address);
    const isReceiver = vout[0]!.addresses!.includes(address);
    points.set(start, {
      txs: point.txs + 1,
      sent: point.sent + (isSender ? moved + BigInt(fees) : 0n),
      received: point.received + (isReceiver ? moved : 0n),
    });
  }
  return [...points].map(([time, { txs, sent, received }]) => ({
    time,
    txs,
    sent: sent.toString(),
    received: received.toString(),
    sentToSelf: '0',
  }));
}
