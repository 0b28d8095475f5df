import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { formDraftActions, selectFormDraft } from '@velto-common/send';
import { getFormDraftKeyByTradeType } from '@velto-common/trading';
import { useCallback } from 'react';
import { useStore } from 'react-redux';
import type { PaidTradeType } from './tradeForm';

const EMPTY = {
  sell: { cryptoStringAmount: '', fiatStringAmount: '' },
  exchange: { sendStringAmount: '' },
};

/** Once a trade is paid its amount leaves the form: there another press would trade as much again. */
export function useForgetAmount() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  return useCallback(
    (type: PaidTradeType) => {
      const key = getFormDraftKeyByTradeType(type);
      const formDraft = { ...selectFormDraft(getState(), key), ...EMPTY[type] };
      dispatch(formDraftActions.storeDraft({ key, formDraft }));
    },
    [dispatch, getState],
  );
}
