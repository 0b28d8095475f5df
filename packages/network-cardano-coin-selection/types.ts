import type { CertificateType } from './constants';

/** Amounts are lovelace, or of a token's smallest unit, as decimal text. */
export type CardanoAsset = {
  /** "lovelace", or the policy id of 56 hex digits followed by the asset's name in hex. */
  unit: string;
  quantity: string;
};

export type CardanoUtxo = {
  address: string;
  txHash: string;
  outputIndex: number;
  amount: CardanoAsset[];
  /** Of the key that can spend it. */
  path?: string;
};

export type CardanoOutput = {
  /** Missing while the user has not typed it. */
  address?: string;
  /** Missing while the user has not typed it; filled in for what takes all that is left. */
  amount?: string;
  assets: CardanoAsset[];
  /** Takes all that is left of its first asset, or of the coin when it has none. */
  setMax?: boolean;
  isChange?: boolean;
};

export type CardanoDRep = { type: number; keyHash?: string; scriptHash?: string };

export type CardanoCertificate = {
  type: CertificateType;
  /** Whom the stake goes to: the hash of the pool's key. */
  pool?: string;
  dRep?: CardanoDRep;
};

export type CardanoWithdrawal = {
  stakeAddress: string;
  amount: string;
};

export type CardanoProtocolParams = {
  /** Lovelace for each byte of a transaction, and for each transaction. */
  minFeeA: string;
  minFeeB: string;
  keyDeposit: string;
  poolDeposit: string;
  /** Lovelace for each byte of an output. */
  coinsPerUtxoByte: string;
  /** Bytes. */
  maxValueSize: number;
  maxTxSize: number;
};

export type CoinSelectionParams = {
  utxos: readonly CardanoUtxo[];
  outputs: readonly CardanoOutput[];
  certificates: readonly CardanoCertificate[];
  withdrawals: readonly CardanoWithdrawal[];
  changeAddress: string;
  /** The account's extended public key: 64 bytes in hex. */
  accountPubKey: string;
  /** The last slot in which the transaction is good. */
  ttl?: number;
};

export type CoinSelectionOptions = {
  debug?: boolean;
  forceLargestFirstSelection?: boolean;
  protocolParams?: CardanoProtocolParams;
  feeParams?: { a: string };
};
