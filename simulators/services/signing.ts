// Signs as the maker would, with a key that only test builds trust.
import { p256 } from '@noble/curves/nist.js';
import { hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';

const TEST_KEY = '348480e18eceb541df916c946ae00b4f890de3a4ee39a0561e655f86f46bd387';

const encode = (text: string | Uint8Array) => Buffer.from(text).toString('base64url');

export function signText(payload: string, header: object = { alg: 'ES256' }): string {
  const signed = `${encode(JSON.stringify(header))}.${encode(payload)}`;
  return `${signed}.${encode(p256.sign(utf8ToBytes(signed), hexToBytes(TEST_KEY)))}`;
}
