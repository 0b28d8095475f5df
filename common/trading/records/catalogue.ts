// The service tells the same of coins, providers and the concierge, whoever asks.
import type { CryptoId, TradeType } from './quotes';

export type TradingCoinInfo = {
  name: string;
  symbol: string;
  services: { buy: boolean; sell: boolean; exchange: boolean };
};
export type TradingCoins = Record<CryptoId, TradingCoinInfo>;

export type KycPolicyType = 'noKYC' | 'DEX' | 'KYC-required' | 'KYC-norefund' | 'KYC-yesrefund';

export type TradingProviderInfo = {
  name: string;
  companyName: string;
  /** The service has the picture under this name. */
  logo?: string;
  supportUrl?: string;
  isFixedRate?: boolean;
  kycPolicyType?: string;
  /** The provider settles sales in this way. */
  flow?: string;
  /** The provider takes or pays these currencies, by their lower-case codes. */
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
  /** Each currency has its lower-case code as its key. */
  minFiatLimits: Record<string, string>;
};
