import type { BackendType } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { getSynchronize } from '@korvel/utils';
import { setCustomBackendThunk } from '@velto-common/account-sync';
import { blockchainActions, selectActiveBackendType } from '@velto-common/backends';
import { createThunk } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export type OwnBackend = { symbol: NetworkSymbol; type: BackendType; url: string };

/** A server may take long to answer, and meanwhile the user chooses another: the last choice holds. */
const inTurn = getSynchronize();

/**
 * From here on the network is read from the user's own server alone. One that does not answer changes
 * nothing.
 */
export const takeOwnBackendThunk = createThunk(
  '@velto-native/module-settings/takeOwnBackend',
  ({ symbol, type, url }: OwnBackend, { dispatch, getState }) =>
    inTurn(async () => {
      const { selected = 'default', urls } = getState().wallet.blockchain[symbol].backends;
      // Accounts are read as soon as it is connected, and what it tells must not count as the word of the last one.
      dispatch(blockchainActions.setBackend({ symbol, type, urls: [url] }));
      try {
        await dispatch(setCustomBackendThunk(symbol)).unwrap();
        const answer = await getKorvelConnect().blockchainGetInfo({ coin: asCoinSymbol(symbol) });
        if (!answer.success) throw new Error(answer.error.message);
      } catch (error) {
        dispatch(blockchainActions.setBackend({ symbol, type: selected, urls }));
        throw error;
      }
    }),
);

/** Answers whether that changed anything. */
export const leaveOwnBackendThunk = createThunk(
  '@velto-native/module-settings/leaveOwnBackend',
  (symbol: NetworkSymbol, { dispatch, getState }) =>
    inTurn(() => {
      if (!selectActiveBackendType(getState(), symbol)) return false;
      dispatch(blockchainActions.setBackend({ symbol, type: 'default' }));
      return true;
    }),
);
