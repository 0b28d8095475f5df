// The keys with which the database encrypts a wallet's labels, from the secret that the device gave out.
import { concatBytes, err, hexToBytes, ok, type Result, utf8ToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { base64urlnopad } from '@scure/base';
import { CreateVeltoSyncOwnerError } from '../core/errors';
import { asVeltoSyncOwnerId, asVeltoSyncOwnerSecretHex } from '../core/identifiers';
import type { VeltoSyncOwner } from '../core/owner';

const SECRET_LENGTH = 32;

/** SLIP-21. */
export function deriveSymmetricKey(seed: Uint8Array, label: string): Uint8Array {
  const master = hmac(sha512, utf8ToBytes('Symmetric key seed'), seed);
  const path = concatBytes(Uint8Array.of(0), utf8ToBytes(label));
  return hmac(sha512, master.subarray(0, 32), path).slice(32);
}

type OwnerKeys = {
  secret: Uint8Array;
  id: string;
  encryptionKey: Uint8Array;
  writeKey: Uint8Array;
};

/** Throws for data that is no secret. */
export function deriveOwnerKeys(data: string): OwnerKeys {
  const secret = hexToBytes(data).slice(0, SECRET_LENGTH);
  if (secret.length !== SECRET_LENGTH) throw new Error('the device gave too little data');
  return {
    secret,
    id: base64urlnopad.encode(deriveSymmetricKey(secret, 'OwnerIdBytes').slice(0, 16)),
    encryptionKey: deriveSymmetricKey(secret, 'OwnerEncryptionKey'),
    writeKey: deriveSymmetricKey(secret, 'OwnerWriteKey').slice(0, 16),
  };
}

export function evoluCreateVeltoSyncOwner({
  data,
}: {
  data: string;
}): Result<VeltoSyncOwner, ReturnType<typeof CreateVeltoSyncOwnerError>> {
  try {
    const ownerId = asVeltoSyncOwnerId(deriveOwnerKeys(data).id);
    return ok({ ownerId, ownerSecret: asVeltoSyncOwnerSecretHex(data) });
  } catch {
    // Without the cause, which may quote the secret.
    console.error('Evolu: appOwnerResult error', 'CreateVeltoSyncOwnerError');
    return err(CreateVeltoSyncOwnerError('Catastrophic failure, possible Evolu Breaking Change'));
  }
}
