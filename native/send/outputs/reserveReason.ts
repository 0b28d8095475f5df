import { writeDecimal } from '@korvel/utils';
import { getDisplaySymbol } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { formatNetworkAmount, isPositiveBalance } from '@velto-common/wallet-utils';
import type { AmountContext } from '../form/amountTests';
import type { Reason } from './composeErrors';

type Options = {
  account?: Account;
  tokenContract?: string;
  /** In whole coins: what the user keeps back for later fees. */
  networkReserve?: string;
  /** The most that can be sent at each fee, once it is known. */
  maxima?: Record<string, string>;
  locale: string;
};

const isNothing = (amount: string) => !isPositiveBalance(amount);

/** What is said of an amount that doesn't leave the ledger its reserve, which is given in whole coins. */
export const getAboveReserveReason = (
  { rippleReserve, symbol }: Pick<AmountContext, 'rippleReserve' | 'symbol'>,
  locale: string,
): Reason | undefined =>
  rippleReserve && symbol
    ? {
        id: 'moduleSend.outputs.errors.aboveReserve',
        values: {
          amount: writeDecimal(rippleReserve, { locale }),
          symbol: getDisplaySymbol(symbol),
        },
      }
    : undefined;

/** Why nothing of a balance can be sent: all of it is the account's reserve. */
export function getReserveReason(options: Options): Reason | undefined {
  const { account, tokenContract, networkReserve, maxima, locale } = options;
  if (!account || tokenContract || isNothing(account.balance)) return undefined;
  const { symbol, misc, availableBalance } = account;
  const explain = (name: 'lockedReserve' | 'keptReserve', amount: string): Reason => ({
    id: `moduleSend.outputs.errors.${name}`,
    values: { amount: writeDecimal(amount, { locale }), symbol: getDisplaySymbol(symbol) },
  });
  if (misc && 'reserve' in misc && isNothing(availableBalance))
    return explain('lockedReserve', formatNetworkAmount(misc.reserve, symbol));
  if (networkReserve && maxima && Object.values(maxima).every(isNothing))
    return explain('keptReserve', networkReserve);
  return undefined;
}
