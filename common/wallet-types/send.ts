import type { LinkUtxo } from '@korvel/blockchain-link-types';
import type { SolanaTxMeta } from '@korvel/solana';
import type { Network, NetworkSymbol } from '@velto-networks/core';
import type { Account, AccountToken } from './account';
import type { AmountInSubunits } from './amounts';
import type { ConvertedFeeInfo, FeeLevelLabel } from './fees';
import type { RbfParams } from './transaction';

export type CurrencyOption = { value: string; label: string };

type OutputBase = {
  address: string;
  /** What a name such as an ENS name resolved to. */
  resolvedAddress?: string;
  /** As typed: whole coins or whole tokens, satoshis when the app shows them. */
  amount: string;
  fiat: string;
  currency: CurrencyOption;
  token: string | null;
  label?: string;
};

export type PaymentOutput = OutputBase & { type: 'payment' };
export type OpReturnOutput = OutputBase & {
  type: 'opreturn';
  dataAscii: string;
  dataHex: string;
};
export type FormOutput = PaymentOutput | OpReturnOutput;

export type FormOption =
  'broadcast' | 'bitcoinLocktime' | 'transactionData' | 'ethereumNonce' | 'destinationTag';

export type UtxoSorting = 'newestFirst' | 'oldestFirst' | 'smallestFirst' | 'largestFirst';

export type FormState = {
  outputs: FormOutput[];
  setMaxOutputId?: number;
  selectedFee?: FeeLevelLabel;
  feePerUnit: string;
  feeLimit: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  /** What the backend has estimated: less would fail. */
  estimatedFeeLimit?: string;
  /** Of a contract call that is known beforehand: nobody needs to be asked. */
  ethereumFixedGasLimit?: string;
  options: FormOption[];
  bitcoinLocktimeBlockHeight: string;
  bitcoinLocktimeDatetime: string;
  ethereumNonce: string;
  /** Call data, or a whole serialized transaction on Solana. */
  transactionData: string;
  /** Tokens that the call is about, and whether the device has a name for them. */
  callTokens?: (AccountToken & { isKnown: boolean })[];
  /** The provider that has asked for the payment in signed words, and what comes back for it: as the device shows it. */
  paymentRequest?: { recipient: string; terms: string[] };
  /** XRP destination tag; memo on Stellar and Solana. */
  destinationTag: string;
  isCoinControlEnabled: boolean;
  hasCoinControlBeenOpened: boolean;
  utxoSorting?: UtxoSorting;
  selectedUtxos: LinkUtxo[];
  rbfParams?: RbfParams;
  txType?: string;
  stakeType?: StakeType;
  /** On Stellar an account agrees to a token before it can hold it, and may give that up. */
  stellarTrustline?: { contract: string; isRemoval: boolean };
  /** Of Tron's own staking, which has no outputs to review. */
  tronStaking?:
    | { kind: 'freeze' | 'unstake'; resource: 'bandwidth' | 'energy' }
    | { kind: 'vote' | 'withdraw' | 'claim' };
};

export type StakeType = 'stake' | 'unstake' | 'claim';

/** Coins that a composition must leave alone, by outpoint. */
export type ExcludedUtxos = Partial<Record<string, 'dust' | 'low-anonymity'>>;

export type ComposeContext = {
  account: Account;
  network: Network;
  feeInfo: ConvertedFeeInfo;
  excludedUtxos?: ExcludedUtxos;
};

/** An output as a composer takes it. One without an address gives a result that can't be signed. */
export type ComposeOutput =
  | { type: 'payment'; address: string; amount: AmountInSubunits }
  | { type: 'payment-noaddress'; amount: AmountInSubunits; address?: string }
  | { type: 'send-max'; address: string; amount?: AmountInSubunits }
  | { type: 'send-max-noaddress'; address?: string }
  | { type: 'opreturn'; dataHex: string };

export type PrecomposedInput = {
  prev_hash: string;
  prev_index: number;
  amount?: string | number;
  address_n?: number[];
  path?: string;
  script_type?: string;
  sequence?: number;
  /** The input of the replaced transaction that it stands for. */
  orig_hash?: string;
  orig_index?: number;
};

export type CardanoTokenBundle = {
  policyId: string;
  tokenAmounts: { assetNameBytes: string; amount?: string }[];
}[];

