import type { BackendType } from '@korvel/blockchain-link-types';
import { asCoinSymbol, getKorvelConnect } from '@korvel/connect';
import { blockchainActions } from '@velto-common/backends';
import { createThunk } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export type OwnBackend = { symbol: NetworkSymbol; type: BackendType; url: string };

/**
 * From here on the network is read from the user's own server alone. One that does not answer changes
 * nothing.
 */
export const takeOwnBackendThunk = createThunk(
  '@velto-native/module-settings/takeOwnBackend',
  async ({ symbol, type, url }: OwnBackend, { dispatch, getState }) => {
    const connect = getKorvelConnect();
    const coin = asCoinSymbol(symbol);
    const { selected, urls } = getState().wallet.blockchain[symbol].backends;
    await connect.blockchainSetCustomBackend({ coin, blockchainLink: { type, url: [url] } });
    const answer = await connect.blockchainGetInfo({ coin });
    if (!answer.success) {
      await connect.blockchainSetCustomBackend({
        coin,
        ...(selected && urls?.length && { blockchainLink: { type: selected, url: urls } }),
      });
      throw new Error(answer.error.message);
    }
    dispatch(blockchainActions.setBackend({ symbol, type, urls: [url] }));
  },
);
