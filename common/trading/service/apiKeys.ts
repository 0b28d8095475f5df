import { getRandomUuid } from '@korvel/utils';
import { selectDeviceStaticSessionId } from '@velto-common/device';
import { createThunk } from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { tradingTradesActions } from '../trades/tradesSlice';

/** Questions that belong to no wallet have this key: the tables are the same for everybody. */
const sessionKey = { value: '' };
export function getSessionApiKey(): string {
  sessionKey.value ||= getRandomUuid();
  return sessionKey.value;
}

/** Each wallet has a key of its own, made when it first asks. By default it is the selected wallet's. */
export const getTradingApiKeyThunk = createThunk(
  '@trading/getApiKey',
  (wallet: StaticSessionId | undefined, { dispatch, getState }): string => {
    const deviceState = wallet ?? selectDeviceStaticSessionId(getState());
    if (!deviceState) return getSessionApiKey();
    const known = getState().trading.trades.apiKeys[deviceState];
    if (known) return known;
    const apiKey = getRandomUuid();
    dispatch(tradingTradesActions.apiKeyMade({ deviceState, apiKey }));
    return apiKey;
  },
);
