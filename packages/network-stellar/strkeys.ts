import { concatBytes, equalBytes } from '@korvel/utils';
import { base32nopad } from '@scure/base';

// The first letter of a key of SEP-23 comes from its version: "G" and "C".
export const STRKEY_VERSION = { account: 6 << 3, contract: 2 << 3 } as const;
const PAYLOAD_BYTES = 32;

function checksum(bytes: Uint8Array): Uint8Array {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte << 8;
    for (let bit = 0; bit < 8; bit++) crc = ((crc << 1) ^ (crc & 0x8000 ? 0x1021 : 0)) & 0xffff;
  }
  return Uint8Array.of(crc & 0xff, crc >> 8);
}

export function decodeStrkey(version: number, text: string): Uint8Array | undefined {
  try {
    const bytes = base32nopad.decode(text);
    const content = bytes.subarray(0, -2);
    const isIntact = equalBytes(checksum(content), bytes.subarray(-2));
    if (content.length !== 1 + PAYLOAD_BYTES || content[0] !== version || !isIntact)
      return undefined;
    return content.subarray(1);
  } catch {
    return undefined;
  }
}

export function encodeStrkey(version: number, payload: Uint8Array): string {
  const content = concatBytes(Uint8Array.of(version), payload);
  return base32nopad.encode(concatBytes(content, checksum(content)));
}
