import type { BaseCurrencyCode } from '@korvel/blockchain-link-types';
import { AmountUnit } from '@korvel/messages';
import { settings } from '@korvel/settings';
import { createAction } from '@reduxjs/toolkit';
import { createReducerWithExtraDeps } from '@velto-common/redux-utils';
import { isNetworkSymbol } from '@velto-common/wallet-config';
import { AddressDisplayOptions } from '@velto-common/wallet-constants';
import type { NetworkSymbol } from '@velto-networks/core';

export const WALLET_SETTINGS = {
  SET_BASE_CURRENCY: '@wallet-settings/set-base-currency',
  FROM_STORAGE: '@wallet-settings/from-storage',
  SET_BITCOIN_AMOUNT_UNITS: '@velto/set-bitcoin-amount-units',
  SET_SUSPICIOUS_TRANSACTIONS_FILTER: '@wallet-settings/set-suspicious-transactions-filter',
  CHANGE_COIN_VISIBILITY: '@wallet-settings/change-coin-visibility',
  SET_MEV_PROTECTION: '@wallet-settings/set-mev-protection',
  SET_NETWORK_RESERVE: '@wallet-settings/set-network-reserve',
  SET_AUTO_EJECT: '@wallet-settings/set-auto-eject',
  SET_ADDRESS_DISPLAY_TYPE: '@wallet-settings/set-address-display-type',
  SET_HOME_ASSETS_TABLE_GROUPING: '@wallet-settings/set-home-assets-table-grouping',
  SET_ARE_HOME_ASSET_SMALL_BALANCES_SHOWN:
    '@wallet-settings/set-are-home-asset-small-balances-shown',
  CLOSE_HOME_ASSET_TABLE_NEW_BANNER: '@wallet-settings/close-home-asset-table-new-banner',
  CLOSE_HOME_ASSET_TABLE_FEEDBACK: '@wallet-settings/close-home-asset-table-feedback',
} as const;

export type SuspiciousTransactionsFilter = 'showAll' | 'hideSuspicious';
export type HomeAssetsTableGrouping = 'default' | 'networks';

export type WalletSettings = {
  localCurrency: BaseCurrencyCode;
  /** In the order of the supported networks. */
  enabledNetworks: NetworkSymbol[];
  bitcoinAmountUnit: AmountUnit;
  mevProtection: boolean;
  /** Leave some of the native coin for later fees when everything is sent. */
  networkReserve: boolean;
  /** A network without an entry shows all. */
  suspiciousTransactionsFilter: Partial<Record<NetworkSymbol, SuspiciousTransactionsFilter>>;
  /** No wallet is remembered. */
  isAutoEjectEnabled: boolean;
  /** The question whether that is wanted comes once. */
  isAutoEjectAsked: boolean;
  addressDisplayType: AddressDisplayOptions;
  homeAssetsTableGrouping: HomeAssetsTableGrouping;
  areHomeAssetSmallBalancesShown: boolean;
  isHomeAssetTableNewBannerClosed: boolean;
  isHomeAssetTableFeedbackClosed: boolean;
};

declare module '@velto-common/redux-utils' {
  interface WalletState {
    settings: WalletSettings;
  }
}

export const walletSettingsInitialState: WalletSettings = {
  localCurrency: 'usd',
  enabledNetworks: settings.enabledNetworks.split(',').filter(isNetworkSymbol),
  bitcoinAmountUnit: AmountUnit.BITCOIN,
  mevProtection: true,
  networkReserve: true,
  suspiciousTransactionsFilter: {},
  isAutoEjectEnabled: false,
  isAutoEjectAsked: false,
  addressDisplayType: AddressDisplayOptions.CHUNKED,
  homeAssetsTableGrouping: 'default',
  areHomeAssetSmallBalancesShown: true,
  isHomeAssetTableNewBannerClosed: false,
  isHomeAssetTableFeedbackClosed: false,
};

