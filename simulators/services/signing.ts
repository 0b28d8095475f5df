// Signs as the maker would, with keys that only test builds trust.
import { p256 } from '@noble/curves/nist.js';
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const KEYS = {
  messages: '348480e18eceb541df916c946ae00b4f890de3a4ee39a0561e655f86f46bd387',
  firmware: 'b36b7dd9ae957f9d065d897c12915c36ade2ef98459a0a354ba7b3acce7da4f4',
  developmentFirmware: '26af5a4de7163c9ce735b8189fd9572a101a87c04d6989812ee21309082da367',
};

export type Signer = keyof typeof KEYS;

const encode = (text: string | Uint8Array) => Buffer.from(text).toString('base64url');

export function signText(
  payload: string,
  header: object = { alg: 'ES256' },
  signer: Signer = 'messages',
): string {
  const signed = `${encode(JSON.stringify(header))}.${encode(payload)}`;
  return `${signed}.${encode(p256.sign(utf8ToBytes(signed), hexToBytes(KEYS[signer])))}`;
}
