import { SOLANA_BLOCKHASH_VALIDITY_MS } from '@korvel/solana/constants';
import type { NetworkType } from '@velto-networks/core';

const TRON_EXPIRATION_MS = 60_000;

/** A provider fixes these transactions to a recent block, so they expire whether signed or not. */
export function getProviderTransactionValidityMs(networkType: NetworkType): number | undefined {
  if (networkType === 'solana') return SOLANA_BLOCKHASH_VALIDITY_MS;
  return networkType === 'tron' ? TRON_EXPIRATION_MS : undefined;
}
