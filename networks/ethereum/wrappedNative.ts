import type { EthereumNetworkSymbol, NetworkSymbol } from '@velto-networks/core';
import { isSupportedEthereumNetwork } from './config';

export type WrappedNativeToken = {
  address: string;
  symbol: string;
  decimals: number;
  isWrappable?: boolean;
};

const weth = (address: string, symbol = 'WETH'): WrappedNativeToken => ({
  address,
  symbol,
  decimals: 18,
});

// The coin of these chains is itself the token: this is the view of it that contracts use.
const usdc: WrappedNativeToken = {
  address: '0x3600000000000000000000000000000000000000',
  symbol: 'USDC',
  decimals: 6,
  isWrappable: false,
};

/** The token that stands for the network's own coin where contracts take tokens alone. */
export const WRAPPED_NATIVE: Record<EthereumNetworkSymbol, WrappedNativeToken> = {
  eth: weth('0xC02aaA39b223FE8D0A0e5C4F27eAD9083C756Cc2'),
  op: weth('0x4200000000000000000000000000000000000006'),
  bsc: weth('0xbb4CdB9CBd36B01bD1cBaEBF2De08d9173bc095c', 'WBNB'),
  etc: weth('0x1953cab0E5bFa6D4a9BaD6E05fD46C1CC6527a5a', 'WETC'),
  pol: weth('0x0d500B1d8E8eF31E21C99d1Db9A6444d3ADf1270', 'WPOL'),
  base: weth('0x4200000000000000000000000000000000000006'),
  arb: weth('0x82aF49447D8a07e3bd95BD0d56f35241523fBab1'),
  rhc: weth('0x0Bd7D308f8E1639FAb988df18A8011f41EAcAD73'),
  hype: weth('0x5555555555555555555555555555555555555555', 'WHYPE'),
  avax: weth('0xB31f66AA3C1e785363F0875A1B74E27b85FD66c7', 'WAVAX'),
  arc: usdc,
  tsep: weth('0x7b79995e5f793A07Bc00c21412e50Ecae098E7f9'),
  thod: weth('0xE0decAa66aED871ac9eb924443D1Bf333Fdb062E'),
  tarc: usdc,
};

export const getWrappedNativeToken = (symbol: NetworkSymbol): WrappedNativeToken | undefined =>
  isSupportedEthereumNetwork(symbol) ? WRAPPED_NATIVE[symbol] : undefined;

export const getWrappedNativeAddress = (symbol: NetworkSymbol) =>
  getWrappedNativeToken(symbol)?.address;
export const getWrappedNativeSymbol = (symbol: NetworkSymbol) =>
  getWrappedNativeToken(symbol)?.symbol;

export function isNativeTokenWrappable(symbol: NetworkSymbol): boolean {
  const token = getWrappedNativeToken(symbol);
  return token !== undefined && token.isWrappable !== false;
}

export const isWrappedNativeToken = (symbol: NetworkSymbol, contract?: string | null): boolean =>
  Boolean(contract) && getWrappedNativeAddress(symbol)?.toLowerCase() === contract?.toLowerCase();
