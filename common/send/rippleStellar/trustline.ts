import type { LinkAccountInfo } from '@korvel/blockchain-link-types';
import {
  computeSorobanAssetContractId,
  parseClassicAssetContract,
} from '@korvel/network-stellar/constants';
import { scheduleAction } from '@korvel/utils';
import { resolveStellarContractId } from '@velto-common/token-definitions';
import type { AccountToken } from '@velto-common/wallet-types';

const LIST_PATIENCE = 3000;

type Recipient = Pick<LinkAccountInfo, 'descriptor' | 'empty' | 'tokens'>;
type Token = Pick<AccountToken, 'standard' | 'contract'>;

export const isStellarContractToken = ({ standard }: Pick<Token, 'standard'>): boolean =>
  standard === 'STELLAR-CONTRACT';

const getContractId = (contract: string): string | undefined => {
  try {
    return computeSorobanAssetContractId(contract).sorobanAssetContractId;
  } catch {
    return undefined;
  }
};

/** A classic asset reaches only those who have agreed to hold it, and its issuer. */
export async function isRecipientMissingTrustline(
  { descriptor, empty, tokens = [] }: Recipient,
  token: Token,
): Promise<boolean> {
  const { contract } = token;
  if (!isStellarContractToken(token)) {
    const isIssuer = parseClassicAssetContract(contract)?.assetIssuer === descriptor;
    return !isIssuer && (empty || !tokens.some((held) => held.contract === contract));
  }
  if (tokens.some((held) => getContractId(held.contract) === contract)) return false;
  // Without the maker's list the network says so itself, when the transfer is tried out.
  const asset = await scheduleAction(() => resolveStellarContractId(contract), {
    timeout: LIST_PATIENCE,
  }).catch(() => undefined);
  return asset !== undefined && asset.assetIssuer !== descriptor;
}
