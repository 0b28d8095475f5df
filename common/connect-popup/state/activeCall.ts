import type { Permission, SerializedError } from '@korvel/connect';
import type { TxSimulationAction } from '@velto-common/tx-simulation';
import type { AccountKey, FinalTransaction, FormState } from '@velto-common/wallet-types';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import type { CallPayload, ConnectPopupCall, ConnectPopupCallSource } from './callSource';

/** Candidates on one page of account selection. */
export const SELECT_ACCOUNT_PAGE_SIZE = 5;

/** Whether the device has shown the same. */
export type Validation = 'not-started' | 'valid' | 'failed';

export type ConnectPopupAddress = {
  /** Or a public key. */
  address: string;
  validated: Validation;
  /** The device is showing it. */
  loading: boolean;
  /** The parameters that show it on the device. */
  validatePayload: CallPayload;
};

export type AccountTypeTab = {
  key: string;
  accountType?: AccountType;
  bip43Path?: string;
  /** The other app's name for a path of its own. */
  label?: string;
};

export type SelectAccountOptions = {
  symbol: NetworkSymbol;
  /** The first one is open at first. */
  accountTypeTabs: AccountTypeTab[];
  /** With "manual" the user picks an account and then an address in it. */
  addressSelection: string;
  minCount: number;
  maxCount: number;
  /** Only what the device has shown may be chosen. */
  requireOnDeviceVerification: boolean;
};

export type SelectAccountCandidate = {
  symbol: NetworkSymbol;
  /** In the address phase the place in the account's used addresses. */
  accountIndex: number;
  accountTypeKey: string;
  path: string;
  address?: string;
  /** Set where the row stands for a whole account. */
  xpub?: string;
  balance: string;
  used: boolean;
  selected: boolean;
  loading: boolean;
  loadFailed: boolean;
  verifying: boolean;
  validated: Validation;
  /** The device's proof that it has shown the address. */
  mac?: string;
};

export type SelectAccountState = {
  state: 'select-account';
  options: SelectAccountOptions;
  selectedAccountTypeKey: string;
  manualPhase?: string;
  manualAccountIndex?: number;
  page: number;
  candidates: SelectAccountCandidate[];
  totalCandidates: number;
  loadingKey?: string;
  loadEpoch?: number;
};

/** Either the old price or both newer fields are set, as the transaction carries them. */
export type ConnectPopupSelectedFee = {
  gasLimit: string;
  gasPrice?: string;
  maxFeePerGas?: string;
  maxPriorityFeePerGas?: string;
};

export type CallHead = {
  /** Ends this call's work on the device, and no other's. */
  callId: string;
  method: string;
  payload: CallPayload;
  /** Missing of a link that was refused before it made a call. */
  source?: ConnectPopupCallSource;
  wallet?: ConnectPopupCall['wallet'];
  accountKey?: AccountKey;
  isRepeated?: boolean;
};

/** The account and the fee that the user has picked for a payment. */
export type ChosenPayment = {
  accountKey: AccountKey;
  form: FormState;
  transaction: FinalTransaction;
};

type Signed = { simulation?: TxSimulationAction; selectedFee?: ConnectPopupSelectedFee };

export type ConnectPopupCallState =
  | { state: 'preparing' }
  | { state: 'permissions'; permissions: Permission[] }
  | SelectAccountState
  | { state: 'address-confirmation'; addresses: ConnectPopupAddress[]; exported: boolean }
  | ({ state: 'tx-simulation' } & Signed)
  /** The user makes a payment that another app has filled in. */
  | { state: 'send-transaction'; symbol: NetworkSymbol; form: FormState; payment?: ChosenPayment }
  /** `isReviewed`: the user has seen what the device signs now. */
  | ({ state: 'ongoing'; isReviewed: boolean; payment?: ChosenPayment } & Signed)
  | { state: 'error'; error: SerializedError };

/** The one call in the popup. `isLeft`: the user has had enough of it, and it ends as soon as it can. */
export type ConnectPopupActiveCall = CallHead & ConnectPopupCallState & { isLeft?: boolean };

/** An answer that its app has not got yet: that takes the app to be in front, and in browsers a press. */
export type PendingCallback = {
  callbackUrl: string;
  origin: string;
};

export type InitiatedCall = ConnectPopupCall & { callId: string };
