import { selectCurrentFiatRates } from '@velto-common/fiat-rates';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { getFiatRateKey } from '@velto-common/wallet-utils';
import { keepingSameList, selectWalletAssets } from './walletAssets';

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** Tokens that every total leaves out, as no price of them is known. Hidden ones are left out anyway. */
export const selectTokensWithoutPrice = createSelector(
  [selectWalletAssets, selectCurrentFiatRates, selectBaseCurrency],
  (assets, rates, baseCurrency) =>
    [...assets.values()].filter(({ symbol, contractAddress, amount, hiddenReason }) => {
      if (!contractAddress || hiddenReason || !amount.gt(0) || isTestnet(symbol)) return false;
      const price = rates[getFiatRateKey(symbol, baseCurrency, contractAddress)];
      const isAwaited = price?.isLoading && !price.error;
      return !price?.rate && !isAwaited;
    }),
  keepingSameList,
);
