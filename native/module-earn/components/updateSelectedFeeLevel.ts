import { createThunk } from '@velto-common/redux-utils';
import {
  type FormDraftKey,
  formDraftActions,
  isFinalPrecomposedTransaction,
  selectDeepCopyOfFormDraft,
} from '@velto-common/send';
import type { FeeLevelLabel } from '@velto-common/wallet-types';
import { selectFeeLevels } from '@velto-native/transaction-management';
import { EARN_MODULE_PREFIX } from './constants';

/** Keeps the level that the user picked in the flow's draft. */
export const updateEarnSelectedFeeLevelThunk = createThunk(
  `${EARN_MODULE_PREFIX}/updateSelectedFeeLevelThunk`,
  (
    {
      feeLevelLabel,
      formDraftKey: key,
    }: { feeLevelLabel: FeeLevelLabel; formDraftKey?: FormDraftKey },
    { dispatch, getState },
  ) => {
    const draft = key && selectDeepCopyOfFormDraft(getState(), key);
    const level = selectFeeLevels(getState())[feeLevelLabel];
    if (!draft || !isFinalPrecomposedTransaction(level)) return;
    const { feePerByte: feePerUnit, feeLimit = '', maxFeePerGas, maxPriorityFeePerGas } = level;
    const fee = { feePerUnit, feeLimit, maxFeePerGas, maxPriorityFeePerGas };
    const formDraft = { ...draft, ...fee, selectedFee: feeLevelLabel };
    dispatch(formDraftActions.storeDraft({ key, formDraft }));
  },
);
