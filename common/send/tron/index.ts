// Keeps the place of Tron's commands until they are written.
import { createThunk } from '@velto-common/redux-utils';
import type { PrecomposedLevels } from '@velto-common/wallet-types';
import {
  type ComposeArguments,
  getCommandType,
  type SendFailure,
  type SignArguments,
  type SignedPayload,
} from '../commands';

const message = 'Payments on Tron are not part of this build yet';

export const composeTronTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments,
  SendFailure
>(getCommandType('composeTronTransactionFeeLevelsThunk'), (_, { rejectWithValue }) =>
  rejectWithValue({ error: 'fee-levels-compose-failed', message }),
);

export const signTronSendFormTransactionThunk = createThunk<
  SignedPayload,
  SignArguments,
  SendFailure
>(getCommandType('signTronSendFormTransactionThunk'), (_, { rejectWithValue }) =>
  rejectWithValue({ error: 'sign-transaction-failed', message }),
);
