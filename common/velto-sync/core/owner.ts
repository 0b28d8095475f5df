// The sync owner of one wallet: a secret, which is stored only encrypted.
import type { VeltoSyncOwnerId, VeltoSyncOwnerSecretHex } from './identifiers';

export type VeltoSyncOwner = { ownerId: VeltoSyncOwnerId; ownerSecret: VeltoSyncOwnerSecretHex };

export const serializeVeltoSyncOwner = ({ ownerId, ownerSecret }: VeltoSyncOwner): string =>
  JSON.stringify({ ownerId, ownerSecret });

export const deserializeVeltoSyncOwner = (text: string): VeltoSyncOwner => JSON.parse(text);

export function isVeltoSyncOwner(text: string): boolean {
  let owner: Partial<VeltoSyncOwner> | null;
  try {
    owner = JSON.parse(text);
  } catch {
    return false;
  }
  return (
    typeof owner === 'object' &&
    owner !== null &&
    Object.keys(owner).length === 2 &&
    typeof owner.ownerId === 'string' &&
    typeof owner.ownerSecret === 'string' &&
    /^[\w-]{22}$/.test(owner.ownerId) &&
    /^[0-9a-f]{128}$/i.test(owner.ownerSecret)
  );
}
