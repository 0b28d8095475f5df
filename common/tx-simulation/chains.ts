import { getNetwork, getNetworkByEvmChainId } from '@velto-common/wallet-config';
import type { Network, NetworkSymbol } from '@velto-networks/core';

/** What the scan service calls the EVM networks. It doesn't cover the others. */
const EVM_CHAINS = {
  eth: 'ethereum',
  op: 'optimism',
  bsc: 'bsc',
  pol: 'polygon',
  base: 'base',
  arb: 'arbitrum',
  rhc: 'robinhood',
  hype: 'hyperevm',
  avax: 'avalanche',
  tsep: 'ethereum-sepolia',
} satisfies Partial<Record<NetworkSymbol, string>>;

const evmChains = new Map<number | undefined, string>(
  Object.entries(EVM_CHAINS).map(([symbol, chain]) => [
    getNetwork(symbol as NetworkSymbol).chainId,
    chain,
  ]),
);

export const getEthereumChainId = () => getNetwork('eth').chainId as number;

export const resolveBlockaidEvmChain = (chainId = getEthereumChainId()): string | undefined =>
  evmChains.get(chainId);

export const resolveBlockaidSolanaChain = (symbol: NetworkSymbol) =>
  symbol === 'sol' ? 'mainnet' : symbol === 'dsol' ? 'devnet' : undefined;

export const resolveBlockaidStellarChain = (symbol: NetworkSymbol) =>
  symbol === 'xlm' ? 'pubnet' : symbol === 'txlm' ? 'testnet' : undefined;

export function getNetworkByBlockaidChain(chain: string): Network | undefined {
  const [chainId] = [...evmChains].find(([, name]) => name === chain) ?? [];
  return chainId === undefined ? undefined : getNetworkByEvmChainId(chainId);
}