/** An output in the device's form: to an address, back to the account, or data. */
export type PrecomposedOutput = {
  amount: string | number;
  address?: string;
  address_n?: number[];
  script_type?: string;
  op_return_data?: string;
  orig_index?: number;
  orig_hash?: string;
  addressParameters?: { path?: string | number[]; addressType: number; stakingPath?: string };
  tokenBundle?: CardanoTokenBundle;
};

type Composed = {
  fee: AmountInSubunits;
  /** What leaves the account; for a token the amount of tokens. */
  totalSpent: AmountInSubunits;
  max?: string;
  feePerByte: string;
  bytes: number;
  inputs: PrecomposedInput[];
  token?: AccountToken;
  feeLimit?: string;
  /** The least that it takes, where `feeLimit` may be the user's own. */
  estimatedFeeLimit?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
  energyConsumed?: number;
  memoFee?: string;
  accountActivationFee?: string;
  /** The part of the fee that a rollup takes besides gas. The device doesn't know of it. */
  layer1Fee?: string;
  /** What a token keeps of the amount, so that the recipient gets less, in its smallest unit. */
  keptByToken?: string;
  /** On Solana: the recipient has had none of the token, and the device first asks for the place that it takes. */
  isTokenAccountOpened?: boolean;
};

/** Added before signing. */
type Enhanced = {
  createdTimestamp?: number;
  /** Whether the device can name the token by a signed definition. */
  isTokenKnown?: boolean;
  /** Staking on Solana: the app has no words for what the device shows. */
  isDeviceReviewOnly?: boolean;
  /** Staking on Solana: what the transaction costs, and what the device shows of it. */
  solanaTxMeta?: SolanaTxMeta;
};

/** Added when the transaction replaces a pending one. */
export type Replacement =
  | {
      rbfType?: undefined;
      prevTxid?: undefined;
      feeDifference?: undefined;
      useNativeRbf?: undefined;
    }
  | { rbfType: 'bump-fee'; prevTxid: string; feeDifference: string; useNativeRbf: boolean }
  | { rbfType: 'cancel'; prevTxid: string; feeDifference?: undefined; useNativeRbf?: undefined };

export type PrecomposedTransactionFinal = Composed &
  Enhanced &
  Replacement & {
    type: 'final';
    outputs: PrecomposedOutput[];
    /** For each output the position of the form output that it came from. */
    outputsPermutation: number[];
  };

/** Cardano has a record of its own, in which the order of the outputs is that of the form. */
export type PrecomposedTransactionFinalCardano = Omit<Composed, 'feePerByte' | 'bytes'> &
  Enhanced & {
    type: 'final';
    feePerByte?: string;
    bytes?: number;
    outputs: PrecomposedOutput[];
    outputsPermutation?: undefined;
    deposit?: AmountInSubunits;
    withdrawal?: AmountInSubunits;
    ttl?: number;
    unsignedTx?: { body: string; hash: string };
    rbfType?: undefined;
    prevTxid?: undefined;
  };

export type PrecomposedTransactionNonFinal = Partial<Composed> & {
  type: 'nonfinal';
  fee: AmountInSubunits;
  totalSpent: AmountInSubunits;
  outputs?: undefined;
  deposit?: AmountInSubunits;
  withdrawal?: AmountInSubunits;
};

export type PrecomposedTransactionError = {
  type: 'error';
  error: string;
  errorMessage?: { id: string; values?: Record<string, string> };
};

/** One that can be signed, of any chain family. */
export type FinalTransaction = PrecomposedTransactionFinal | PrecomposedTransactionFinalCardano;

export type PrecomposedTransaction =
  FinalTransaction | PrecomposedTransactionNonFinal | PrecomposedTransactionError;

export type PrecomposedLevels = Partial<Record<FeeLevelLabel, PrecomposedTransaction>>;

export type SerializedTx = { tx: string; symbol: NetworkSymbol };

export type SendFormErrorCode =
  | 'fee-levels-compose-failed'
  | 'sign-transaction-failed'
  | 'sign-transaction-timeout'
  | 'push-transaction-failed'
  | 'push-transaction-pending-conflict'
  /** A server may have taken it: never to be told as failed. */
  | 'push-transaction-uncertain'
  /** What is staked has changed since: nothing was signed. */
  | 'stake-live-state-invalid';

export type SendFormError = {
  error: SendFormErrorCode;
  errorCode?: string;
  message?: string;
  metadata?: { success: false; error: { message: string; code?: string } };
};
