import type { BackendType } from '@korvel/blockchain-link-types';
import type { DeviceModelInternal } from '@korvel/messages';
import type { Brand } from '@korvel/utils';

export type BitcoinNetworkSymbol = 'btc' | 'test' | 'regtest' | 'ltc' | 'doge' | 'zec' | 'bch';
export type EthereumNetworkSymbol =
  | 'eth'
  | 'pol'
  | 'bsc'
  | 'arb'
  | 'base'
  | 'op'
  | 'rhc'
  | 'hype'
  | 'avax'
  | 'etc'
  | 'arc'
  | 'tsep'
  | 'thod'
  | 'tarc';
export type RippleNetworkSymbol = 'xrp' | 'txrp';
export type CardanoNetworkSymbol = 'ada';
export type SolanaNetworkSymbol = 'sol' | 'dsol';
export type StellarNetworkSymbol = 'xlm' | 'txlm';
export type TronNetworkSymbol = 'trx' | 'ttrx';

/** The short name of a network: the key of every table by network. */
export type NetworkSymbol =
  | BitcoinNetworkSymbol
  | EthereumNetworkSymbol
  | RippleNetworkSymbol
  | CardanoNetworkSymbol
  | SolanaNetworkSymbol
  | StellarNetworkSymbol
  | TronNetworkSymbol;

/** Unchecked: texts from outside go through `isNetworkSymbol` first. */
export const asNetworkSymbol = (symbol: string): NetworkSymbol => symbol as NetworkSymbol;

/** The chain family. */
export type NetworkType =
  'bitcoin' | 'ethereum' | 'ripple' | 'cardano' | 'solana' | 'stellar' | 'tron';

export type AccountType =
  | 'normal'
  | 'taproot'
  | 'segwit'
  | 'legacy'
  | 'ledger'
  | 'root'
  | 'coinjoin'
  | 'imported'
  | 'placeholder';

/** Every network has it, at the network's own `bip43Path`: so it's never listed in `accountTypes`. */
export const NORMAL_ACCOUNT_TYPE = 'normal' satisfies AccountType;

/** Sorts by code unit: "aB" stands before "aF", and "Z" before "a". */
export type DisplayOrderKey = Brand<string, 'DisplayOrderKey'>;
export const asDisplayOrderKey = (key: string): DisplayOrderKey => key as DisplayOrderKey;

/** The scheme of payment links. */
export type Protocol = Brand<string, 'Protocol'>;
export const asProtocol = (scheme: string): Protocol => scheme as Protocol;

export type NetworkFeature =
  | 'tokens'
  | 'coin-definitions'
  | 'nft-definitions'
  | 'graph'
  | 'nfts'
  | 'staking'
  | 'rbf'
  | 'amount-unit'
  | 'eip1559';

/** All but `base` are beginnings that an id is appended to, with a slash at their end. */
export type NetworkExplorer = {
  base: string;
  tx: string;
  address: string;
  token?: string;
  contract?: string;
  nft?: string;
  /** Appended after the id. */
  queryString?: string;
};

export type NetworkAccountType = {
  accountType: AccountType;
  bip43Path: string;
  isDebugOnlyAccountType?: boolean;
  backendType?: BackendType | 'coinjoin';
};

export type NetworkConfig = {
  name: string;
  networkType: NetworkType;
  /** The ticker of the native coin. */
  displaySymbol: string;
  /** The coin's name where it differs from the network's. */
  displaySymbolName?: string;
  /** Of the native coin: one smallest unit is 10 to the power of minus this. */
  decimals: number;
  testnet: boolean;
  /** Of the normal account; "i" stands for the account's index. */
  bip43Path: string;
  /** The further kinds of accounts, in display order. */
  accountTypes: Partial<Record<AccountType, NetworkAccountType>>;
  features: readonly NetworkFeature[];
  explorer: NetworkExplorer;
  backendOptions: readonly { type: BackendType }[];
  /** The lowest firmware of each model that supports the network. */
  support?: Partial<Record<DeviceModelInternal, string>>;
  color: string;
  displayOrder: DisplayOrderKey;
  protocols: readonly Protocol[];
  /** The market-data service's id of the network: with a contract it names a token. */
  coingeckoId: string | undefined;
  /** The trading service's id of the native coin; no two networks share one. */
  tradeCryptoId: string | undefined;
  /** The market-data service's id of the native coin: that of ether on every network that uses it. */
  nativeAssetCryptoId?: string;
  yieldCatalogId?: string | null;
  /** CAIP-2; only networks that other apps can reach through WalletConnect carry one. */
  caipId?: string;
  /** EVM networks have one. */
  chainId?: number;
  /** Whole coins that a maximum send leaves behind, so that later fees can be paid. */
  nativeTokenReserve?: string;
  /** The network whose coin picture stands for the native coin. */
  settlementLayer?: NetworkSymbol;
  isDebugOnlyNetwork?: boolean;
  isExperimentalOnlyNetwork?: boolean;
};

export type Network = NetworkConfig & { symbol: NetworkSymbol };

/** Milliseconds. */
export const DEFAULT_ACCOUNT_SYNC_INTERVAL = 60_000;
