// How an account comes from what its backend answers.
import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account, AccountPayload } from '@velto-common/wallet-types';
import {
  asAmountSubunit,
  createAccountKey,
  enhanceTokens,
  formatNetworkAmount,
  getAccountSpecific,
} from '@velto-common/wallet-utils';
import { enhanceAddresses } from './pendingAddresses';

/** The counters alone: transactions have a list of their own. */
const toAccountHistory = ({
  transactions: _transactions,
  ...counters
}: LinkAccountInfo['history']) => counters;

const readBalances = (
  { balance, availableBalance, empty }: LinkAccountInfo,
  symbol: Account['symbol'],
) => ({
  empty,
  balance: asAmountSubunit(balance),
  availableBalance: asAmountSubunit(availableBalance),
  formattedBalance: formatNetworkAmount(availableBalance, symbol),
});

export function toAccount({ accountInfo, ...payload }: AccountPayload): Account {
  const { symbol, deviceState, index } = payload;
  const { descriptor, history, tokens, utxo } = accountInfo;
  const { networkType } = getNetwork(symbol);
  return {
    key: createAccountKey({
      accountDescriptor: descriptor,
      networkSymbol: symbol,
      deviceStaticSessionId: deviceState,
    }),
    ...payload,
    descriptor,
    ...readBalances(accountInfo, symbol),
    tokens: enhanceTokens(tokens),
    addresses: enhanceAddresses(accountInfo, { networkType, index }),
    utxo,
    history: toAccountHistory(history),
    ...getAccountSpecific({ accountInfo, networkType }),
  };
}

export function mergeAccountInfo(account: Account, accountInfo: LinkAccountInfo): Account {
  const { symbol, networkType } = account;
  const { history, tokens, utxo = account.utxo } = accountInfo;
  return {
    ...account,
    ...readBalances(accountInfo, symbol),
    // Money that comes to a hidden account has to be seen.
    visible: account.visible || !accountInfo.empty,
    tokens: enhanceTokens(tokens),
    addresses: enhanceAddresses(accountInfo, account),
    utxo,
    history: toAccountHistory(history),
    ...getAccountSpecific({ accountInfo, networkType, storedAccount: account }),
  } as Account;
}
