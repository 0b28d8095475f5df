import { settings } from '@korvel/settings';

export const VERSION = '10.0.1';
export const DEFAULT_DOMAIN_MAJOR_VER = `${settings.connectServiceUrl}/${Number.parseInt(VERSION, 10)}/`;
/** The highest version of signing links that this app reads. */
export const DEEPLINK_VERSION = 1;

export const FIRMWARE = {
  HASH_CHECK_MAX_ATTEMPTS: 3,
  HASH_CHECK_RETRIABLE_ERRORS: ['takes-too-long', 'other-error'],
  REVISION_CHECK_RETRIABLE_ERRORS: ['cannot-perform-check-offline', 'other-error'],
} as const;

/** Transactions per page of history. Where a backend looks up each of them alone, pages are short. */
export const PAGING = {
  DEFAULT_TXS_PER_PAGE: 50,
  CARDANO_TXS_PER_PAGE: 25,
  SOLANA_TXS_PER_PAGE: 10,
} as const;
