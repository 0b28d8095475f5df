import { BigNumber, bytesToHex, hexToBytes } from '@korvel/utils';
import { addressToScript, type Network, reversedHex, tryAddressToScript } from '@korvel/utxo';
import { sha256 } from '@noble/hashes/sha2.js';

export const scriptToScripthash = (script: Uint8Array): string => reversedHex(sha256(script));

export const addressToScripthash = (address: string, network: Network): string =>
  scriptToScripthash(addressToScript(address, network));

/** Valid when the descriptor is an address of the network, and no extended key. */
export function tryGetScripthash(
  descriptor: string,
  network: Network,
): { valid: true; scripthash: string } | { valid: false } {
  const script = tryAddressToScript(descriptor, network);
  return script ? { valid: true, scripthash: scriptToScripthash(script) } : { valid: false };
}

export const blockheaderToBlockhash = (header: string): string =>
  reversedHex(sha256(sha256(hexToBytes(header))));

const TIME_AT = 68 * 2;
/** Unix seconds. */
export const blockheaderToTime = (header: string): number =>
  Number.parseInt(bytesToHex(hexToBytes(header.slice(TIME_AT, TIME_AT + 8)).reverse()), 16);

export const btcToSat = (amount: number | string): string =>
  new BigNumber(amount).times(1e8).toFixed(0);
