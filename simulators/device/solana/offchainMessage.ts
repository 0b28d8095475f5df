import { hexToBytes } from '@korvel/utils';
import { base58 } from '@scure/base';
import { address, getOffchainMessageV1Encoder } from '@solana/kit';
import { dataError } from '../failure';

export function writeOffchainMessage(content: string, signers: readonly string[]): Uint8Array {
  try {
    return Uint8Array.from(
      getOffchainMessageV1Encoder().encode({
        version: 1,
        requiredSignatories: signers.map((key) => ({
          address: address(base58.encode(hexToBytes(key))),
        })),
        content,
      }),
    );
  } catch {
    throw dataError('Invalid message');
  }
}
