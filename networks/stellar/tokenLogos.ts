import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { decodeStrkey, encodeStrkey, STRKEY_VERSION } from './strkeys';

const NETWORK_ID = sha256(utf8ToBytes('Public Global Stellar Network ; September 2015'));

const int32 = (value: number) => Uint8Array.of(0, 0, 0, value);

/**
 * The contract through which smart contracts reach a classic asset: the hash of network and asset in
 * Stellar's binary form. The chain's own library would be a megabyte for this one id.
 */
export function getAssetContractId(assetKey: string): string | undefined {
  const [code = '', issuer = '', rest] = assetKey.split('-');
  const key = decodeStrkey(STRKEY_VERSION.account, issuer);
  if (!key || rest !== undefined || !/^[a-zA-Z0-9]{1,12}$/.test(code)) return undefined;
  const isShort = code.length <= 4;
  const paddedCode = new Uint8Array(isShort ? 4 : 12);
  paddedCode.set(utf8ToBytes(code));
  const preimage = concatBytes(
    int32(8), // a contract's id
    NETWORK_ID,
    int32(1), // made from an asset
    int32(isShort ? 1 : 2),
    paddedCode,
    int32(0), // an Ed25519 key
    key,
  );
  return encodeStrkey(STRKEY_VERSION.contract, sha256(preimage));
}

/** Logos are published under an asset's key or its contract. */
export function getStellarTokenLogoAddresses(assetKey: string): string[] {
  const contractId = getAssetContractId(assetKey);
  return contractId ? [assetKey, contractId] : [assetKey];
}
