import { settings } from '@korvel/settings';

export const tradingServers = {
  production: settings.tradingUrl,
  staging: settings.stagingTradingUrl,
  local: settings.localTradingUrl,
} as const;

export type TradingEnvironment = keyof typeof tradingServers;
