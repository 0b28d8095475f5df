// What an account held in the past: of its coin, and of each of its tokens.
import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { BigNumber, resolveAfter } from '@korvel/utils';
import type { AppDispatch } from '@velto-common/redux-utils';
import { fetchTransactionsUntilTimestampThunk } from '@velto-common/transactions';
import { getNetworkDecimals, getNetworkType } from '@velto-common/wallet-config';
import { findToken } from '@velto-common/wallet-utils';
import type {
  AccountMovementHistory,
  BalanceMovement,
  CryptoBalancePoint,
  GraphAccountItem,
} from '../graphTypes';
import {
  addBalanceForAccountMovementHistory,
  getBalanceFromAccountInfo,
  getLatestAccountInfo,
} from './balances';
import { createMovementReader } from './movements';
import { isLocalBalanceHistoryCoin } from './networks';

/** One coin or token of an account, in whole ones. */
export type AssetHistory = Pick<GraphAccountItem, 'symbol'> & {
  contractId?: string;
  balance: string;
  points: CryptoBalancePoint[];
};

export type Range = {
  /** Unix seconds, or null for all time. */
  from: number | null;
  /** Seconds that one movement stands for. */
  groupBy: number;
};

/** A phone reads so many within one frame. */
const SLICE = 1000;

async function readTransactions(
  { symbol, accountKey, tokensFilter, hasStakes }: GraphAccountItem,
  { from, groupBy }: Range,
  isMainRead: boolean,
  dispatch: AppDispatch,
): Promise<AccountMovementHistory> {
  const transactions = await dispatch(
    fetchTransactionsUntilTimestampThunk({ accountKey, timestamp: from ?? undefined }),
  ).unwrap();
  const { readMain, readTokens, finish } = createMovementReader({
    from: from ?? 0,
    groupBy,
    hasStakes,
  });
  const read = isMainRead ? readMain(symbol) : undefined;
  for (let start = 0; start < transactions.length; start += SLICE) {
    if (start) await resolveAfter();
    for (const transaction of transactions.slice(start, start + SLICE)) {
      read?.(transaction);
      if (tokensFilter.length) readTokens(transaction);
    }
  }
  return finish();
}

/** Of an account, or of one address. */
async function askBackend(
  { symbol, identity, descriptor }: GraphAccountItem,
  { from, groupBy }: Range,
): Promise<BalanceMovement[]> {
  const answer = await getKorvelConnect().blockchainGetAccountBalanceHistory({
    coin: asCoinSymbol(symbol),
    identity,
    descriptor,
    from: from ?? undefined,
    groupBy,
  });
  if (!answer.success) throw new Error(`Get balance history error: ${answer.error.message}`);
  return answer.payload.map(({ time, txs, received, sent, sentToSelf }) => ({
    time,
    txs,
    received: new BigNumber(received),
    sent: new BigNumber(sent),
    sentToSelf: new BigNumber(sentToSelf ?? 0),
  }));
}

/** Used addresses that backends don't find by themselves. */
async function findAddressesBehind(item: GraphAccountItem): Promise<string[]> {
  if (item.gap === undefined) return [];
  const [all, listed] = await Promise.all(
    [item, { ...item, gap: undefined }].map(async (account) => {
      const { used = [], change = [] } = (await getLatestAccountInfo(account)).addresses ?? {};
      return [...used, ...change].filter(({ transfers }) => transfers);
    }),
  );
  const known = new Set(listed?.map(({ address }) => address));
  return (all ?? []).flatMap(({ address }) => (known.has(address) ? [] : address));
}

function joinMovements(lists: readonly BalanceMovement[][]): BalanceMovement[] {
  const joined = new Map<number, BalanceMovement>();
  for (const movement of lists.flat()) {
    const { time, txs, received, sent, sentToSelf } = movement;
    const known = joined.get(time);
    joined.set(
      time,
      known
        ? {
            time,
            txs: known.txs + txs,
            received: known.received.plus(received),
            sent: known.sent.plus(sent),
            sentToSelf: known.sentToSelf.plus(sentToSelf),
          }
        : movement,
    );
  }
  return [...joined.values()].sort((a, b) => a.time - b.time);
}

