import { getNetworkOptional, NORMAL_ACCOUNT_TYPE } from '@velto-common/wallet-config';
import { isEvmNetwork } from '@velto-common/wallet-utils';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';

const NOT_OFFERED: readonly string[] = ['coinjoin', 'imported', 'ledger'];
/** Their other kinds are for wallets that come from elsewhere. */
const ONE_TYPE: readonly string[] = ['ada', 'sol'];

export function getAvailableAccountTypesForNetworkSymbol({
  symbol,
}: {
  symbol: NetworkSymbol;
}): AccountType[] {
  const network = getNetworkOptional(symbol);
  if (!network || isEvmNetwork(symbol) || ONE_TYPE.includes(symbol)) return [NORMAL_ACCOUNT_TYPE];
  const others = Object.keys(network.accountTypes) as AccountType[];
  return [NORMAL_ACCOUNT_TYPE, ...others.filter((type) => !NOT_OFFERED.includes(type))];
}
