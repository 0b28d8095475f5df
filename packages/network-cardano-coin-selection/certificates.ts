import { hexToBytes } from '@korvel/utils';
import type { CborValue } from './cbor';
import { CertificateType, CoinSelectionError, ERROR } from './constants';
import { getStakingKeyHash } from './keys';
import type { CardanoCertificate, CardanoDRep, CardanoProtocolParams } from './types';

const KEY_HASH = 0;
const DREP = { KEY_HASH: 0, SCRIPT_HASH: 1, ABSTAIN: 2, NO_CONFIDENCE: 3 };

function encodeDRep({ type, keyHash = '', scriptHash = '' }: CardanoDRep): CborValue | undefined {
  switch (type) {
    case DREP.KEY_HASH:
      return [type, hexToBytes(keyHash)];
    case DREP.SCRIPT_HASH:
      return [type, hexToBytes(scriptHash)];
    case DREP.ABSTAIN:
    case DREP.NO_CONFIDENCE:
      return [type];
    default:
      return undefined;
  }
}

/** All for the account's own staking key. */
export function prepareCertificates(
  certificates: readonly CardanoCertificate[],
  accountPubKey: string,
): CborValue[] {
  if (!certificates.length) return [];
  const credential: CborValue = [KEY_HASH, getStakingKeyHash(accountPubKey)];
  return certificates.flatMap(({ type, pool = '', dRep }): CborValue[] => {
    switch (type) {
      case CertificateType.STAKE_REGISTRATION:
      case CertificateType.STAKE_DEREGISTRATION:
        return [[type, credential]];
      case CertificateType.STAKE_DELEGATION:
        return [[type, credential, hexToBytes(pool)]];
      case CertificateType.VOTE_DELEGATION: {
        const representative = dRep && encodeDRep(dRep);
        return representative ? [[type, credential, representative]] : [];
      }
      default:
        throw new CoinSelectionError(ERROR.UNSUPPORTED_CERTIFICATE_TYPE);
    }
  });
}

/** Lovelace; negative when more comes back than goes. */
export function calculateRequiredDeposit(
  certificates: readonly CardanoCertificate[],
  { keyDeposit, poolDeposit }: CardanoProtocolParams,
): number {
  const deposits: Partial<Record<CertificateType, number>> = {
    [CertificateType.STAKE_POOL_REGISTRATION]: Number(poolDeposit),
    [CertificateType.STAKE_REGISTRATION]: Number(keyDeposit),
    [CertificateType.STAKE_DEREGISTRATION]: -Number(keyDeposit),
  };
  return certificates.reduce((sum, { type }) => sum + (deposits[type] ?? 0), 0);
}
