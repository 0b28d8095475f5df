/** The names by which the yield catalogue calls networks. */
export const CATALOGUE_NETWORKS = [
  ...['ethereum', 'ethereum-goerli', 'ethereum-holesky', 'ethereum-sepolia', 'ethereum-hoodi'],
  ...['arbitrum', 'base', 'base-sepolia', 'gnosis', 'optimism', 'polygon', 'polygon-amoy'],
  ...['starknet', 'zksync', 'linea', 'unichain', 'monad-testnet', 'monad', 'robinhood-testnet'],
  ...['avalanche-c', 'avalanche-c-atomic', 'avalanche-p', 'binance', 'celo', 'fantom', 'harmony'],
  ...['moonriver', 'okc', 'viction', 'core', 'sonic', 'plasma', 'katana', 'hyperevm', 'tempo'],
  ...['agoric', 'akash', 'axelar', 'band-protocol', 'bitsong', 'canto', 'chihuahua', 'comdex'],
  ...['coreum', 'cosmos', 'crescent', 'cronos', 'cudos', 'desmos', 'dydx', 'evmos', 'fetch-ai'],
  ...['gravity-bridge', 'injective', 'irisnet', 'juno', 'kava', 'ki-network', 'mars-protocol'],
  ...['nym', 'okex-chain', 'onomy', 'osmosis', 'persistence', 'quicksilver', 'regen', 'secret'],
  ...['sentinel', 'sommelier', 'stafi', 'stargaze', 'stride', 'teritori', 'tgrade', 'umee', 'sei'],
  ...['mantra', 'celestia', 'saga', 'zetachain', 'dymension', 'humansai', 'neutron', 'polkadot'],
  ...['kusama', 'westend', 'bittensor', 'aptos', 'binancebeacon', 'cardano', 'near', 'solana'],
  ...['solana-devnet', 'stellar', 'stellar-testnet', 'sui', 'tezos', 'tron', 'ton', 'ton-testnet'],
  'hyperliquid',
];
