// What one coin or token is worth, and how that has changed.
import { BigNumber } from '@korvel/utils';
import { useQuery } from '@tanstack/react-query';
import { selectActiveBackendType } from '@velto-common/backends';
import {
  selectCurrentFiatRateByKey,
  selectIsTokenFiatRateDisallowed,
  updateFiatRatesThunk,
} from '@velto-common/fiat-rates';
import { fetchErc4626UnderlyingAsset } from '@velto-common/fiat-services';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import type { BaseCurrencyAmount } from '@velto-common/wallet-types';
import { asBaseCurrencyAmount, getFiatRateKey } from '@velto-common/wallet-utils';
import { useEffect } from 'react';
import { type AssetReference, getAssetTicker } from './assetTicker';
import { fetchLastWeekAssetPrice } from './lastWeekPrice';

const HOUR_MS = 3_600_000;

/** Without a price there is simply no change to show: nobody has to hear of that. */
const quietly = { staleTime: HOUR_MS, meta: { silent: true } };

type Asset = AssetReference & { isErc4626Token?: boolean };

/** Prices are fetched for what accounts hold; others are asked for once somebody looks. */
function useCurrentRate(
  { networkSymbol, tokenContract, isErc4626Token }: Asset,
  isPriced: boolean,
) {
  const dispatch = useDispatch();
  const currency = useSelector(selectBaseCurrency);
  const key = getFiatRateKey(networkSymbol, currency, tokenContract);
  const rate = useSelector((state) => selectCurrentFiatRateByKey(state, key));
  // Asks for an entry, not for a rate: an entry without a rate also counts as known, so the effect
  // does not ask for it again and again.
  const isUnknown = isPriced && !rate;
  // Depends on the single fields and not on the asset object, which a caller may create anew on
  // each render; that would dispatch again each time.
  useEffect(() => {
    if (!isUnknown) return;
    dispatch(
      updateFiatRatesThunk({
        tickers: [getAssetTicker({ networkSymbol, tokenContract, isErc4626Token })],
        baseCurrencyCode: currency,
        rateType: 'current',
        fetchAttemptTimestamp: Date.now(),
      }),
    );
  }, [isUnknown, dispatch, networkSymbol, tokenContract, isErc4626Token, currency]);
  // No entry yet counts as loading, so nothing flashes up as missing before the effect has run. An
  // entry that has stopped loading without a rate does not, and a known rate never does, even
  // while it is refreshed.
  return { rate: rate?.rate, isLoading: isPriced && !rate?.rate && rate?.isLoading !== false };
}

/** A share of a vault has the price of what is behind it. */
const useUnderlyingAsset = ({ networkSymbol, tokenContract, isErc4626Token }: Asset) =>
  useQuery({
    ...quietly,
    enabled: !!isErc4626Token && !!tokenContract,
    queryKey: ['erc4626-underlying-asset', networkSymbol, tokenContract],
    // The cast holds because the query is enabled only with a contract.
    queryFn: () =>
      fetchErc4626UnderlyingAsset({ coin: networkSymbol, contract: tokenContract as string }),
  });

function useLastWeekPrice({ networkSymbol, tokenContract }: AssetReference, isEnabled: boolean) {
  const fiatCurrencyCode = useSelector(selectBaseCurrency);
  const backendType = useSelector((state) => selectActiveBackendType(state, networkSymbol));
  const asset = { networkSymbol, tokenContract, fiatCurrencyCode, backendType };
  return useQuery({
    ...quietly,
    enabled: isEnabled,
    queryKey: ['asset-price-last-week', networkSymbol, tokenContract ?? null, fiatCurrencyCode],
    // A query may not resolve to undefined. Null is a proper result, so a week without a price is
    // remembered for the hour as well.
    queryFn: async () => (await fetchLastWeekAssetPrice(asset)) ?? null,
  });
}

type AssetPrice = {
  price: BaseCurrencyAmount | null;
  /**
   * Null as long as either of the two prices is missing, and so is the percentage.
   */
  sevenDayValueChange: BaseCurrencyAmount | null;
  /** 0.05 is five per cent. */
  sevenDayPercentageChange: number | null;
  isLoading: boolean;
  underlyingAssetContract?: string;
};

const toAmount = (value: number) => asBaseCurrencyAmount(new BigNumber(value));

export function useAssetPrice(asset: Asset): AssetPrice {
  const { networkSymbol, tokenContract, isErc4626Token } = asset;
  const isDisallowed = useSelector((state) =>
    selectIsTokenFiatRateDisallowed(state, networkSymbol, tokenContract),
  );
  // Turns off both the current rate and last week's price, for testnets and for tokens whose rate
  // is disallowed.
  const isPriced = !isDisallowed && !isTestnet(networkSymbol);
  const current = useCurrentRate(asset, isPriced);
  const underlying = useUnderlyingAsset(asset);
  // For a vault, last week's price is that of the asset behind the share; the current rate is
  // still that of the share itself.
  const measured = isErc4626Token
    ? { networkSymbol, tokenContract: underlying.data?.contract }
    : asset;
  // A vault has to wait for its underlying asset. Until then the contract is undefined, which
  // would ask for the network's own coin.
  const lastWeek = useLastWeekPrice(measured, isPriced && (!isErc4626Token || !!underlying.data));

  const { rate } = current;
  // What a share stood for a week ago is not known: only the price behind it counts.
  const shares = isErc4626Token ? Number(underlying.data?.exchangeRate) : 1;
  // With 2 for the underlying asset a week ago and an exchange rate of 1.5, a share counts as 3.
  // At a rate of 3.3 now, the change is 0.3 and the percentage 0.1.
  const before = lastWeek.data ? lastWeek.data * shares : undefined;
  // Testing for truth leaves out zero, which must not become a divisor, and also NaN, which Number
  // gives for a missing exchange rate.
  const change = rate && before ? rate - before : undefined;
  return {
    price: rate ? toAmount(rate) : null,
    sevenDayValueChange: change === undefined ? null : toAmount(change),
    sevenDayPercentageChange: change === undefined || !before ? null : change / before,
    isLoading: current.isLoading || underlying.isLoading || lastWeek.isLoading,
    underlyingAssetContract: underlying.data?.contract,
  };
}
