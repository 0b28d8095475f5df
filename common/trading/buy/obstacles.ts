import { BigNumber } from '@korvel/utils';
import type { Account } from '@velto-common/wallet-types';
import { formatNetworkAmount } from '@velto-common/wallet-utils';
import { cryptoIdToNetworkAndContractAddress } from '../coins/cryptoIds';
import type { CryptoId } from '../records/quotes';

/** Coins that were paid for would never arrive at such an account. */
export type ReceiveObstacle =
  /** A new account has to get at least so many whole coins. */
  | { type: 'reserve'; amount: string }
  /** The account has to say first that it takes the token. */
  | { type: 'trustLine' };

export function findReceiveObstacle(
  account: Account,
  cryptoId: CryptoId,
  amount: string,
): ReceiveObstacle | undefined {
  if (account.networkType !== 'ripple' && account.networkType !== 'stellar') return undefined;
  const { contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  if (contractAddress) {
    const isTaken = account.tokens?.some(({ contract }) => contract === contractAddress);
    return isTaken ? undefined : { type: 'trustLine' };
  }
  if (!account.empty && account.balance !== '0') return undefined;
  const reserve = formatNetworkAmount(account.misc.reserve, account.symbol);
  return new BigNumber(amount).lt(reserve) ? { type: 'reserve', amount: reserve } : undefined;
}
