import { createThunk } from '@velto-common/redux-utils';
import { selectTradingEnvironment, tradingActions } from '../state/tradingSlice';
import { getSessionApiKey } from './apiKeys';
import { tradeApi } from './tradeApi';

const KEPT_MS = 60 * 60 * 1000;

/** The tables are kept for an hour, and longer when newer ones can't be had. */
export const loadTradingCatalogueThunk = createThunk(
  '@trading/loadCatalogue',
  async (_: void, { dispatch, getState }) => {
    const { catalogue } = getState().trading.general;
    if (catalogue && Date.now() - catalogue.loadedAt < KEPT_MS) return;
    const environment = selectTradingEnvironment(getState());
    const options = { apiKey: getSessionApiKey() };
    const [coins, providers] = await Promise.all([
      tradeApi.getCoins(options),
      tradeApi.getProviders(options),
    ]);
    // The developer chose another server meanwhile, and that one is asked as well.
    if (selectTradingEnvironment(getState()) !== environment) return;
    if (coins.success && providers.success)
      dispatch(
        tradingActions.catalogueLoaded({
          coins: coins.payload,
          providers: providers.payload,
          loadedAt: Date.now(),
        }),
      );
    else dispatch(tradingActions.catalogueFailed());
  },
);
