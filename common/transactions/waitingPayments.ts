// Cardano's servers tell of a payment once it is in a block, and until then of a balance that is partly spent.
import type { LinkAccountInfo, LinkUtxo } from '@korvel/blockchain-link-types';
import { BigNumber } from '@korvel/utils';
import { selectBlockchainHeightBySymbol } from '@velto-common/backends';
import type { RootState } from '@velto-common/redux-utils';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import { getUtxoOutpoint, isPending } from '@velto-common/wallet-utils';
import { isPastLimit } from './mergeHistory';
import { selectAccountTransactions } from './transactionsSelectors';

type Coins = readonly LinkUtxo[];

const getSpentOutpoints = ({ details }: AccountTransaction): string[] =>
  details.vin.map(({ txid = '', vout = 0 }) => `${txid}:${vout}`);

const sharesCoin = (one: AccountTransaction, newer: AccountTransaction): boolean => {
  const spent = getSpentOutpoints(newer);
  return getSpentOutpoints(one).some((outpoint) => spent.includes(outpoint));
};

/** Each coin is listed once for each asset in it. */
const countLovelaces = (coins: Coins): BigNumber =>
  coins.reduce(
    (total, { amount, cardanoSpecific }) =>
      cardanoSpecific?.unit === 'lovelace' ? total.plus(amount) : total,
    new BigNumber(0),
  );

/** The coins behind a payment, unless a block has taken them: then they are as the server tells. */
function pay(coins: Coins, payment: AccountTransaction): Coins {
  const spent = getSpentOutpoints(payment);
  const there = new Set(coins.map(getUtxoOutpoint));
  if (!spent.every((outpoint) => there.has(outpoint))) return coins;
  const kept = coins.filter((coin) => !spent.includes(getUtxoOutpoint(coin)));
  return [...(payment.changeCoins ?? []), ...kept];
}

/** The coins behind all these payments, of which the newest comes first. */
export const payAll = (coins: Coins, payments: readonly AccountTransaction[]): Coins =>
  payments
    // A later payment with the same coin was made because nobody knew whether the earlier one had left: it has the coin.
    .filter((one, index) => !payments.slice(0, index).some((newer) => sharesCoin(one, newer)))
    .reduceRight(pay, coins);

/** What a server has answered about an account, without what the account's own waiting payments have spent. */
export function withoutWaitingPayments(
  state: RootState,
  { key, symbol, networkType, utxo, availableBalance }: Account,
  info: LinkAccountInfo,
): LinkAccountInfo {
  if (networkType !== 'cardano' || !utxo) return info;
  // Only the newest page comes with coins.
  if (!info.utxo) return { ...info, availableBalance };
  const stored = new Set(utxo.map(getUtxoOutpoint));
  const mined = new Set(info.history.transactions?.map(({ txid }) => txid));
  const height = selectBlockchainHeightBySymbol(state, symbol) ?? 0;
  const waiting = selectAccountTransactions(state, key).filter(
    (one) =>
      isPending(one) &&
      one.changeCoins &&
      !mined.has(one.txid) &&
      !isPastLimit(one, height) &&
      // The account keeps the coins of a payment that no server has confirmed: it may never have left.
      !getSpentOutpoints(one).some((outpoint) => stored.has(outpoint)),
  );
  const coins = payAll(info.utxo, waiting);
  const spent = countLovelaces(info.utxo).minus(countLovelaces(coins));
  return {
    ...info,
    availableBalance: new BigNumber(info.availableBalance).minus(spent).toFixed(),
    utxo: [...coins],
  };
}
