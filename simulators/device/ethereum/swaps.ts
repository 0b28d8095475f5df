// Newer firmware puts swaps into words: it reads the calls of 1inch's router (its documents: Aggregation Router V6).
import { bytesToHex } from '@korvel/utils';
import { decodeFunctionData, parseAbi } from 'viem';

/** An amount without a token is one of the network's own coin. */
export type SwapLeg = { token?: string; amount: bigint };
export type Swap = {
  send: SwapLeg;
  /** At least so much comes back, where the call says so. */
  receive?: SwapLeg;
  /** The receiver is told when it is somebody else. */
  receiver?: string;
};

const ROUTER = '111111125421ca6dc452d289314280a0f8842a65';
const CHAINS = [1n, 10n, 56n, 137n, 8453n, 42161n, 43114n];
const COIN = 'e'.repeat(40);
const NOBODY = '0'.repeat(40);

const abi = parseAbi([
  'struct Swap { address srcToken; address dstToken; address srcReceiver; address dstReceiver; uint256 amount; uint256 minReturnAmount; uint256 flags; }',
  'function swap(address executor, Swap desc, bytes data)',
  'function unoswap(uint256 token, uint256 amount, uint256 minReturn, uint256 dex)',
  'function ethUnoswap(uint256 minReturn, uint256 dex)',
]);

const toDigits = (address: string) => address.slice(2).toLowerCase();

function toLeg(address: string, amount: bigint): SwapLeg {
  const token = toDigits(address);
  return token === COIN ? { amount } : { token, amount };
}

type Call = { chainId: bigint; to: Uint8Array; value: bigint; data: Uint8Array; own: string };

/** The answer is undefined for a call that the firmware has no words for. */
export function readSwap({ chainId, to, value, data, own }: Call): Swap | undefined {
  if (bytesToHex(to) !== ROUTER || !CHAINS.includes(chainId)) return undefined;
  try {
    const { functionName, args } = decodeFunctionData({ abi, data: `0x${bytesToHex(data)}` });
    if (functionName === 'ethUnoswap') return { send: { amount: value } };
    if (functionName === 'unoswap') {
      const token = (args[0] & ((1n << 160n) - 1n)).toString(16).padStart(40, '0');
      return { send: { token, amount: args[1] } };
    }
    const [, { srcToken, dstToken, dstReceiver, amount, minReturnAmount }] = args;
    const receiver = toDigits(dstReceiver);
    return {
      send: toLeg(srcToken, amount),
      receive: toLeg(dstToken, minReturnAmount),
      receiver: receiver === NOBODY || receiver === own ? undefined : receiver,
    };
  } catch {
    return undefined;
  }
}