export const setBaseCurrency = createAction(
  WALLET_SETTINGS.SET_BASE_CURRENCY,
  (localCurrency: BaseCurrencyCode) => ({ payload: { localCurrency } }),
);
export const changeNetworks = createAction(
  '@wallet-settings/change-networks',
  (enabledNetworks: readonly NetworkSymbol[], supportedNetworks: readonly NetworkSymbol[]) => ({
    payload: { enabledNetworks, supportedNetworks },
  }),
);
export const setBitcoinAmountUnits = createAction<AmountUnit>(
  WALLET_SETTINGS.SET_BITCOIN_AMOUNT_UNITS,
);
export const setMevProtection = createAction<boolean>(WALLET_SETTINGS.SET_MEV_PROTECTION);
export const setNetworkReserve = createAction<boolean>(WALLET_SETTINGS.SET_NETWORK_RESERVE);
export const setSuspiciousTransactionsFilter = createAction<{
  symbol: NetworkSymbol;
  filter: SuspiciousTransactionsFilter;
}>(WALLET_SETTINGS.SET_SUSPICIOUS_TRANSACTIONS_FILTER);
export const setAutoEject = createAction<boolean>(WALLET_SETTINGS.SET_AUTO_EJECT);
export const autoEjectAsked = createAction('@wallet-settings/auto-eject-asked');
export const setAddressDisplayType = createAction<AddressDisplayOptions>(
  WALLET_SETTINGS.SET_ADDRESS_DISPLAY_TYPE,
);
export const setHomeAssetsTableGrouping = createAction<HomeAssetsTableGrouping>(
  WALLET_SETTINGS.SET_HOME_ASSETS_TABLE_GROUPING,
);
export const setAreHomeAssetSmallBalancesShown = createAction<boolean>(
  WALLET_SETTINGS.SET_ARE_HOME_ASSET_SMALL_BALANCES_SHOWN,
);
export const closeHomeAssetTableNewBanner = createAction(
  WALLET_SETTINGS.CLOSE_HOME_ASSET_TABLE_NEW_BANNER,
);
export const closeHomeAssetTableFeedback = createAction(
  WALLET_SETTINGS.CLOSE_HOME_ASSET_TABLE_FEEDBACK,
);
/** Tells that a network was switched on or off, once that is done. */
export const changeCoinVisibilityEvent = createAction<{
  symbol: NetworkSymbol;
  shouldBeVisible: boolean;
}>('@wallet-settings/change-coin-visibility-event');

export const prepareWalletSettingsReducer = createReducerWithExtraDeps(
  walletSettingsInitialState,
  (builder, { actionTypes, reducers }) => {
    builder
      .addCase(setBaseCurrency, (state, { payload }) => {
        state.localCurrency = payload.localCurrency;
      })
      .addCase(changeNetworks, (state, { payload }) => {
        const { enabledNetworks, supportedNetworks } = payload;
        const placeOf = (symbol: NetworkSymbol) => supportedNetworks.indexOf(symbol);
        state.enabledNetworks = [...enabledNetworks].sort((a, b) => placeOf(a) - placeOf(b));
      })
      .addCase(setBitcoinAmountUnits, (state, { payload }) => {
        state.bitcoinAmountUnit = payload;
      })
      .addCase(setMevProtection, (state, { payload }) => {
        state.mevProtection = payload;
      })
      .addCase(setNetworkReserve, (state, { payload }) => {
        state.networkReserve = payload;
      })
      .addCase(setSuspiciousTransactionsFilter, (state, { payload: { symbol, filter } }) => {
        if (filter === 'showAll') delete state.suspiciousTransactionsFilter[symbol];
        else state.suspiciousTransactionsFilter[symbol] = filter;
      })
      .addCase(setAutoEject, (state, { payload }) => {
        state.isAutoEjectEnabled = payload;
      })
      .addCase(autoEjectAsked, (state) => {
        state.isAutoEjectAsked = true;
      })
      .addCase(setAddressDisplayType, (state, { payload }) => {
        state.addressDisplayType = payload;
      })
      .addCase(setHomeAssetsTableGrouping, (state, { payload }) => {
        state.homeAssetsTableGrouping = payload;
      })
      .addCase(setAreHomeAssetSmallBalancesShown, (state, { payload }) => {
        state.areHomeAssetSmallBalancesShown = payload;
      })
      .addCase(closeHomeAssetTableNewBanner, (state) => {
        state.isHomeAssetTableNewBannerClosed = true;
      })
      .addCase(closeHomeAssetTableFeedback, (state) => {
        state.isHomeAssetTableFeedbackClosed = true;
      })
      .addCase(actionTypes.storageLoad, reducers.storageLoadWalletSettings);
  },
);
