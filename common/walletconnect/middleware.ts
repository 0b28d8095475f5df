// For front ends that show proposals in dialogs of their own. The phone opens a screen.
import { createMiddlewareWithExtraDeps } from '@velto-common/redux-utils';
import { walletConnectInitThunk } from './commands/init';
import { walletConnectActions } from './state/slice';

const { createSessionProposal, clearSessionProposal, setExperimentalFeatures } =
  walletConnectActions;

export const prepareWalletConnectMiddleware = createMiddlewareWithExtraDeps(
  (action, { dispatch, extra, next }) => {
    const result = next(action);
    if (createSessionProposal.match(action))
      dispatch(
        extra.actions.openModal({
          type: 'walletconnect-proposal',
          eventId: action.payload.eventId,
        }),
      );
    else if (clearSessionProposal.match(action)) dispatch(extra.actions.onModalCancel());
    else if (
      setExperimentalFeatures.match(action) &&
      action.payload.enabledFeatures?.includes('walletconnect')
    )
      void dispatch(walletConnectInitThunk());
    return result;
  },
);
