import { type CoinSymbol, getCoinInfoOrThrow } from '../../data/coinInfo';
import type { SignedTransactionFacts } from './signedTransaction';

/** Its name on the network and its limit, read from the signed bytes. It brings the chain's codec. */
export async function readSignedTransaction(
  coin: CoinSymbol,
  hex: string,
): Promise<SignedTransactionFacts | undefined> {
  const library = await import('./signedTransaction');
  return library.readSignedTransaction(getCoinInfoOrThrow(coin), hex);
}
