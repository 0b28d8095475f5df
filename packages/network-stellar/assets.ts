// Classic assets: a code and the account that issues it, written "USDC-GA5Z…".
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { decodeStrkey, encodeStrkey, STRKEY_VERSION } from './strkeys';

export type StellarClassicAsset = { assetCode: string; assetIssuer: string };

/** Other tokens go by the id of their contract. */
export const isStellarClassicAssetKey = (key: string): boolean => key.includes('-');

/** An account's address. Muxed accounts and contracts are not meant. */
export const isValidAddress = (text: string): boolean =>
  decodeStrkey(STRKEY_VERSION.account, text) !== undefined;

export const isValidContractId = (text: string): boolean =>
  decodeStrkey(STRKEY_VERSION.contract, text) !== undefined;

export const isValidAssetCode = (code: string): boolean => /^[a-zA-Z0-9]{1,12}$/.test(code);

function parseAsset(text: string, separator: string): StellarClassicAsset | undefined {
  const [assetCode = '', assetIssuer = '', rest] = text.split(separator);
  const isValid = rest === undefined && isValidAssetCode(assetCode) && isValidAddress(assetIssuer);
  return isValid ? { assetCode, assetIssuer } : undefined;
}

export const parseClassicAssetContract = (key: string) => parseAsset(key, '-');
/** As transactions and servers write it: "USDC:GA5Z…". */
export const parseCanonicalAsset = (text: string) => parseAsset(text, ':');

const NETWORK_ID = sha256(utf8ToBytes('Public Global Stellar Network ; September 2015'));

const int32 = (value: number) => Uint8Array.of(0, 0, 0, value);

/**
 * The contract through which smart contracts reach a classic asset: the hash of network and asset in
 * Stellar's binary form. The chain's own library would be a megabyte for this one id.
 */
export function getAssetContractId({ assetCode, assetIssuer }: StellarClassicAsset): string {
  const isShort = assetCode.length <= 4;
  const paddedCode = new Uint8Array(isShort ? 4 : 12);
  paddedCode.set(utf8ToBytes(assetCode));
  const preimage = concatBytes(
    int32(8), // a contract's id
    NETWORK_ID,
    int32(1), // made from an asset
    int32(isShort ? 1 : 2),
    paddedCode,
    int32(0), // an Ed25519 key
    decodeStrkey(STRKEY_VERSION.account, assetIssuer) as Uint8Array,
  );
  return encodeStrkey(STRKEY_VERSION.contract, sha256(preimage));
}

/** Logos are published under an asset's key or its contract. */
export function getStellarTokenLogoAddresses(key: string): string[] {
  const asset = parseClassicAssetContract(key);
  return asset ? [key, getAssetContractId(asset)] : [key];
}

export function computeSorobanAssetContractId(
  key: string,
): StellarClassicAsset & { sorobanAssetContractId: string } {
  const asset = parseClassicAssetContract(key);
  if (!asset) throw new Error('Invalid Stellar asset contract format.');
  return { ...asset, sorobanAssetContractId: getAssetContractId(asset) };
}
