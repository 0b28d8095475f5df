import { loadCardanoLibrary } from '@korvel/network-cardano-coin-selection/loader';
import { loadStellarLibrary } from '@korvel/network-stellar/loader';
import { loadSolanaLibrary } from '@korvel/solana/loader';
import { readSignedTransaction as readTron } from '@korvel/tron';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { Transaction } from '@korvel/utxo';
import { keccak_256 } from '@noble/hashes/sha3.js';
import type { CoinInfo } from '../../data/coinInfo';
import { readSignedTransaction as readRipple } from '../ripple/signedTransaction';

/**
 * Until when the network takes a signed transaction: milliseconds, or the height of the last block or
 * ledger that may hold it.
 */
type TransactionLimit = { time: number } | { height: number };

export type SignedTransactionFacts = {
  txid: string;
  /** Missing for transactions that end only when another one takes their coins or their nonce. */
  validUntil?: TransactionLimit;
};

const TEST_NETWORKS = ['tada', 'txlm'];

const until = (txid: string, limit: { time?: number; height?: number }): SignedTransactionFacts => {
  const { time, height } = limit;
  if (time !== undefined) return { txid, validUntil: { time } };
  return height === undefined ? { txid } : { txid, validUntil: { height } };
};

type Reader = (hex: string, isTestnet: boolean) => Promise<SignedTransactionFacts>;

/** By the kind of backend, for coins that are neither bitcoin-like nor EVM networks. */
const readers: Partial<Record<string, Reader>> = {
  // The indexer has but one such family: Tron.
  kestrix: async (hex) => {
    const { txid, expiration } = readTron(hex);
    return until(txid, { time: expiration });
  },
  ripple: async (hex) => {
    const { txid, lastLedger } = readRipple(hex);
    return until(txid, { height: lastLedger });
  },
  blockfrost: async (hex, isTestnet) => {
    const { readSignedTransaction, getTimeOfSlot } = await loadCardanoLibrary();
    const { txid, ttl } = readSignedTransaction(hex);
    return until(txid, { time: ttl === undefined ? undefined : getTimeOfSlot(ttl, isTestnet) });
  },
  solana: async (hex) => (await loadSolanaLibrary()).readSignedTransaction(hex),
  stellar: async (hex, isTestnet) => {
    const { txid, maxTime } = (await loadStellarLibrary()).readSignedTransaction(hex, isTestnet);
    return until(txid, { time: maxTime && maxTime * 1000 });
  },
};

/** What follows from the bytes of a signed transaction, before anybody else has them. */
export async function readSignedTransaction(
  coinInfo: CoinInfo,
  hex: string,
): Promise<SignedTransactionFacts | undefined> {
  try {
    const digits = hex.replace(/^0x/i, '');
    if (coinInfo.type === 'bitcoin')
      return { txid: Transaction.fromHex(digits, coinInfo.network).getId() };
    if (coinInfo.type === 'ethereum')
      return { txid: `0x${bytesToHex(keccak_256(hexToBytes(digits)))}` };
    const isTestnet = TEST_NETWORKS.includes(coinInfo.shortcut.toLowerCase());
    return await readers[coinInfo.blockchainLink?.type ?? '']?.(digits, isTestnet);
  } catch {
    // What is wrong with the transaction is told by the node.
    return undefined;
  }
}
