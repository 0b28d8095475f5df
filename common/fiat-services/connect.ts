import type { LinkFiatTicker } from '@korvel/blockchain-link-types';
import type { NetworkSymbol } from '@velto-networks/core';

type Answer<T> = { success: true; payload: T } | { success: false; payload?: undefined };

export type ContractInfo = {
  protocols?: {
    erc4626?: {
      asset?: { contract: string; decimals: number };
      /** In the asset's smallest unit. */
      convertToAssets1Share?: string;
    };
  };
};

/** What rates need of the device-connect library. No device takes part in it. */
export type RatesConnect = {
  blockchainGetCurrentFiatRates: (parameters: {
    coin: NetworkSymbol;
    currencies: string[];
    token?: string;
  }) => Promise<Answer<LinkFiatTicker>>;
  blockchainGetFiatRatesForTimestamps: (parameters: {
    coin: NetworkSymbol;
    currencies: string[];
    timestamps: number[];
    token?: string;
  }) => Promise<Answer<{ tickers: LinkFiatTicker[] }>>;
  blockchainGetContractInfo: (parameters: {
    coin: NetworkSymbol;
    contract: string;
    protocols: string[];
  }) => Promise<Answer<ContractInfo>>;
};
