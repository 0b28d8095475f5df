// Assets have the market's ids, and chains behind them.
import type { Chains } from '@velto-simulators/chains';

export type TradedAsset = {
  /** The service knows the asset under this id. */
  id: string;
  name: string;
  symbol: string;
  chain: string;
  decimals: number;
  /** The rates service knows the coin under this name. */
  market: string;
  contract?: string;
};

const coins: [id: string, name: string, chain: string, decimals: number, market?: string][] = [
  ['bitcoin', 'Bitcoin', 'btc', 8],
  ['litecoin', 'Litecoin', 'ltc', 8],
  ['dogecoin', 'Dogecoin', 'doge', 8],
  ['bitcoin-cash', 'Bitcoin Cash', 'bch', 8],
  ['zcash', 'Zcash', 'zec', 8],
  ['ethereum', 'Ethereum', 'eth', 18],
  ['ethereum-classic', 'Ethereum Classic', 'etc', 18],
  ['polygon-ecosystem-token', 'Polygon', 'pol', 18],
  ['binancecoin', 'BNB', 'bsc', 18],
  ['avalanche-2', 'Avalanche', 'avax', 18],
  ['arbitrum-one', 'Ethereum on Arbitrum', 'arb', 18, 'ethereum'],
  ['base', 'Ethereum on Base', 'base', 18, 'ethereum'],
  ['optimistic-ethereum', 'Ethereum on Optimism', 'op', 18, 'ethereum'],
  ['ripple', 'XRP', 'xrp', 6],
  ['cardano', 'Cardano', 'ada', 6],
  ['solana', 'Solana', 'sol', 9],
  ['stellar', 'Stellar', 'xlm', 7],
  ['tron', 'Tron', 'trx', 6],
];

const tokens: [
  platform: string,
  contract: string,
  symbol: string,
  name: string,
  chain: string,
  decimals: number,
][] = [
  ['ethereum', '0xdac17f958d2ee523a2206206994597c13d831ec7', 'usdt', 'Tether', 'eth', 6],
  ['ethereum', '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48', 'usdc', 'USD Coin', 'eth', 6],
  ['solana', 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v', 'usdc', 'USD Coin', 'sol', 6],
  ['tron', 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t', 'usdt', 'Tether', 'trx', 6],
  [
    'stellar',
    'USDC-GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN',
    'usdc',
    'USD Coin',
    'xlm',
    7,
  ],
];

/** Some tickers differ from the chain's own name. */
const tickers: Record<string, string> = { bsc: 'bnb', arb: 'eth', base: 'eth', op: 'eth' };

export const tradedAssets: readonly TradedAsset[] = [
  ...coins.map(([id, name, chain, decimals, market = id]) => ({
    id,
    name,
    symbol: tickers[chain] ?? chain,
    chain,
    decimals,
    market,
  })),
  ...tokens.map(([platform, contract, symbol, name, chain, decimals]) => ({
    id: `${platform}--${contract}`,
    name,
    symbol,
    chain,
    decimals,
    market: symbol,
    contract,
  })),
];

export function findAsset(id: unknown): TradedAsset {
  const found = tradedAssets.find((asset) => asset.id === id);
  if (!found) throw new Error(`Nobody trades ${id}`);
  return found;
}

/** The treasury pays. Tokens are put on the chain when they are first wanted. */
export function payOut(
  chains: Chains,
  asset: TradedAsset,
  address: string,
  amount: bigint,
): string {
  const { chain, contract, decimals, name, symbol } = asset;
  if (!contract) return chains.chain(chain).fund(address, amount);
  const info = { contract, name, symbol: symbol.toUpperCase(), decimals };
  if (chain === 'sol') {
    const solana = chains.solana(chain);
    if (!solana.ledger.get(contract)) solana.addToken({ mint: contract, decimals });
    return solana.fundToken(contract, address, amount);
  }
  if (chain === 'xlm') return chains.stellar(chain).fundToken(contract, address, amount);
  if (chain === 'trx') {
    const tron = chains.tron(chain);
    if (!tron.ledger.tokens.has(contract)) tron.addToken(info);
    return tron.fundToken(contract, address, amount);
  }
  const evm = chains.evm(chain);
  if (!evm.ledger.tokens.some((one) => one.contract.toLowerCase() === contract)) evm.addToken(info);
  return evm.fundToken(contract, address, amount);
}
