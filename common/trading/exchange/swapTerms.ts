import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import type { RootState } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { findToken } from '@velto-common/wallet-utils';
import { cryptoIdToNetworkAndContractAddress } from '../coins/cryptoIds';
import type { CryptoId, ExchangeQuote } from '../records/quotes';
import { selectSlippageLimit } from './exchangeSlice';
import type { SwapTerms, SwapToken } from './judgeSwap';

/** A token that the account has never held tells by its contract how amounts are written. */
async function findSwapToken(account: Account, coin: CryptoId): Promise<SwapToken | undefined> {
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

/** The bytes of a swap are compared with these terms. Swaps to another network have none. */
export async function getSwapTerms(
  state: RootState,
  quote: ExchangeQuote,
  account: Account,
  receiver: string,
): Promise<SwapTerms | undefined> {
  const [send, receive] = await Promise.all(
    [quote.send, quote.receive].map((coin) => findSwapToken(account, coin)),
  );
  const { chainId } = getNetwork(account.symbol);
  if (!send || !receive || !chainId) return undefined;
  const slippage = selectSlippageLimit(state);
  return { quote, owner: account.descriptor, receiver, chainId, send, receive, slippage };
}
