// The order of lists on the earn screens. Each makes a comparator for items of any shape.
import { BigNumber, type BigNumberValue } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';

type Comparator<Item> = (a: Item, b: Item) => number;

/**
 * An item without a symbol ties with any other. A network that the order lacks has index -1 and
 * goes before the listed ones.
 */
export const compareEarnByNetwork =
  <Item>(
    getSymbol: (item: Item) => NetworkSymbol | undefined,
    order: readonly NetworkSymbol[],
  ): Comparator<Item> =>
  (a, b) => {
    const [first, second] = [getSymbol(a), getSymbol(b)];
    return first && second ? order.indexOf(first) - order.indexOf(second) : 0;
  };

type TokenOrderKey = {
  symbol: NetworkSymbol;
  tokenSymbol?: string;
  accountType?: AccountType;
  index?: number;
};

/**
 * The order is that of the keys in the network's configuration.
 */
const compareAccountTypes = (symbol: NetworkSymbol, first: AccountType, second: AccountType) => {
  const types = Object.keys(getNetwork(symbol).accountTypes);
  return types.indexOf(first) - types.indexOf(second);
};

/**
 * Each key decides only when the ones before it tie or are missing on either side: network, token,
 * account type, index. A missing index counts as 0, so 3 goes after it.
 */
export const compareEarnByNetworkTokenOrder =
  <Item>(
    getKey: (item: Item) => TokenOrderKey | undefined,
    order: readonly NetworkSymbol[],
  ): Comparator<Item> =>
  (a, b) => {
    const [first, second] = [getKey(a), getKey(b)];
    if (!first || !second) return 0;
    const byNetwork = order.indexOf(first.symbol) - order.indexOf(second.symbol);
    if (byNetwork) return byNetwork;
    if (first.tokenSymbol && second.tokenSymbol && first.tokenSymbol !== second.tokenSymbol)
      return first.tokenSymbol.localeCompare(second.tokenSymbol);
    if (first.accountType && second.accountType && first.accountType !== second.accountType)
      return compareAccountTypes(first.symbol, first.accountType, second.accountType);
    return (first.index ?? 0) - (second.index ?? 0);
  };

/**
 * The sides are swapped to put the largest first: for 2 and 5, comparing 5 with 2 gives 1, and 2
 * goes behind. Amounts that can't be compared, such as NaN, tie.
 */
export const compareEarnByAmountDesc =
  <Item>(getAmount: (item: Item) => BigNumberValue): Comparator<Item> =>
  (a, b) =>
    new BigNumber(getAmount(b)).comparedTo(getAmount(a)) ?? 0;

export const compareEarnByApyDesc =
  <Item>(getApy: (item: Item) => number | null | undefined): Comparator<Item> =>
  (a, b) => {
    // An unknown yield goes last, even behind 0.
    const [first, second] = [a, b].map((item) => getApy(item) ?? Number.NEGATIVE_INFINITY);
    // Subtracting two infinities would give NaN, so equal values are caught first.
    return first === second ? 0 : (second as number) - (first as number);
  };
