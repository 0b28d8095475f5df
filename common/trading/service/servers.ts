import { settings } from '@korvel/settings';

/** Where the trading service answers, by environment. */
export const tradingServers = {
  production: settings.tradingUrl,
  staging: settings.stagingTradingUrl,
  local: settings.localTradingUrl,
} as const;

export type TradingEnvironment = keyof typeof tradingServers;
