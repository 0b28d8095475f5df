import { exhaustive } from '@korvel/utils';
import { createThunk } from '@velto-common/redux-utils';
import { selectIsNetworkReserveEnabled } from '@velto-common/wallet-settings';
import type { PrecomposedLevels } from '@velto-common/wallet-types';
import { composeBitcoinTransactionFeeLevelsThunk } from './bitcoin';
import { composeCardanoTransactionFeeLevelsThunk } from './cardano';
import { type ComposeArguments, getCommandType, type SendFailure } from './commands';
import { composeEthereumTransactionFeeLevelsThunk } from './evm';
import { composeRippleStellarTransactionFeeLevelsThunk } from './rippleStellar';
import { composeSolanaTransactionFeeLevelsThunk } from './solana';
import { composeTronTransactionFeeLevelsThunk } from './tron';

/** The payment of a form as it would be at every fee level of its network. */
export const composeSendFormTransactionFeeLevelsThunk = createThunk<
  PrecomposedLevels,
  ComposeArguments,
  SendFailure
>(
  getCommandType('composeSendFormTransactionFeeLevelsThunk'),
  async (args, { dispatch, getState, rejectWithValue }) => {
    const isNetworkReserveEnabled = selectIsNetworkReserveEnabled(getState());
    const { networkType } = args.composeContext.account;
    const compose = () => {
      switch (networkType) {
        case 'bitcoin':
          return dispatch(composeBitcoinTransactionFeeLevelsThunk(args));
        case 'ethereum':
          return dispatch(
            composeEthereumTransactionFeeLevelsThunk({ ...args, isNetworkReserveEnabled }),
          );
        case 'tron':
          return dispatch(composeTronTransactionFeeLevelsThunk(args));
        case 'ripple':
        case 'stellar':
          return dispatch(composeRippleStellarTransactionFeeLevelsThunk(args));
        case 'solana':
          return dispatch(
            composeSolanaTransactionFeeLevelsThunk({ ...args, isNetworkReserveEnabled }),
          );
        case 'cardano':
          return dispatch(composeCardanoTransactionFeeLevelsThunk(args));
        default:
          return exhaustive(networkType);
      }
    };
    const composed = await compose();
    if (composed.meta.requestStatus === 'fulfilled' && composed.payload)
      return composed.payload as PrecomposedLevels;
    const { payload, error } = composed as { payload?: SendFailure['rejectValue']; error?: Error };
    return rejectWithValue(
      payload ?? { error: 'fee-levels-compose-failed', message: error?.message },
    );
  },
);
