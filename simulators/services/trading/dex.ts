// The simulated exchange contract takes tokens by allowance alone, and pays in the same transaction, or whenever
// somebody fills an order that was signed.
import {
  type Chains,
  createOrder,
  createSwap,
  ETHER,
  fillOrder,
  ROUTER,
} from '@velto-simulators/chains';
import {
  decodeFunctionResult,
  encodeFunctionData,
  erc20Abi,
  formatUnits,
  getAddress,
  type Hex,
  maxUint256,
  parseAbi,
} from 'viem';
import type { TradedAsset } from './assets';

type SignedOrder = ReturnType<typeof createOrder>;

const STRANGER = '0x52908400098527886E0F7030069857D2E4169EE7';
const converter = parseAbi(['function convert(uint256, address, address) view returns (uint256)']);

export type Swap = {
  from: TradedAsset;
  to: TradedAsset;
  /** The amount is in the smallest unit. */
  amount: bigint;
  owner: string;
  /** The slippage is in per cent. */
  slippage: number;
};

const contractOf = ({ contract }: TradedAsset) => (contract ? getAddress(contract) : ETHER);

/** The contract stands on Ethereum. */
export const isOnExchange = ({ chain }: TradedAsset): boolean => chain === 'eth';

export function convert(chains: Chains, { from, to, amount }: Omit<Swap, 'owner'>): bigint {
  const args = [amount, contractOf(from) as Hex, contractOf(to) as Hex] as const;
  const call = { abi: converter, functionName: 'convert', args } as const;
  const { data } = chains.evm('eth').ledger.try({ to: ROUTER, data: encodeFunctionData(call) });
  return data === '0x' ? 0n : decodeFunctionResult({ ...call, data });
}

export function readAllowance(chains: Chains, asset: TradedAsset, owner: string): bigint {
  if (!asset.contract) return maxUint256;
  const args = [getAddress(owner), ROUTER] as const;
  const call = { abi: erc20Abi, functionName: 'allowance', args } as const;
  const { ledger } = chains.evm('eth');
  const { data } = ledger.try({ to: contractOf(asset), data: encodeFunctionData(call) });
  return data === '0x' ? 0n : decodeFunctionResult({ ...call, data });
}

const least = (chains: Chains, swap: Swap) =>
  (convert(chains, swap) * BigInt(Math.round((100 - swap.slippage) * 100))) / 10_000n;

/** A hostile approval is for a stranger, and without an end. */
export function writeApproval({ from, amount, owner }: Swap, type: string, isHostile: boolean) {
  const value = isHostile || type === 'INFINITE' ? maxUint256 : type === 'ZERO' ? 0n : amount;
  const spender = isHostile ? STRANGER : ROUTER;
  const args = [getAddress(spender), value] as const;
  const data = encodeFunctionData({ abi: erc20Abi, functionName: 'approve', args });
  return { from: owner, to: contractOf(from), data, value: '0' };
}

export function writeSwap(chains: Chains, swap: Swap, isHostile: boolean) {
  const { from, to, amount, owner } = swap;
  const { value, ...call } = createSwap({
    from: contractOf(from),
    to: contractOf(to),
    amount,
    least: least(chains, swap),
    ...(isHostile && { receiver: STRANGER }),
  });
  return { from: owner, ...call, value: formatUnits(value, 18) };
}

export const writeOrder = (chains: Chains, swap: Swap): SignedOrder =>
  createOrder({
    from: contractOf(swap.from),
    to: contractOf(swap.to),
    amount: swap.amount,
    least: least(chains, swap),
    maker: swap.owner,
    chainId: chains.evm('eth').ledger.network.chainId,
    expiration: Math.floor(Date.now() / 1000) + 600,
  });

/** The answer is the id of the payment, which a block has still to take in. */
export function settleOrder(chains: Chains, order: SignedOrder, signature: string): string {
  const ethereum = chains.evm('eth');
  const { takerAsset, takingAmount } = order.message;
  if (takerAsset !== ETHER) {
    const args = [ROUTER, BigInt(takingAmount)] as const;
    const data = encodeFunctionData({ abi: erc20Abi, functionName: 'approve', args });
    ethereum.call({ to: takerAsset, data });
  }
  return ethereum.call(fillOrder(order, signature));
}

/** A block tells whether the user's own swap came true, once it lies so deep. */
export function findOutcome(
  chains: Chains,
  data: string,
  confirmations: number,
): boolean | undefined {
  const { entries, head } = chains.evm('eth').ledger;
  const found = [...entries.values()].find(
    (one) => one.data === data && one.outcome && one.height <= head.height + 1 - confirmations,
  );
  return found?.outcome && found.outcome.status === 1;
}
