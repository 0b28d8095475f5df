// Morpho's vaults and the distributor of Merkl's rewards stand where the real ones do (https://app.morpho.org,
// https://docs.merkl.xyz/merkl-mechanisms/merkl-distributor).
import {
  encodeAbiParameters,
  encodeFunctionData,
  getAddress,
  type Hex,
  keccak256,
  parseAbi,
} from 'viem';
import type { EvmChain } from '.';

export type SimulatedVault = {
  /** The chain goes by its symbol here. */
  chain: string;
  contract: string;
  name: string;
  /** A vault takes and pays out this token. */
  asset: { contract: string; symbol: string; name: string; decimals: number };
};

const usdc = (contract: string) => ({ contract, symbol: 'USDC', name: 'USD Coin', decimals: 6 });

export const VAULTS: readonly SimulatedVault[] = [
  {
    chain: 'eth',
    contract: '0xBEEF01735c132Ada46AA9aA4c54623cAA92A64CB',
    name: 'Steakhouse USDC',
    asset: usdc('0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48'),
  },
  {
    chain: 'eth',
    contract: '0xbEef047a543E45807105E51A8BBEFCc5950fcfBa',
    name: 'Steakhouse USDT',
    asset: {
      contract: '0xdAC17F958D2ee523a2206206994597C13D831ec7',
      symbol: 'USDT',
      name: 'Tether USD',
      decimals: 6,
    },
  },
  {
    chain: 'eth',
    contract: '0x4881Ef0BF6d2365D3dd6499ccd7532bcdBCE0658',
    name: 'Gauntlet WETH Core',
    asset: {
      contract: '0xC02aaA39b223FE8D0A0e5C4F27eAD9083C756Cc2',
      symbol: 'WETH',
      name: 'Wrapped Ether',
      decimals: 18,
    },
  },
  {
    chain: 'base',
    contract: '0xbeeF010f9cb27031ad51e3333f9aF9C6B1228183',
    name: 'Steakhouse USDC on Base',
    asset: usdc('0x833589fCD6eDb6E08f4c7C32D4f71b54bdA02913'),
  },
];

export const DISTRIBUTOR = '0x3Ef3D8bA38EBe18DB133cEc108f4D14CE00Dd9Ae';
export const MORPHO_TOKEN = {
  contract: '0x58D97B57BB95320F9a05dC918Aef65434969c2B2',
  name: 'Morpho Token',
  symbol: 'MORPHO',
  decimals: 18,
};

const abi = parseAbi([
  'function approve(address spender, uint256 value)',
  'function deposit(uint256 assets, address receiver)',
  'function setRoot(bytes32 root)',
  'function lend(uint256 amount, address borrower)',
  'function setCap(uint256 cap)',
]);

/** The chain gets its vaults, their tokens and the distributor of rewards. */
export function openVaults({ symbol, ledger }: EvmChain): void {
  for (const { chain, contract, name, asset } of VAULTS) {
    if (chain !== symbol) continue;
    if (!ledger.tokenAt(getAddress(asset.contract))) {
      if (asset.symbol === 'WETH') ledger.addContract(asset.contract, 'WrappedEther');
      else ledger.addToken(asset);
    }
    ledger.addContract(contract, 'Vault', asset.contract, name);
  }
  ledger.addToken(MORPHO_TOKEN);
  ledger.addContract(DISTRIBUTOR, 'Distributor');
}

/** A deposit takes these calls, in this order. */
export const depositCalls = (
  { contract, asset }: SimulatedVault,
  amount: bigint,
  receiver: string,
): { to: string; data: Hex }[] => [
  {
    to: asset.contract,
    data: encodeFunctionData({
      abi,
      functionName: 'approve',
      args: [getAddress(contract), amount],
    }),
  },
  {
    to: contract,
    data: encodeFunctionData({
      abi,
      functionName: 'deposit',
      args: [amount, getAddress(receiver)],
    }),
  },
];

/** A borrower leaves less in the vault than its shares are worth. */
export const lendCall = ({ contract }: SimulatedVault, amount: bigint, borrower: string) => ({
  to: contract,
  data: encodeFunctionData({ abi, functionName: 'lend', args: [amount, getAddress(borrower)] }),
});

/** A vault takes nothing more once it holds so much. */
export const capCall = ({ contract }: SimulatedVault, cap: bigint) => ({
  to: contract,
  data: encodeFunctionData({ abi, functionName: 'setCap', args: [cap] }),
});

export type Reward = { user: string; token: string; amount: bigint };

const leafOf = ({ user, token, amount }: Reward): Hex =>
  keccak256(
    encodeAbiParameters(
      [{ type: 'address' }, { type: 'address' }, { type: 'uint256' }],
      [getAddress(user), getAddress(token), amount],
    ),
  );

const joinHashes = (a: Hex, b: Hex): Hex => {
  const [first, second] = a < b ? [a, b] : [b, a];
  return keccak256(`0x${first.slice(2)}${second.slice(2)}`);
};

/** The distributor knows the tree's root alone. A claim proves its reward by the way up to it. */
export function createRewardTree(rewards: readonly Reward[]): { root: Hex; proofs: Hex[][] } {
  let level = rewards.map(leafOf);
  const places = rewards.map((_, place) => place);
  const proofs: Hex[][] = rewards.map(() => []);
  while (level.length > 1) {
    for (const [index, place] of places.entries()) {
      const neighbour = level[place ^ 1];
      if (neighbour) proofs[index]?.push(neighbour);
      places[index] = place >> 1;
    }
    level = level.flatMap((hash, place) => {
      if (place % 2) return [];
      const neighbour = level[place + 1];
      return neighbour ? joinHashes(hash, neighbour) : hash;
    });
  }
  return { root: level[0] ?? `0x${'0'.repeat(64)}`, proofs };
}

export const publishRewards = (root: Hex) => ({
  to: DISTRIBUTOR,
  data: encodeFunctionData({ abi, functionName: 'setRoot', args: [root] }),
});
