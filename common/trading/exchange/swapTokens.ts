import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { Account } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';
import { cryptoIdToNetworkAndContractAddress } from '../coins/cryptoIds';
import type { CryptoId } from '../records/quotes';
import type { SwapToken } from './judgeSwap';

/** How the amounts of a coin are written. A token that the account has never held is asked itself. */
export async function findSwapToken(
  account: Account,
  coin: CryptoId,
): Promise<SwapToken | undefined> {
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(coin);
  if (network?.symbol !== account.symbol) return undefined;
  if (!contractAddress) return { decimals: network.decimals };
  const owned = findToken(account.tokens, contractAddress);
  if (owned) return { contractAddress, decimals: owned.decimals };
  const answer = await getKorvelConnect().blockchainGetContractInfo({
    coin: asCoinSymbol(account.symbol),
    contract: contractAddress,
  });
  const decimals = answer.success ? answer.payload.decimals : undefined;
  return decimals === undefined ? undefined : { contractAddress, decimals };
}
