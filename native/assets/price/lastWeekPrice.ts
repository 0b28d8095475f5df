/*
 * Fetches the price that an asset had one week ago, in one currency. No answer at all is thrown as
 * an error, which keeps it apart from an answer without a price.
 */
import type { BackendType } from '@korvel/blockchain-link-types';
import { getFiatRatesForTimestamps } from '@velto-common/fiat-services';
import { subWeeks } from 'date-fns/subWeeks';
import { type AssetReference, getAssetTicker } from './assetTicker';

type PriceRequest = AssetReference & {
  fiatCurrencyCode: string;
  backendType?: BackendType | 'coinjoin';
};

/** Nothing where the sources know no price of that day. */
export async function fetchLastWeekAssetPrice({
  fiatCurrencyCode,
  backendType,
  ...asset
}: PriceRequest): Promise<number | undefined> {
  // Whole seconds, not milliseconds: 1700000000999 becomes 1700000000.
  const moment = Math.floor(subWeeks(new Date(), 1).getTime() / 1000);
  const answer = await getFiatRatesForTimestamps(
    getAssetTicker(asset),
    [moment],
    fiatCurrencyCode,
    backendType === 'electrum',
    !!asset.tokenContract && asset.networkSymbol !== 'eth',
  );
  if (!answer) throw new Error('Failed to fetch the last week asset price');
  // One moment was asked for, so the first ticker is the one that belongs to it.
  return answer.tickers[0]?.rates[fiatCurrencyCode];
}
