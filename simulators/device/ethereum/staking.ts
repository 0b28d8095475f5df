// The firmware puts staking into words: it knows the contracts of Everstake by address, and reads their calls.
import { bytesToHex } from '@korvel/utils';
import { decodeFunctionData, parseAbi } from 'viem';

export type Staking = { title: 'Stake' | 'Unstake' | 'Claim'; amount?: bigint };

const POOLS = [
  'd523794c879d9ec028960a231f866758e405be34',
  '7967acfc9eb46ca2d20076b61b05e224f2d0b8b3',
];
const ACCOUNTING = [
  '7a7f0b3c23c23a31cfcb0c44709be70d4d545c6e',
  '6cf2f03804b171ef9cafc71e302ca0e08a3fdc28',
];
const CHAINS = [1n, 560048n];

const abi = parseAbi([
  'function stake(uint64 source)',
  'function unstake(uint256 value, uint16 allowedInterchangeNum, uint64 source)',
  'function claimWithdrawRequest()',
]);

type Call = { chainId: bigint; to: Uint8Array; value: bigint; data: Uint8Array };

/** The answer is undefined for any other call. */
export function readStaking({ chainId, to, value, data }: Call): Staking | undefined {
  const network = CHAINS.indexOf(chainId);
  const contract = bytesToHex(to);
  const isPool = contract === POOLS[network];
  if (network < 0 || (!isPool && contract !== ACCOUNTING[network])) return undefined;
  try {
    const { functionName, args } = decodeFunctionData({ abi, data: `0x${bytesToHex(data)}` });
    if (functionName === 'claimWithdrawRequest') return isPool ? undefined : { title: 'Claim' };
    if (!isPool) return undefined;
    return functionName === 'stake'
      ? { title: 'Stake', amount: value }
      : { title: 'Unstake', amount: args[0] };
  } catch {
    return undefined;
  }
}
