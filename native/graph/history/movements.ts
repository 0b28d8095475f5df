// How the balance of an account moved, read from its transactions.
import { BigNumber } from '@korvel/utils';
import { getTxStakeType } from '@velto-common/staking';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { isNftTokenTransfer, isPending, isTxFeePaid } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { AccountMovementHistory, BalanceMovement } from '../graphTypes';
import { isLocalEvmCoin } from './networks';

// Whole numbers of the engine's own: histories are long, and decimal ones cost ten times as much.
type Sums = { received: bigint; sent: bigint; sentToSelf: bigint };
type Group = Sums & { txs: number };

const createSums = (): Sums => ({ received: 0n, sent: 0n, sentToSelf: 0n });

type Transfer = { type: string; amount: string };

function addTransfer(sums: Sums, { type, amount }: Transfer): void {
  const isSelf = type === 'self';
  if (!isSelf && type !== 'recv' && type !== 'sent') return;
  const value = BigInt(amount || 0);
  if (type !== 'sent') sums.received += value;
  if (type !== 'recv') sums.sent += value;
  if (isSelf) sums.sentToSelf += value;
}

type InOrOutput = AccountTransaction['details']['vin'][number];
const sumOwn = (items: readonly InOrOutput[]) =>
  items.reduce(
    (sum, { isOwn, isAccountOwned, value }) =>
      isOwn || isAccountOwned ? sum + BigInt(value || 0) : sum,
    0n,
  );

function addBitcoin(sums: Sums, { details }: AccountTransaction): void {
  const sent = sumOwn(details.vin);
  const received = sumOwn(details.vout);
  sums.sent += sent;
  sums.received += received;
  if (sent) sums.sentToSelf += received;
}

/** A failed call costs its fee and moves nothing. */
export const isPrincipalMovementCounted = (status: number): boolean =>
  status === 1 || status === -2;

function addEvm(sums: Sums, transaction: AccountTransaction, hasStakes: boolean): void {
  const { ethereumSpecific, internalTransfers, fee } = transaction;
  const isMoved = !ethereumSpecific || isPrincipalMovementCounted(ethereumSpecific.status);
  if (isMoved && !(hasStakes && getTxStakeType(transaction))) {
    addTransfer(sums, transaction);
    for (const transfer of internalTransfers) addTransfer(sums, transfer);
  }
  if (isTxFeePaid(transaction)) sums.sent += BigInt(fee || 0);
}

function addAmount(sums: Sums, transaction: AccountTransaction): void {
  if (transaction.type !== 'self') addTransfer(sums, transaction);
}

function getReader(symbol: NetworkSymbol) {
  if (symbol === 'btc') return addBitcoin;
  if (symbol === 'xrp' || symbol === 'xlm') return addAmount;
  if (isLocalEvmCoin(symbol)) return addEvm;
  throw new Error(`getAccountHistoryMovementItem: Unsupported network ${symbol}`);
}

type Options = {
  /** Leaves out what only went into the user's own stake or came back from it. */
  hasStakes?: boolean;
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
    const made = { ...createSums(), txs: 0 };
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
export function createMovementReader({ from, to, groupBy = 1, hasStakes = false }: Options) {
  const isInRange = (time: number) => time >= (from ?? 0) && (!to || time <= to);
  const getTime = (transaction: AccountTransaction) => {
    const { blockTime } = transaction;
    if (!blockTime || isPending(transaction) || !isInRange(blockTime)) return undefined;
    return Math.floor(blockTime / groupBy) * groupBy;
  };
  const main = createGroups();
  const tokens = new Map<string, ReturnType<typeof createGroups> & { decimals: number }>();

  const readMain = (symbol: NetworkSymbol) => {
    const addTo = getReader(symbol);
    return (transaction: AccountTransaction) => {
      const time = getTime(transaction);
      if (time === undefined) return;
      const group = main.at(time);
      group.txs++;
      addTo(group, transaction, hasStakes);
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
      addTransfer(group, transfer);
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
