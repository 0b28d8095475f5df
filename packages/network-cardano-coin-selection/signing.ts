import { bytesToHex, hexToBytes } from '@korvel/utils';
import { CborMap, CborRaw, type CborValue, encodeCbor } from './cbor';
import { getProtocolMagic } from './constants';

const WITNESS = { BYRON: 0, SHELLEY: 1 };
const MAINNET_MAGIC = getProtocolMagic();

export type CardanoWitness = {
  type: number;
  pubKey: string;
  signature: string;
  chainCode?: string;
};

/** Addresses of test networks name theirs. */
const getByronAttributes = (magic: number) =>
  encodeCbor(new CborMap(magic === MAINNET_MAGIC ? [] : [[2, encodeCbor(magic)]]));

/** The whole transaction, once the device has signed its body. */
export function signTransaction(
  body: string,
  witnesses: readonly CardanoWitness[],
  { testnet = false }: { testnet?: boolean } = {},
): string {
  const attributes = getByronAttributes(getProtocolMagic(testnet));
  const shelley = witnesses.filter(({ type }) => type === WITNESS.SHELLEY);
  const byron = witnesses.filter(({ type, chainCode }) => type === WITNESS.BYRON && chainCode);
  const sets: [number, CborValue][] = [];
  if (shelley.length)
    sets.push([
      0,
      shelley.map(({ pubKey, signature }) => [hexToBytes(pubKey), hexToBytes(signature)]),
    ]);
  if (byron.length)
    sets.push([
      2,
      byron.map(({ pubKey, signature, chainCode = '' }) => [
        ...[pubKey, signature, chainCode].map((hex) => hexToBytes(hex)),
        attributes,
      ]),
    ]);
  return bytesToHex(encodeCbor([new CborRaw(hexToBytes(body)), new CborMap(sets), true, null]));
}

const ALGORITHM = 1;
const EDDSA = -8;

/** A signed message in the form that other wallets check (COSE, CIP-8), with the key it was signed by. */
export function createCose(
  payload: string,
  signature: string,
  address: string,
  publicKey: string,
): { coseSignature: string; coseKey: string } {
  const protectedHeader = encodeCbor(
    new CborMap([
      [ALGORITHM, EDDSA],
      ['address', hexToBytes(address)],
    ]),
  );
  const signed = [
    protectedHeader,
    new CborMap([['hashed', false]]),
    hexToBytes(payload),
    hexToBytes(signature),
  ];
  const key = new CborMap([
    [1, 1],
    [3, EDDSA],
    [-1, 6],
    [-2, hexToBytes(publicKey)],
  ]);
  return { coseSignature: bytesToHex(encodeCbor(signed)), coseKey: bytesToHex(encodeCbor(key)) };
}
