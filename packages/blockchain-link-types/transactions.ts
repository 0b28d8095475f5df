// Amounts are whole numbers of the network's smallest unit as decimal text, times unix seconds.

export type LinkTransactionType = 'sent' | 'recv' | 'self' | 'joint' | 'failed' | 'unknown';
export type TransferType = 'sent' | 'recv' | 'self';

/** An input or output of a transaction. */
export type LinkVinVout = {
  /** Of an input: the transaction it spends from. */
  txid?: string;
  /** Of an input: which output of that transaction it spends. */
  vout?: number;
  n: number;
  addresses: string[];
  /** False for scripts without an address, such as OP_RETURN. */
  isAddress: boolean;
  value?: string;
  isOwn?: boolean;
  isAccountOwned?: boolean;
  /** Solana's first transactions have a name in place of a number. */
  version?: number | 'legacy';
  sequence?: number;
  coinbase?: string;
  /** The script, or for EVM networks nothing. */
  hex?: string;
};

/** A counterparty of the account. */
export type LinkTransactionTarget = {
  addresses: string[];
  isAddress: boolean;
  amount?: string;
  n: number;
  /** The target belongs to the account itself. */
  isAccountTarget?: boolean;
};

export type LinkTokenTransfer = {
  type: TransferType;
  /** The empty text when the backend gave no value. */
  amount: string;
  from: string;
  to: string;
  standard: string;
  contract: string;
  name?: string;
  symbol?: string;
  decimals: number;
  /** Cardano. */
  fingerprint?: string;
  policyId?: string;
  /** Tokens of the multi-token standards move in a list of ids and counts. */
  multiTokenValues?: { id?: string; value?: string }[];
};

/** Native coins moved inside a contract call. */
export type LinkInternalTransfer = {
  type: TransferType | 'external';
  amount: string;
  from: string;
  to: string;
};

export type LinkEthereumSpecific = {
  /** 1 mined, 0 failed, -1 pending. */
  status: number;
  nonce: number;
  gasLimit: number;
  gasUsed?: number;
  gasPrice?: string;
  /** The transaction's envelope type. */
  type?: number;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  baseFeePerGas?: string;
  /** Call data, hexadecimal. */
  data?: string;
  parsedData?: {
    methodId: string;
    name?: string;
    function?: string;
    params?: { type: string; values?: string[] }[];
  };
  internalTransfers?: { type: number; from: string; to: string; value: string }[];
};

export type LinkCardanoSpecific = { subtype?: string; withdrawal?: string; deposit?: string };

export type LinkSolanaSpecific = {
  /** "confirmed" is final even without a height. */
  status: 'confirmed' | 'pending';
  stakeOperation?: { type: 'stake' | 'unstake' | 'claim' };
};

export type LinkStellarSpecific = {
  /** The account that paid the fee. */
  feeSource?: string;
  memo?: string;
  operationType?: string;
  changeTrust?: { assetCode: string; isRemoval: boolean };
  claimableBalanceOffer?: { isClaimant: boolean };
};

export type LinkRippleSpecific = { destinationTag?: number };

export type LinkTransactionDetails = {
  vin: LinkVinVout[];
  vout: LinkVinVout[];
  /** Bytes; Solana: compute units. */
  size: number;
  totalInput: string;
  totalOutput: string;
};

/** A transaction as one account sees it. */
export type LinkTransaction = {
  type: LinkTransactionType;
  txid: string;
  blockTime: number;
  /** Absent, zero or negative while pending. */
  blockHeight?: number;
  blockHash?: string;
  /** What the account sent or received, without the fee. */
  amount: string;
  fee: string;
  feeRate?: string;
  /** The sender may still replace it. */
  rbf?: boolean;
  hex?: string;
  targets: LinkTransactionTarget[];
  tokens: LinkTokenTransfer[];
  internalTransfers: LinkInternalTransfer[];
  details: LinkTransactionDetails;
  /** Of the account's own on the XRP Ledger and Stellar, which take each number once: what a nonce is to EVM networks. */
  sequence?: string;
  ethereumSpecific?: LinkEthereumSpecific;
  cardanoSpecific?: LinkCardanoSpecific;
  solanaSpecific?: LinkSolanaSpecific;
  stellarSpecific?: LinkStellarSpecific;
  rippleSpecific?: LinkRippleSpecific;
  tronSpecific?: Record<string, unknown>;
};
