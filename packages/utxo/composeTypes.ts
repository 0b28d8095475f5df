import type { Network } from './networks';
import type { PaymentType } from './scripts';

/** A coin that may be spent. Other fields of the record come back as they are. */
export type ComposeCoin = {
  txid: string;
  vout: number;
  amount: string;
  /** Absent counts as confirmed. */
  confirmations?: number;
  /** Must be spent. */
  required?: boolean;
  coinbase?: boolean;
  /** False for unconfirmed coins of strangers: their payment may never be mined. */
  own?: boolean;
};

export type ComposeOutput =
  | { type: 'payment'; address: string; amount: string }
  | { type: 'payment-noaddress'; amount: string }
  | { type: 'send-max'; address: string }
  | { type: 'send-max-noaddress' }
  | { type: 'opreturn'; dataHex: string };

export type ComposeChangeAddress = { address: string };

/** How inputs and outputs are ordered. */
export type ComposeSortingStrategy = 'bip69' | 'none' | 'random';

export type FeePolicy = 'doge' | 'zcash';

export type ComposeRequest<
  Coin extends ComposeCoin = ComposeCoin,
  Change extends ComposeChangeAddress = ComposeChangeAddress,
> = {
  /** What the account's coins are locked with. */
  txType?: PaymentType;
  /** Keep the same list for the same coins: what is learnt about it is remembered. */
  utxos: readonly Coin[];
  outputs: readonly ComposeOutput[];
  /** Satoshi for a byte, with decimals. */
  feeRate: string | number;
  /** What spending the change later will probably cost. */
  longTermFeeRate?: string | number;
  sortingStrategy?: ComposeSortingStrategy;
  network: Network;
  changeAddress: Change;
  dustThreshold: number;
  /** Paid on top: what the replaced transaction paid. */
  baseFee?: number;
  /** The least for a byte, whatever the rate: nodes take no replacement that pays less than what it replaces. */
  leastFeeRate?: string | number;
  feePolicy?: FeePolicy;
};

export type ComposedOutput<Change extends ComposeChangeAddress = ComposeChangeAddress> =
  | { type: 'payment'; address: string; amount: string }
  | { type: 'opreturn'; dataHex: string }
  | (Omit<Change, 'type' | 'amount'> & { type: 'change'; amount: string });

export type ComposeErrorCode =
  /** Not a number above zero. */
  | 'INCORRECT-FEE-RATE'
  /** An amount, address or data that no transaction can hold. */
  | 'INCORRECT-OUTPUT'
  /** Nodes don't relay such small amounts. */
  | 'AMOUNT-BELOW-DUST'
  | 'NOT-ENOUGH-FUNDS'
  /** More coins than fit into a transaction that nodes relay. */
  | 'TRANSACTION-TOO-LARGE';

type Costs = {
  /** What leaves the account: the payments and the fee. */
  totalSpent: string;
  fee: string;
  /** The fee divided by the size. */
  feePerByte: string;
  /** Virtual size. */
  bytes: number;
  /** When the maximum is sent: how much that is. */
  max?: string;
};

export type ComposedFinal<
  Coin extends ComposeCoin = ComposeCoin,
  Change extends ComposeChangeAddress = ComposeChangeAddress,
> = Costs & {
  type: 'final';
  inputs: Coin[];
  outputs: ComposedOutput<Change>[];
  /** For each output the index it had in the request; those behind the requested ones are change. */
  outputsPermutation: number[];
};

/** The costs are known, a recipient is missing. */
export type ComposedNonFinal<Coin extends ComposeCoin = ComposeCoin> = Costs & {
  type: 'nonfinal';
  inputs: Coin[];
};
export type ComposeError = { type: 'error'; error: ComposeErrorCode };

export type ComposeResult<
  Coin extends ComposeCoin = ComposeCoin,
  Change extends ComposeChangeAddress = ComposeChangeAddress,
> = ComposedFinal<Coin, Change> | ComposedNonFinal<Coin> | ComposeError;
