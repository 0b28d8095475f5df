// Payment links, as QR codes carry them.
import type { Result } from '@korvel/utils';
import { asProtocol, type NetworkSymbol, type Protocol } from '@velto-networks/core';
import { type Bip321Error, type Bip321Payload, type LinkParts, parseBip321Uri } from './bip321';
import { parseErc681TransferUri } from './erc681';

export { parseBip321Uri, parseErc681TransferUri };

type Erc681Payload = {
  format: 'erc681';
  scheme: Protocol;
  /** Absent when the link names no chain. */
  networkSymbol?: NetworkSymbol;
  address: string;
  token?: string;
  /** In the token's smallest unit. */
  tokenAmount?: string;
};

export type TransferUriPayload = Erc681Payload | Bip321Payload;
type TransferUriError =
  { type: 'INVALID_URI' } | { type: 'UNKNOWN_SCHEME'; scheme: Protocol } | Bip321Error;

const LINK = /^([a-z][a-z\d+.-]*):(?:\/\/)?([^?#]*)(?:\?([^#]*))?/i;

function splitLink(text: string): LinkParts | undefined {
  const [, scheme, path = '', query = ''] = LINK.exec(text.trim()) ?? [];
  return scheme ? { scheme: scheme.toLowerCase(), path, query } : undefined;
}

export function parseTransferUri(
  text: string,
  isKnownScheme: (scheme: Protocol) => unknown,
): Result<TransferUriPayload, TransferUriError> {
  const link = splitLink(text);
  if (!link) return { success: false, error: { type: 'INVALID_URI' } };
  const scheme = asProtocol(link.scheme);
  if (!isKnownScheme(scheme)) return { success: false, error: { type: 'UNKNOWN_SCHEME', scheme } };

  const transfer = link.scheme === 'ethereum' ? parseErc681TransferUri(text.trim()) : undefined;
  if (!transfer) return parseBip321Uri(link);
  const { networkSymbol, recipientAddress, contractAddress, tokenAmount } = transfer;
  return {
    success: true,
    payload: {
      format: 'erc681',
      scheme: networkSymbol ? asProtocol(networkSymbol) : scheme,
      networkSymbol,
      address: recipientAddress,
      token: contractAddress,
      tokenAmount,
    },
  };
}

export const isAmountPresent = (payload: TransferUriPayload): boolean =>
  Boolean(payload.format === 'bip321' ? payload.amount : payload.tokenAmount);
