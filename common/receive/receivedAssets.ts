import { BigNumber } from '@korvel/utils';
import type { Account, AccountToken, TransactionsByAccountKey } from '@velto-common/wallet-types';
import { getCryptoId } from '@velto-common/wallet-utils';
import type { Network } from '@velto-networks/core';

type HistorySource = {
  accounts: readonly Account[];
  networks: readonly Network[];
  transactions: TransactionsByAccountKey;
};

/** Only some backends tell how much a token was moved. */
type TokenWithHistory = AccountToken & {
  transfers?: number;
  totalReceived?: string;
  totalSent?: string;
};

const isMoved = (amount: string | undefined) => new BigNumber(amount || '0').gt(0);

const hasTokenHistory = ({ transfers, totalReceived, totalSent }: TokenWithHistory): boolean =>
  (typeof transfers === 'number' && transfers > 0) || isMoved(totalReceived) || isMoved(totalSent);

/** A total below zero means that nobody has looked yet. */
const hasCoinHistory = ({ history, empty }: Account): boolean =>
  history.total > 0 ||
  history.unconfirmed > 0 ||
  (history.tokens ?? 0) > 0 ||
  (history.total < 0 && !empty);

/** The coins and tokens that the user has had to do with. */
export function getGlobalReceiveAssetIdsWithHistory({
  accounts,
  networks,
  transactions,
}: HistorySource): Set<string> {
  const networksBySymbol = new Map(networks.map((network) => [network.symbol, network]));
  const ids = new Set<string>();
  for (const account of accounts) {
    const { symbol, key, tokens = [] } = account;
    const { tradeCryptoId, testnet } = networksBySymbol.get(symbol) ?? {};
    if (!tradeCryptoId || testnet) continue;
    const addToken = (contract: string | undefined) => {
      const id = contract && getCryptoId(symbol, contract);
      if (id) ids.add(id);
    };
    if (hasCoinHistory(account)) ids.add(tradeCryptoId);
    for (const token of tokens) if (hasTokenHistory(token)) addToken(token.contract);
    // The list has a hole for each page that was not loaded yet: this loop skips them.
    transactions[key]?.forEach((transaction) => {
      ids.add(tradeCryptoId);
      for (const { contract } of transaction.tokens) addToken(contract);
    });
  }
  return ids;
}