/** Backends sum up what they find by themselves. Behind that, each address is asked about. */
async function askForAll(item: GraphAccountItem, range: Range): Promise<BalanceMovement[]> {
  const [found, behind] = await Promise.all([askBackend(item, range), findAddressesBehind(item)]);
  if (!behind.length) return found;
  const others = behind.map((descriptor) => askBackend({ ...item, descriptor }, range));
  return joinMovements([found, ...(await Promise.all(others))]);
}

const NO_MOVEMENTS: AccountMovementHistory = { main: [], tokens: {} };

/** Of the coin and the tokens that the item names. */
export async function fetchMovements(
  item: GraphAccountItem,
  range: Range,
  dispatch: AppDispatch,
): Promise<AccountMovementHistory> {
  const { symbol, hideMainAccount, tokensFilter } = item;
  const isMainRead = !hideMainAccount && isLocalBalanceHistoryCoin(symbol);
  const [local, main] = await Promise.all([
    isMainRead || tokensFilter.length
      ? readTransactions(item, range, isMainRead, dispatch)
      : NO_MOVEMENTS,
    hideMainAccount || isMainRead ? undefined : askForAll(item, range),
  ]);
  const tokens = tokensFilter.map((contract) => {
    const spelled = findToken(
      Object.keys(local.tokens).map((spelling) => ({ contract: spelling })),
      contract,
    )?.contract;
    return [contract, (spelled && local.tokens[spelled]) || []] as const;
  });
  return { main: main ?? local.main, tokens: Object.fromEntries(tokens) };
}

/** What waits for its block is in the balance already, and no past one has it. */
function getPendingMovement(
  { balance, availableBalance }: { balance: string; availableBalance: string },
  now: number,
): BalanceMovement[] {
  const change = new BigNumber(availableBalance).minus(balance);
  if (!change.isFinite() || change.isZero()) return [];
  const none = new BigNumber(0);
  const [received, sent] = change.gt(0) ? [change, none] : [none, change.negated()];
  return [{ time: now, txs: 1, received, sent, sentToSelf: none }];
}

/** In wei: other networks' stakes are no part of any line yet. */
const addStakes = (balance: string, { misc }: Pick<LinkAccountInfo, 'misc'>): string =>
  (misc?.stakingPools ?? [])
    .reduce(
      (sum, pool) =>
        sum
          .plus(pool.autocompoundBalance)
          .plus(pool.pendingBalance)
          .plus(pool.pendingDepositedBalance)
          .plus(pool.withdrawTotalAmount),
      new BigNumber(balance),
    )
    .toFixed();

export type HistoryRange = Range & { now: number };

export async function fetchAccountHistory(
  item: GraphAccountItem,
  range: HistoryRange,
  dispatch: AppDispatch,
): Promise<AssetHistory[]> {
  const { symbol, hideMainAccount, tokensFilter } = item;
  const [accountInfo, { main, tokens }] = await Promise.all([
    getLatestAccountInfo(item),
    fetchMovements(item, range, dispatch),
  ]);
  // A group stands for all that happened until the next one begins.
  const endGroups = (movements: readonly BalanceMovement[]) =>
    movements.map((movement) => ({ ...movement, time: movement.time + range.groupBy - 1 }));
  const histories = tokensFilter.map((contractId): AssetHistory => {
    const balance = getBalanceFromAccountInfo({ accountInfo, symbol, contractId });
    const movements = endGroups(tokens[contractId] ?? []);
    const points = addBalanceForAccountMovementHistory(movements, balance);
    return { symbol, contractId, balance, points };
  });
  if (hideMainAccount) return histories;

  const toCoins = (amount: string) =>
    new BigNumber(amount).shiftedBy(-getNetworkDecimals(symbol)).toFixed();
  const free = getBalanceFromAccountInfo({ accountInfo, symbol });
  const balance = item.hasStakes ? addStakes(free, accountInfo) : free;
  const pending =
    getNetworkType(symbol) === 'bitcoin' ? getPendingMovement(accountInfo, range.now) : [];
  const points = addBalanceForAccountMovementHistory([...endGroups(main), ...pending], balance);
  const inCoins = points.map(({ time, cryptoBalance }) => ({
    time,
    cryptoBalance: toCoins(cryptoBalance),
  }));
  return [{ symbol, balance: toCoins(balance), points: inCoins }, ...histories];
}
