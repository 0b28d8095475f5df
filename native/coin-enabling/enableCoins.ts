import { getKorvelConnect } from '@korvel/connect';
import { selectSupportedNetworkSymbols } from '@velto-common/networks';
import { createThunk } from '@velto-common/redux-utils';
import { changeNetworks } from '@velto-common/wallet-settings';
import { changeCoinVisibilityThunk } from '@velto-native/wallet-core';
import type { NetworkSymbol } from '@velto-networks/core';

/** Switches on exactly these networks, and has their accounts looked for in one go. */
export const enableCoinsThunk = createThunk(
  '@velto-native/coin-enabling/enableCoins',
  async (symbols: readonly NetworkSymbol[], { dispatch, getState }) => {
    dispatch(changeNetworks(symbols, selectSupportedNetworkSymbols(getState())));
    await getKorvelConnect().updateConnectSettings({
      enabledNetworks: symbols.map((coin) => ({ coin })),
    });
    // The search begins after a network was switched on: one of them stands for all.
    const [symbol] = symbols;
    if (symbol) await dispatch(changeCoinVisibilityThunk({ symbol, shouldBeVisible: true }));
  },
);
