// What the commands of all chain families have in common.
import type { KestrixTransaction } from '@korvel/blockchain-link/utils';
import type { ConnectFailure, DeviceSelector, PROTO } from '@korvel/connect';
import type {
  Account,
  ComposeContext,
  FinalTransaction,
  FormState,
  KorvelDevice,
  SendFormError,
} from '@velto-common/wallet-types';
import { SEND_MODULE_PREFIX } from './constants';

/** The last generic of `createThunk` for commands that say in one way why they failed. */
export type SendFailure = { rejectValue: SendFormError };

export const getCommandType = (name: string): string => `${SEND_MODULE_PREFIX}/${name}`;

export type ComposeArguments = { formState: FormState; composeContext: ComposeContext };

export type SignArguments = {
  formState: FormState;
  precomposedTransaction: FinalTransaction;
  selectedAccount: Account;
  /** The one that holds the account's wallet. */
  device: KorvelDevice;
  paymentRequests?: PROTO.PaymentRequest[];
  /** Of all that is asked for this signing, servers included: whoever gives it up ends it at once. */
  callId?: string;
};

export type SignedPayload = {
  serializedTx: string;
  /** As an indexer would answer it, where the signer knows that much. */
  signedTransaction?: KestrixTransaction;
};

export const getDeviceSelector = ({
  path,
  instance,
  state,
  useEmptyPassphrase,
}: KorvelDevice): DeviceSelector => ({ path, instance, state, useEmptyPassphrase });

export const refuseToSign = (message: string): SendFormError => ({
  error: 'sign-transaction-failed',
  message,
});

export const failedToSign = ({ error: { code, message } }: ConnectFailure): SendFormError => ({
  error: 'sign-transaction-failed',
  errorCode: code,
  message,
});

export const failedToCompose = (failure: ConnectFailure): SendFormError => ({
  ...failedToSign(failure),
  error: 'fee-levels-compose-failed',
});
