// Keeps the place of Ethereum's commands until they are written.
import { createThunk } from '@velto-common/redux-utils';
import type { PrecomposedLevels } from '@velto-common/wallet-types';
import {
  type ComposeArguments,
  getCommandType,
  type SendFailure,
  type SignArguments,
  type SignedPayload,
} from '../commands';

const message = 'Payments on EVM networks are not part of this build yet';

export const composeEthereumTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments & { isNetworkReserveEnabled: boolean },
  SendFailure
>(getCommandType('composeEthereumTransactionFeeLevelsThunk'), (_, { rejectWithValue }) =>
  rejectWithValue({ error: 'fee-levels-compose-failed', message }),
);

export const signEthereumSendFormTransactionThunk = createThunk<
  SignedPayload,
  SignArguments,
  SendFailure
>(getCommandType('signEthereumSendFormTransactionThunk'), (_, { rejectWithValue }) =>
  rejectWithValue({ error: 'sign-transaction-failed', message }),
);
