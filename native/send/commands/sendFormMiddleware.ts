import { createMiddleware } from '@velto-common/redux-utils';
import { WALLET_SETTINGS } from '@velto-common/wallet-settings';
import { removeSendFormDraftsSupportingAmountUnitThunk } from './drafts';

export const sendFormMiddleware = createMiddleware((action, { dispatch, next }) => {
  const result = next(action);
  if (action.type === WALLET_SETTINGS.SET_BITCOIN_AMOUNT_UNITS)
    dispatch(removeSendFormDraftsSupportingAmountUnitThunk());
  return result;
});
