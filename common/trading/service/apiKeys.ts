import { getRandomUuid } from '@korvel/utils';
import { selectDeviceStaticSessionId } from '@velto-common/device';
import { createThunk } from '@velto-common/redux-utils';
import { tradingTradesActions } from '../trades/tradesSlice';

/** For questions that belong to no wallet: the tables are the same for everybody. */
const sessionKey = { value: '' };
export function getSessionApiKey(): string {
  sessionKey.value ||= getRandomUuid();
  return sessionKey.value;
}

/** The selected wallet's key, made when it first asks. */
export const getTradingApiKeyThunk = createThunk(
  '@trading/getApiKey',
  (_: void, { dispatch, getState }): string => {
    const deviceState = selectDeviceStaticSessionId(getState());
    if (!deviceState) return getSessionApiKey();
    const known = getState().trading.trades.apiKeys[deviceState];
    if (known) return known;
    const apiKey = getRandomUuid();
    dispatch(tradingTradesActions.apiKeyMade({ deviceState, apiKey }));
    return apiKey;
  },
);
