// What the service tells of coins, providers and the concierge, whoever asks.
import type { CryptoId, TradeType } from './quotes';

export type TradingCoinInfo = {
  name: string;
  symbol: string;
  /** What the coin can be part of. */
  services: { buy: boolean; sell: boolean; exchange: boolean };
};
export type TradingCoins = Record<CryptoId, TradingCoinInfo>;

export type KycPolicyType = 'noKYC' | 'DEX' | 'KYC-required' | 'KYC-norefund' | 'KYC-yesrefund';

export type TradingProviderInfo = {
  name: string;
  companyName: string;
  /** The picture's name at the service. */
  logo?: string;
  supportUrl?: string;
  isFixedRate?: boolean;
  kycPolicyType?: string;
  /** How a sale is settled. */
  flow?: string;
  /** Lower-case codes of the currencies that it takes or pays. */
  fiatCurrencies?: string[];
};
export type TradingProviders = Record<TradeType, Record<string, TradingProviderInfo>>;

export type TradingOtcLink = {
  name: string;
  url: string;
  logo?: string;
  allowedCountries: string[];
};
export type TradingOtcData = {
  links: TradingOtcLink[];
  /** By the currency's lower-case code. */
  minFiatLimits: Record<string, string>;
};
