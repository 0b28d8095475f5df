import type { BackendType } from '@korvel/blockchain-link-types';
import { parseElectrumUrl, safeParseUrl } from '@korvel/utils';

const SOCKETS = ['wss:', 'ws:'];
const PAGES = ['https:', 'http:'];

/** By which protocols a server of each kind is reached. */
const protocols: Partial<Record<BackendType, readonly string[]>> = {
  kestrix: [...SOCKETS, ...PAGES],
  blockfrost: [...SOCKETS, ...PAGES],
  ripple: SOCKETS,
  electrum: SOCKETS,
};

export const exampleAddresses: Partial<Record<BackendType, string>> = {
  kestrix: 'wss://kestrix.example',
  blockfrost: 'wss://blockfrost.example',
  ripple: 'wss://ripple.example',
  electrum: 'electrum.example:50002:s',
};
export const EXAMPLE_ADDRESS = 'https://node.example';

export function isServerAddress(type: BackendType, text: string): boolean {
  if (type === 'electrum' && parseElectrumUrl(text)) return true;
  const url = safeParseUrl(text);
  return !!url?.hostname && (protocols[type] ?? PAGES).includes(url.protocol);
}

export const isPageAddress = (text: string): boolean => {
  const url = safeParseUrl(text);
  return !!url?.hostname && PAGES.includes(url.protocol);
};
