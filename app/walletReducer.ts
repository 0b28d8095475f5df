import { combineReducers } from '@reduxjs/toolkit';
import {
  accountsReducer,
  accountsRefreshTimeReducer,
  blockchainReducer,
  fiatRatesReducer,
  prepareDiscoveryReducer,
  prepareWalletSettingsReducer,
} from '@velto-common/wallet-core';
import { standInWalletReducers } from './standIns';
import { extraDependencies } from './store/extraDependencies';

/** The slices of several rooms, under one key. */
export const walletReducer = combineReducers({
  accounts: accountsReducer,
  accountsRefreshTime: accountsRefreshTimeReducer,
  blockchain: blockchainReducer,
  discovery: prepareDiscoveryReducer(extraDependencies),
  fiat: fiatRatesReducer,
  settings: prepareWalletSettingsReducer(extraDependencies),
  ...standInWalletReducers,
});
