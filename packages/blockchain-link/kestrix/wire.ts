// What the indexer says and hears. A request is {id, method, params}, its answer {id, data}; events come
// under the id of the request that subscribed to them.
import type {
  LinkEthereumSpecific,
  LinkTokenTransfer,
  StakingPool,
} from '@korvel/blockchain-link-types';

export type KestrixVinVout = {
  n: number;
  addresses?: string[] | null;
  isAddress: boolean;
  value?: string;
  /** Inputs: the output that is spent. */
  txid?: string;
  vout?: number;
  sequence?: number;
  coinbase?: string;
  hex?: string;
};

export type KestrixTokenTransfer = Omit<LinkTokenTransfer, 'type' | 'amount' | 'decimals'> & {
  value?: string;
  decimals?: number;
  type?: string;
};

export type KestrixEthereumData = Omit<LinkEthereumSpecific, 'nonce'> & { nonce: number };

export type KestrixTransaction = {
  txid: string;
  vin: KestrixVinVout[];
  vout: KestrixVinVout[];
  blockHash?: string;
  /** -1 or 0 while pending. */
  blockHeight?: number;
  blockTime: number;
  confirmations?: number;
  value: string;
  fees: string;
  hex?: string;
  size?: number;
  vsize?: number;
  tokenTransfers?: KestrixTokenTransfer[];
  ethereumSpecific?: KestrixEthereumData;
  tronSpecific?: Record<string, unknown>;
};

/** A token of the account, or one of its addresses: then the type is "XPUBAddress". */
export type KestrixToken = {
  type: string;
  standard?: string;
  name?: string;
  path?: string;
  transfers?: number;
  balance?: string;
  totalSent?: string;
  totalReceived?: string;
  contract?: string;
  symbol?: string;
  decimals?: number;
  [field: string]: unknown;
};

export type KestrixAccount = {
  address: string;
  balance: string;
  unconfirmedBalance?: string | number;
  txs: number;
  unconfirmedTxs: number;
  nonTokenTxs?: number;
  addrTxCount?: number;
  nonce?: string;
  confirmedNonce?: string;
  contractInfo?: Record<string, unknown>;
  stakingPools?: StakingPool[];
  addressAliases?: Record<string, { type?: string; alias?: string }>;
  chainExtraData?: { payloadType: string; payload: Record<string, unknown> };
  /** Behind the first page only the addresses that its transactions touch: there may be thousands. */
  tokens?: KestrixToken[];
  transactions?: KestrixTransaction[];
  txids?: string[];
  page?: number;
  itemsOnPage?: number;
  totalPages?: number;
};

export type KestrixUtxo = {
  txid: string;
  vout: number;
  value: string;
  height?: number;
  confirmations?: number;
  address?: string;
  path?: string;
  coinbase?: boolean;
};

export type KestrixServerInfo = {
  name: string;
  shortcut: string;
  network?: string;
  testnet: boolean;
  version: string;
  decimals: number;
  bestHeight: number;
  bestHash: string;
  consensusBranchId?: number;
};

export type KestrixEvents = {
  block: { height: number; hash: string; evmData?: unknown };
  notification: { address: string; tx?: KestrixTransaction };
  fiatRates: { rates: Record<string, number> };
  mempool: unknown;
};
