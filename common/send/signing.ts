import type { KestrixTransaction } from '@korvel/blockchain-link/utils';
import type {
  AccountKey,
  AccountToken,
  FinalTransaction,
  FormState,
  SerializedTx,
} from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

/** A request from outside lies over the user's own payment, and leaves it as it is. */
export type SigningPlace = 'own' | 'outside';

/** Whose screens it came from: only they go on with it. */
export type SigningFlow = 'send' | 'trustLine' | 'stake' | 'vault' | 'trade' | 'outside';

/** What a signature gives away or brings, as its bytes say. */
export type SignedAsset = {
  symbol: NetworkSymbol;
  token?: Pick<AccountToken, 'contract' | 'symbol' | 'name' | 'decimals'>;
  /** In the smallest unit. Without an amount it is about all of them, now and later. */
  amount?: string;
};

export type SignedReward = { token: { address: string; symbol: string } };

/** What the device is asked to sign, in the words that the review needs. */
export type SigningSubject =
  | {
      kind: 'transaction';
      transaction: FinalTransaction;
      form: FormState;
      /** The account's number for it: another payment with the same one takes this one's place. */
      nonce?: string;
      vaultName?: string;
      rewards?: SignedReward[];
    }
  /** `text` is the data in full. */
  | { kind: 'typedData'; gives: SignedAsset[]; gets: SignedAsset[]; text: string }
  | { kind: 'message'; text: string };

/**
 * When a network stops taking what was signed: milliseconds since the epoch, or the last block or ledger,
 * with the time when that will be there, more or less.
 */
export type SigningLimit = { time: number } | { height: number; around?: number };

export type SigningRequest = {
  flow: SigningFlow;
  accountKey: AccountKey;
  /** The trade's order, the site's request, the vault's flow: a late answer or a restart finds it again. */
  purpose?: string;
  /** Ends this call on the device, and not the other place's. */
  callId?: string;
  validUntil?: SigningLimit;
  what: SigningSubject;
};

/** Perhaps sent already: kept, so that another try sends the very same. */
export type Signature = SerializedTx & {
  txid?: string;
  /** As an indexer would answer it; only some networks' signers return it. */
  signedTx?: KestrixTransaction;
};

/** From the question to the device until it is sent or given up. */
export type Signing = SigningRequest & {
  signed?: Signature;
  /**
   * The payment's id, or the order's, from the moment a server may have it: nobody can take it back from then on. It ends
   * with a refusal alone, not with the good news that the payment has arrived.
   */
  sentAs?: string;
};

/** Handed to a server, which may have taken it whatever the answer was. */
export type UnsettledSigning = Signing & {
  signed: Signature & { txid: string };
  /** Milliseconds. */
  sentAt: number;
  /** The network has it after all, and the user hasn't been told. */
  hasArrived?: boolean;
  /** The result is on the screen, and only an app that ends now leaves its user without having read it. */
  isShown?: boolean;
};
