// How the balance of an account moved, read from its transactions.
import { BigNumber } from '@korvel/utils';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { isNftTokenTransfer, isPending, isTxFeePaid } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { AccountMovementHistory, BalanceMovement } from '../graphTypes';
import { isLocalEvmCoin } from './networks';

// Whole numbers of the engine's own: histories are long, and decimal ones cost ten times as much.
type Sums = { received: bigint; sent: bigint; sentToSelf: bigint };
type Group = Sums & { txs: number };

const NOTHING: Sums = { received: 0n, sent: 0n, sentToSelf: 0n };

type Transfer = { type: string; amount: string };

function toSums({ type, amount }: Transfer): Sums {
  const value = BigInt(amount || 0);
  if (type === 'recv') return { ...NOTHING, received: value };
  if (type === 'sent') return { ...NOTHING, sent: value };
  return type === 'self' ? { received: value, sent: value, sentToSelf: value } : NOTHING;
}

function add(group: Sums, { received, sent, sentToSelf }: Sums): void {
  group.received += received;
  group.sent += sent;
  group.sentToSelf += sentToSelf;
}

type InOrOutput = AccountTransaction['details']['vin'][number];
const sumOwn = (items: readonly InOrOutput[]) =>
  items.reduce(
    (sum, { isOwn, isAccountOwned, value }) =>
      isOwn || isAccountOwned ? sum + BigInt(value || 0) : sum,
    0n,
  );

function readBitcoin({ details }: AccountTransaction): Sums {
  const sent = sumOwn(details.vin);
  const received = sumOwn(details.vout);
  return { received, sent, sentToSelf: sent ? received : 0n };
}

/** A failed call costs its fee and moves nothing. */
export const isPrincipalMovementCounted = (status: number): boolean =>
  status === 1 || status === -2;

function readEvm(transaction: AccountTransaction): Sums {
  const { ethereumSpecific, internalTransfers, fee } = transaction;
  const sums = { ...NOTHING };
  if (!ethereumSpecific || isPrincipalMovementCounted(ethereumSpecific.status))
    for (const transfer of [transaction, ...internalTransfers]) add(sums, toSums(transfer));
  if (isTxFeePaid(transaction)) sums.sent += BigInt(fee || 0);
  return sums;
}

const readAmount = (transaction: AccountTransaction): Sums =>
  transaction.type === 'self' ? NOTHING : toSums(transaction);

function getReader(symbol: NetworkSymbol) {
  if (symbol === 'btc') return readBitcoin;
  if (symbol === 'xrp' || symbol === 'xlm') return readAmount;
  if (isLocalEvmCoin(symbol)) return readEvm;
  throw new Error(`getAccountHistoryMovementItem: Unsupported network ${symbol}`);
}

type Options = {
  /** Unix seconds; both ends belong to the range, and none or zero doesn't limit it. */
  from?: number;
  to?: number;
  /** Seconds that one movement stands for; without it each moment has its own. */
  groupBy?: number;
};

function createGroups() {
  const groups = new Map<number, Group>();
  const at = (time: number) => {
    const known = groups.get(time);
    if (known) return known;
    const made = { ...NOTHING, txs: 0 };
    groups.set(time, made);
    return made;
  };
  const finish = (decimals = 0): BalanceMovement[] =>
    [...groups]
      .sort(([a], [b]) => a - b)
      .map(([time, { txs, ...sums }]) => {
        const write = (sum: bigint) => new BigNumber(sum.toString()).shiftedBy(-decimals);
        const { received, sent, sentToSelf } = sums;
        return {
          time,
          txs,
          received: write(received),
          sent: write(sent),
          sentToSelf: write(sentToSelf),
        };
      });
  return { at, finish };
}

/** Takes transactions one by one, so that a long history can be read in slices. */
export function createMovementReader({ from, to, groupBy = 1 }: Options) {
  const isInRange = (time: number) => time >= (from ?? 0) && (!to || time <= to);
  const getTime = (transaction: AccountTransaction) => {
    const { blockTime } = transaction;
    if (!blockTime || isPending(transaction) || !isInRange(blockTime)) return undefined;
    return Math.floor(blockTime / groupBy) * groupBy;
  };
  const main = createGroups();
  const tokens = new Map<string, ReturnType<typeof createGroups> & { decimals: number }>();

  const readMain = (symbol: NetworkSymbol) => {
    const read = getReader(symbol);
    return (transaction: AccountTransaction) => {
      const time = getTime(transaction);
      if (time === undefined) return;
      const group = main.at(time);
      group.txs++;
      add(group, read(transaction));
    };
  };
  const readTokens = (transaction: AccountTransaction) => {
    if (!transaction.tokens.length) return;
    const time = getTime(transaction);
    if (time === undefined) return;
    for (const transfer of transaction.tokens) {
      if (isNftTokenTransfer(transfer)) continue;
      const { contract, decimals } = transfer;
      const token = tokens.get(contract) ?? { ...createGroups(), decimals };
      tokens.set(contract, token);
      const group = token.at(time);
      group.txs++;
      add(group, toSums(transfer));
    }
  };
  const finish = (): AccountMovementHistory => ({
    main: main.finish(),
    tokens: Object.fromEntries(
      [...tokens].map(([contract, { finish, decimals }]) => [contract, finish(decimals)]),
    ),
  });
  return { readMain, readTokens, finish };
}

export function getAccountHistoryMovementFromTransactions({
  transactions,
  symbol,
  ...options
}: Options & {
  transactions: readonly AccountTransaction[];
  symbol: NetworkSymbol;
}): AccountMovementHistory {
  const { readMain, readTokens, finish } = createMovementReader(options);
  const read = readMain(symbol);
  for (const transaction of transactions) {
    read(transaction);
    if (isLocalEvmCoin(symbol)) readTokens(transaction);
  }
  return finish();
}
