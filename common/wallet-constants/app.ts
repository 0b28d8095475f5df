import type { NetworkSymbol } from '@velto-networks/core';

// The numbers are those of the device's messages.
const BITCOIN = 0;
const MILLIBITCOIN = 1;
const MICROBITCOIN = 2;
const SATOSHI = 3;

export const UNIT_ABBREVIATIONS = {
  [BITCOIN]: 'BTC',
  [MICROBITCOIN]: 'μBTC',
  [MILLIBITCOIN]: 'mBTC',
  [SATOSHI]: 'sat',
} as const;

export const UNIT_LABELS = { [BITCOIN]: 'Bitcoin', [SATOSHI]: 'Satoshis' } as const;

export const UNIT_OPTIONS = [
  { label: UNIT_LABELS[BITCOIN], value: BITCOIN },
  { label: UNIT_LABELS[SATOSHI], value: SATOSHI },
] as const;

/** What a device with bitcoin-only firmware supports. */
export const BITCOIN_ONLY_SYMBOLS = ['btc', 'test', 'regtest'] as const satisfies NetworkSymbol[];

export const DesktopAppUpdateState = {
  Checking: 'checking',
  Available: 'available',
  NotAvailable: 'not-available',
  Downloading: 'downloading',
  Ready: 'ready',
  EarlyAccessEnable: 'early-access-enable',
  EarlyAccessDisable: 'early-access-disable',
  JustUpdated: 'just-updated',
} as const;
export type DesktopAppUpdateState =
  (typeof DesktopAppUpdateState)[keyof typeof DesktopAppUpdateState];

/** Whether a device shows an address in groups of four characters or in one piece. */
export const AddressDisplayOptions = { CHUNKED: 'chunked', ORIGINAL: 'original' } as const;
export type AddressDisplayOptions =
  (typeof AddressDisplayOptions)[keyof typeof AddressDisplayOptions];

/** Dates with a time start from these and add the parts they show. */
export const dateFormatterOptions = {
  year: 'numeric',
  month: 'short',
  day: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
} as const satisfies Intl.DateTimeFormatOptions;

/** On the meta of a query whose failure is nobody's concern. */
export const SILENT_QUERY_META = { silent: true } as const;
