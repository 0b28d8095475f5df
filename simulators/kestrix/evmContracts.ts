// The indexer asks contracts for stakes in a pool, and for what a vault's shares are worth.

import { type EvmChain, STAKING_CONTRACTS } from '@velto-simulators/chains';
import type { Abi } from 'viem';
import { type Address, decodeFunctionResult, encodeFunctionData, parseAbi } from 'viem';

const abi = parseAbi([
  'function pendingBalanceOf(address) view returns (uint256)',
  'function pendingDepositedBalanceOf(address) view returns (uint256)',
  'function depositedBalanceOf(address) view returns (uint256)',
  'function withdrawRequest(address) view returns (uint256, uint256)',
  'function restakedRewardOf(address) view returns (uint256)',
  'function autocompoundBalanceOf(address) view returns (uint256)',
  'function asset() view returns (address)',
  'function convertToAssets(uint256 shares) view returns (uint256)',
]);

type Name = (typeof abi)[number]['name'];

function ask(ledger: EvmChain['ledger'], to: string, functionName: Name, ...args: unknown[]) {
  const { data } = ledger.try({
    to,
    data: encodeFunctionData({ abi: abi as Abi, functionName, args }),
  });
  return [decodeFunctionResult({ abi, functionName, data })].flat() as (bigint | string)[];
}

/** An address that has never staked has no pools. */
export function readStakingPools({ symbol, ledger }: EvmChain, address: string) {
  const contract = STAKING_CONTRACTS[symbol]?.accounting;
  if (!contract) return undefined;
  try {
    const read = (name: Name) => ask(ledger, contract, name, address).map(String);
    const [withdrawTotalAmount = '0', claimableAmount = '0'] = read('withdrawRequest');
    const amounts = {
      pendingBalance: read('pendingBalanceOf')[0] as string,
      pendingDepositedBalance: read('pendingDepositedBalanceOf')[0] as string,
      depositedBalance: read('depositedBalanceOf')[0] as string,
      withdrawTotalAmount,
      claimableAmount,
      restakedReward: read('restakedRewardOf')[0] as string,
      autocompoundBalance: read('autocompoundBalanceOf')[0] as string,
    };
    const isUsed = Object.values(amounts).some((amount) => amount !== '0');
    return isUsed ? [{ contract, name: 'Everstake', ...amounts }] : undefined;
  } catch {
    // This chain has no such contract.
    return undefined;
  }
}

/** Clients ask for protocols by name. A vault's record tells its token, and how much of it one share is worth. */
export function readProtocols(
  { ledger }: EvmChain,
  { contract, decimals }: { contract: string; decimals: number },
  wanted: readonly string[] = [],
) {
  if (!wanted.includes('erc4626')) return undefined;
  try {
    const [held] = ask(ledger, contract, 'asset');
    const asset = ledger.tokenAt(held as Address);
    const [worth] = ask(ledger, contract, 'convertToAssets', 10n ** BigInt(decimals));
    return { erc4626: { asset, convertToAssets1Share: String(worth) } };
  } catch {
    return undefined;
  }
}
