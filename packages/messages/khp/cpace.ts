// CPACE-X25519-SHA512 of draft-irtf-cfrg-cpace: a shared key from a short code, with one guess for
// whoever does not know it.
import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { Field } from '@noble/curves/abstract/modular.js';
import {
  _map_to_curve_elligator2_curve25519 as elligator2,
  x25519,
} from '@noble/curves/ed25519.js';
import { bytesToNumberLE, numberToBytesLE } from '@noble/curves/utils.js';
import { sha512 } from '@noble/hashes/sha2.js';

const DOMAIN = utf8ToBytes('CPace255');
const HASH_BLOCK = 128;
const FIELD = Field(2n ** 255n - 19n);

/** A length in the draft's LEB128 form, then the data. */
export function prependLength(data: Uint8Array): Uint8Array {
  const length: number[] = [];
  let rest = data.length;
  do {
    length.push((rest & 0x7f) | (rest > 0x7f ? 0x80 : 0));
    rest >>>= 7;
  } while (rest > 0);
  return concatBytes(Uint8Array.from(length), data);
}

export const joinWithLengths = (...parts: Uint8Array[]) => concatBytes(...parts.map(prependLength));

type Context = {
  /** What both sides know of the code. */
  password: Uint8Array;
  channel?: Uint8Array;
  sessionId: Uint8Array;
};

export function calculateGenerator({ password, channel, sessionId }: Context): Uint8Array {
  const used = 1 + prependLength(password).length + prependLength(DOMAIN).length;
  const padding = new Uint8Array(Math.max(0, HASH_BLOCK - used));
  const text = joinWithLengths(DOMAIN, password, padding, channel ?? new Uint8Array(), sessionId);
  const hash = sha512(text).slice(0, 32);
  hash[31] = (hash[31] as number) & 0x7f;
  const { xMn, xMd } = elligator2(FIELD.create(bytesToNumberLE(hash)));
  return numberToBytesLE(FIELD.div(xMn, xMd), 32);
}

export type CpaceShare = { secretKey: Uint8Array; publicKey: Uint8Array };

export function createCpaceShare(
  context: Context,
  secretKey = x25519.utils.randomSecretKey(),
): CpaceShare {
  return { secretKey, publicKey: x25519.scalarMult(secretKey, calculateGenerator(context)) };
}

type Sent = { publicKey: Uint8Array; associatedData?: Uint8Array };

/** The key that both sides share when they used the same code. Throws on a point of small order. */
export function deriveCpaceKey({
  secretKey,
  remotePublicKey,
  sessionId,
  initiator,
  responder,
}: {
  secretKey: Uint8Array;
  remotePublicKey: Uint8Array;
  sessionId: Uint8Array;
  initiator: Sent;
  responder: Sent;
}): Uint8Array {
  const point = x25519.getSharedSecret(secretKey, remotePublicKey);
  const transcript = [initiator, responder].flatMap(({ publicKey, associatedData }) => [
    publicKey,
    associatedData ?? new Uint8Array(),
  ]);
  return sha512(
    concatBytes(
      joinWithLengths(concatBytes(DOMAIN, utf8ToBytes('_ISK')), sessionId, point),
      joinWithLengths(...transcript),
    ),
  );
}
