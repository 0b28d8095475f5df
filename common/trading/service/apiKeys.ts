import { getRandomUuid } from '@korvel/utils';
import { selectDeviceStaticSessionId } from '@velto-common/device';
import { createThunk } from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { tradingTradesActions } from '../trades/tradesSlice';

/** For questions that belong to no wallet: the tables are the same for everybody. */
const sessionKey = { value: '' };
export function getSessionApiKey(): string {
  sessionKey.value ||= getRandomUuid();
  return sessionKey.value;
}

/** The key of the wallet that trades, by default of the selected one. It is made when the wallet first asks. */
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
