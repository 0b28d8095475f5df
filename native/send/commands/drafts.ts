import { createThunk } from '@velto-common/redux-utils';
import { dispose, sendFormActions } from '@velto-common/send';
import { getNetworkFeatures } from '@velto-common/wallet-config';
import type { AccountKey } from '@velto-common/wallet-types';
import { parseAccountKey } from '@velto-common/wallet-utils';
import { SEND_MODULE_PREFIX } from './prefix';

/** Ends what the store holds of a payment. The draft may stay, for a payment that was not the user's form. */
export const cleanupSendFormThunk = createThunk(
  `${SEND_MODULE_PREFIX}/cleanupSendFormThunk`,
  (
    {
      accountKey,
      tokenContract,
      shouldDeleteDraft = true,
    }: { accountKey: AccountKey; tokenContract?: string; shouldDeleteDraft?: boolean },
    { dispatch },
  ) => {
    dispatch(dispose());
    if (shouldDeleteDraft) dispatch(sendFormActions.removeDraft({ accountKey, tokenContract }));
  },
);

/** Their amounts would be read in the other unit, wrong by a factor of a hundred million. */
export const removeSendFormDraftsSupportingAmountUnitThunk = createThunk(
  `${SEND_MODULE_PREFIX}/removeSendFormDraftsSupportingAmountUnitThunk`,
  (_: void, { dispatch, getState }) => {
    for (const [accountKey, drafts] of Object.entries(getState().send.drafts)) {
      if (!getNetworkFeatures(parseAccountKey(accountKey).networkSymbol).includes('amount-unit'))
        continue;
      for (const tokenContract of Object.keys(drafts))
        dispatch(sendFormActions.removeDraft({ accountKey, tokenContract }));
    }
  },
);
