import { bytesToUtf8, hexToBytes } from '@korvel/utils';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import type { Account } from '@velto-common/wallet-types';
import { EVM_ABI } from '@velto-networks/ethereum';
import { readContract } from './readContract';

const { erc20, erc4626 } = EVM_ABI;

const isSame = (a: string, b: string) => a.trim().toLowerCase() === b.trim().toLowerCase();

/**
 * The catalogue decides which contract gets the user's coins, and nobody has signed it. An entry counts only if the
 * chain tells the same: the vault's name, the token that it takes, and in how many parts that is counted.
 */
export async function isVaultAsListed(
  account: Account,
  { token, outputToken }: Pick<YieldOpportunity, 'token' | 'outputToken'>,
): Promise<boolean> {
  if (!token.address || !outputToken?.address) return false;
  const [name, asset, decimals] = await Promise.all([
    readContract(account, outputToken.address, erc20.name, {}),
    readContract(account, outputToken.address, erc4626.asset, {}),
    readContract(account, token.address, erc20.decimals, {}),
  ]);
  return (
    isSame(bytesToUtf8(hexToBytes(name.slice(2))), outputToken.name) &&
    isSame(asset, token.address) &&
    Number(decimals) === token.decimals
  );
}
