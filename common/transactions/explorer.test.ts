import { createWalletStore } from '@velto-common/discovery/testing';
import type { NetworkSymbol } from '@velto-networks/core';
import { expect, it } from 'vitest';
import { selectExplorer, setNetworkExplorerThunk } from '.';
import { selectNetworkExplorerType } from './explorerSlice';

it("links to the user's own explorer until he wants the usual one back", () => {
  const { dispatch, getState } = createWalletStore({
    services: { analytics: { report: () => undefined } as never },
  });
  const symbol = 'btc' as NetworkSymbol;
  const read = () => [
    selectNetworkExplorerType(getState(), symbol),
    selectExplorer(getState(), symbol),
  ];
  const usual = selectExplorer(getState(), symbol)!;
  const own = { ...usual, tx: 'https://mine.example/tx' };
  dispatch(setNetworkExplorerThunk({ symbol, explorer: { ...own, tx: ` ${own.tx}/ ` } }));
  expect(read()).toEqual(['custom', own]);
  dispatch(setNetworkExplorerThunk({ symbol, explorer: { ...usual } }));
  expect(read()).toEqual(['default', usual]);
  dispatch(setNetworkExplorerThunk({ symbol, explorer: own }));
  dispatch(setNetworkExplorerThunk({ symbol }));
  expect(read()).toEqual(['default', usual]);
});
