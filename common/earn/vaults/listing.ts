import { bytesToUtf8, hexToBytes } from '@korvel/utils';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import type { Account } from '@velto-common/wallet-types';
import { EVM_ABI } from '@velto-networks/ethereum';
import { readContract } from './readContract';

const { erc20, erc4626 } = EVM_ABI;

const isSame = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

export type VaultOnChain = {
  /** The vault takes the token that the catalogue names, and that is counted as the catalogue says. */
  isAsListed: boolean;
  /**
   * The vault calls itself so, where that isn't the catalogue's name. People write both: it may be the same
   * vault.
   */
  otherName?: string;
};

/** The catalogue decides which contract gets the user's coins, and nobody has signed it: the chain is asked as well. */
export async function readVaultOnChain(
  account: Account,
  { token, outputToken }: Pick<YieldOpportunity, 'token' | 'outputToken'>,
): Promise<VaultOnChain> {
  if (!token.address || !outputToken?.address) return { isAsListed: false };
  const [nameBytes, asset, decimals] = await Promise.all([
    readContract(account, outputToken.address, erc20.name, {}),
    readContract(account, outputToken.address, erc4626.asset, {}),
    readContract(account, token.address, erc20.decimals, {}),
  ]);
  const name = bytesToUtf8(hexToBytes(nameBytes.slice(2)));
  return {
    isAsListed: isSame(asset, token.address) && Number(decimals) === token.decimals,
    otherName: isSame(name, outputToken.name) ? undefined : name,
  };
}
