import type { RootState } from '@velto-common/redux-utils';
import { selectFormDraft, useFormDraft } from '@velto-common/send';
import type { TradeType } from '@velto-common/trading';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

/** Typed text outlives the form, as adding an account can take all screens along. */
export function useSaveTyped(type: TradeType) {
  const { getState } = useStore<RootState>();
  const { formDraftKey, saveDraft } = useFormDraft(`trading-${type}`);
  return useCallback(
    (typed: Record<string, string>) =>
      // The fee that was chosen for the payment stands in the same draft.
      saveDraft({ ...selectFormDraft(getState(), formDraftKey), ...typed }),
    [getState, formDraftKey, saveDraft],
  );
}
