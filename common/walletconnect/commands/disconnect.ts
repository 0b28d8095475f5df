import { deviceActions } from '@velto-common/device';
import { createMiddleware, createThunk } from '@velto-common/redux-utils';
import { findSession, forgetEndedSessions, getKit } from '../kit/kit';
import { selectSessions } from '../state/selectors';
import { walletConnectActions } from '../state/slice';

/** Ends a session on both sides. */
export const walletConnectDisconnectThunk = createThunk(
  '@velto-common/walletconnect/disconnect',
  async ({ topic }: { topic: string }, { dispatch }) => {
    // Without a network the site hears of it later; here it is gone at once.
    dispatch(walletConnectActions.removeSession({ topic }));
    const { getSdkError } = await import('@walletconnect/utils');
    const kit = await getKit();
    await findSession(kit, topic);
    await kit
      .disconnectSession({ topic, reason: getSdkError('USER_DISCONNECTED') })
      .catch(console.warn);
    forgetEndedSessions(kit);
  },
);

/** A forgotten wallet leaves no site that knows it and goes on asking. */
export const walletConnectWalletsMiddleware = createMiddleware(
  (action, { dispatch, getState, next }) => {
    const { wallets } = getState().walletConnect;
    const result = next(action);
    if (!deviceActions.forgetDevice.match(action)) return result;
    const wallet = action.payload.device.state?.staticSessionId;
    for (const { topic } of selectSessions(getState()))
      if (wallet && wallets[topic] === wallet)
        void dispatch(walletConnectDisconnectThunk({ topic }));
    return result;
  },
);
