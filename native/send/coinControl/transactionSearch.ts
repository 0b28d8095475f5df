// A small language to find payments: "&" joins terms that all hold, "|" those of which one does.
import { BigNumber } from '@korvel/utils';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { formatNetworkAmount, getTargetAmount, getTxOperation } from '@velto-common/wallet-utils';
import type { OutputLabels } from './utxoSearch';

export const searchOperators = ['<', '>', '=', '!='] as const;
type Operator = (typeof searchOperators)[number];

/** In whole coins. */
export const getTargetAmounts = (transaction: AccountTransaction): string[] =>
  transaction.targets.length
    ? transaction.targets.flatMap((target) => getTargetAmount(target, transaction) ?? [])
    : [formatNetworkAmount(transaction.amount, transaction.symbol)];

const compare: Record<Operator, (amount: BigNumber, number: number) => boolean> = {
  '<': (amount, number) => amount.lte(number),
  '>': (amount, number) => amount.gte(number),
  '=': (amount, number) => amount.eq(number),
  '!=': (amount, number) => !amount.eq(number),
};

/** What was sent counts as less than nothing. */
export function numberSearchFilter(
  transaction: AccountTransaction,
  number: number,
  operator: string,
): boolean {
  const operation = getTxOperation(transaction.type);
  if (!operation || !Object.hasOwn(compare, operator)) return false;
  return getTargetAmounts(transaction).some((text) => {
    const amount = new BigNumber(text);
    const signed = operation === 'negative' ? amount.negated() : amount;
    return compare[operator as Operator](signed, number);
  });
}

type SearchContext = { outputLabels?: OutputLabels };

function readComparison(term: string): [number, Operator] | undefined {
  const [, operator, number] = /^(<|>|!=|=)\s*(-?\d+(?:\.\d+)?)$/.exec(term) ?? [];
  return operator ? [Number(number), operator as Operator] : undefined;
}

export function simpleSearchTransactions(
  transactions: readonly AccountTransaction[],
  { outputLabels = {} }: SearchContext,
  search: string,
): AccountTransaction[] {
  const term = search.trim().toLowerCase();
  const comparison = readComparison(term);
  if (comparison) return transactions.filter((one) => numberSearchFilter(one, ...comparison));
  return transactions.filter(({ txid, targets, tokens }) =>
    [
      txid,
      ...targets.flatMap(({ addresses }) => addresses),
      ...tokens.flatMap((token) => [
        token.contract,
        token.name,
        token.symbol,
        token.to,
        token.from,
      ]),
      ...Object.values(outputLabels[txid] ?? {}),
    ].some((text) => typeof text === 'string' && text.toLowerCase().includes(term)),
  );
}

function getAlternatives(search: string): string[] {
  const parts = search.split('|').filter((part) => part.trim());
  return parts.length === 1 ? [search.replace('|', '')] : parts;
}

export function advancedSearchTransactions(
  transactions: readonly AccountTransaction[],
  context: SearchContext,
  search: string,
): AccountTransaction[] {
  if (!/[&|]/.test(search)) return simpleSearchTransactions(transactions, context, search);
  const found = new Set(
    getAlternatives(search).flatMap((alternative) => {
      const [first = [], ...others] = alternative
        .split('&')
        .map((term) => simpleSearchTransactions(transactions, context, term));
      return first.filter((one) => others.every((list) => list.includes(one)));
    }),
  );
  return transactions.filter((transaction) => found.has(transaction));
}
