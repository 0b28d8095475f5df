import { isKnownCountryCode } from '@velto-common/geolocation';
import type { MessageSystemFeature } from './types';

/** Every switch that the app asks for by name. The configuration uses the same texts. */
export const Feature = {
  trading: {
    buy: 'trading.buy',
    sell: 'trading.sell',
    exchange: 'trading.exchange',
    concierge: 'trading.concierge',
    restrictions: {
      residenceWhitelistRequired: 'trading.restrictions.residenceWhitelistRequired',
    },
  },
  regions: { presenceRestriction: 'regions.presenceRestriction' },
  firmwareUpdate: 'firmware.update',
  firmwareRevisionCheckMobile: 'firmware.revisionCheck.mobile',
  firmwareHashCheckTimeout: 'firmware.hashCheck.timeout',
  deviceAuthenticityCheckOptiga: 'device.authenticityCheck.optiga',
  deviceAuthenticityCheckTropic: 'device.authenticityCheck.tropic',
  deviceAuthenticityCheckMCU: 'device.authenticityCheck.mcu',
  mevProtection: 'mevProtection',
  inAppRating: 'inAppRating',
  activityCenter: 'activityCenter',
  earn: {
    dashboard: { staking: 'earn.dashboard.staking', yield: 'earn.dashboard.yield' },
    yield: {
      deposit: 'earn.yield.deposit',
      withdraw: 'earn.yield.withdraw',
      claim: 'earn.yield.claim',
    },
    wrappedNative: { wrap: 'earn.wrappedNative.wrap', unwrap: 'earn.wrappedNative.unwrap' },
  },
} as const;

const textsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string' && item !== '') : [];

const countryCodesOf = (value: unknown): string[] =>
  textsOf(value)
    .map((code) => code.toUpperCase())
    .filter(isKnownCountryCode);

export const getRegionRestrictedCountries = (feature?: MessageSystemFeature): string[] =>
  countryCodesOf(feature?.payload?.countries);

export const getTradingResidenceWhitelist = (feature?: MessageSystemFeature): string[] =>
  countryCodesOf(feature?.payload?.allowedCountries);

/** A switch without parameters means every vault, one with parameters the vaults that it lists. */
export function isYieldFeatureApplicableForVault({
  feature,
  vaultContractAddress,
}: {
  feature: MessageSystemFeature;
  vaultContractAddress?: string;
}): boolean {
  if (!feature.payload) return true;
  if (!vaultContractAddress) return false;
  return textsOf(feature.payload.vaultContractAddresses)
    .map((address) => address.toLowerCase())
    .includes(vaultContractAddress.toLowerCase());
}

export function parseTimeoutThresholdsPerModel(
  feature?: MessageSystemFeature,
): Record<string, unknown> {
  if (feature?.domain !== Feature.firmwareHashCheckTimeout) return {};
  const thresholds = feature.timeoutThresholdsPerModel;
  return typeof thresholds === 'object' && thresholds !== null
    ? (thresholds as Record<string, unknown>)
    : {};
}
