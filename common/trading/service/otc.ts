import { useQuery } from '@tanstack/react-query';
import { returnStableArrayIfEmpty } from '@velto-common/redux-utils';
import type { TradingOtcData, TradingOtcLink } from '../records/catalogue';
import { getSessionApiKey } from './apiKeys';
import { tradeApi } from './tradeApi';

const tradingQueryKeys = { otcData: () => ['trading', 'otc-data'] };

async function fetchOtc(): Promise<TradingOtcData> {
  const answer = await tradeApi.getOtcData({ apiKey: getSessionApiKey() });
  if (!answer.success) throw new Error(`No concierge data: ${answer.error.code}`);
  return answer.payload;
}

export const useFetchOtc = () =>
  useQuery({ queryKey: tradingQueryKeys.otcData(), queryFn: fetchOtc, staleTime: 6000 });

export const getOtcProvidersByCountry = (
  data: TradingOtcData | undefined,
  country: string | undefined,
): TradingOtcLink[] =>
  returnStableArrayIfEmpty(
    data?.links.filter(({ allowedCountries }) => !!country && allowedCountries.includes(country)),
  );
