// Drafts of the forms beside the send form. Each form stores a record of its own kind.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  createWeakMapSelector,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import type { FormDraftKeyPrefix } from '@velto-common/wallet-constants';
import { useMemo } from 'react';
import { type FormDraftKey, getFormDraftKey } from './formDraftKeys';

export const FORM_DRAFT = '@formDraft';

export type FormDrafts = Partial<Record<FormDraftKey, object>>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    formDrafts: FormDrafts;
  }
}

export const formDraftInitialState: FormDrafts = {};

export const formDraftSlice = createSlice({
  name: FORM_DRAFT,
  initialState: formDraftInitialState,
  reducers: {
    storeDraft(drafts, { payload }: PayloadAction<{ key: FormDraftKey; formDraft: object }>) {
      drafts[payload.key] = payload.formDraft;
    },
    removeDraft(drafts, { payload }: PayloadAction<{ key: FormDraftKey }>) {
      delete drafts[payload.key];
    },
  },
});

export const formDraftActions = formDraftSlice.actions;
export const formDraftReducer = formDraftSlice.reducer;

const createSelector = createWeakMapSelector.withTypes<RootState>();

export const selectFormDraftKeys = createSelector(
  [({ wallet }) => wallet.formDrafts],
  (drafts) => Object.keys(drafts) as FormDraftKey[],
);

export const selectFormDraft = <Draft extends object>(
  { wallet }: RootState,
  key: FormDraftKey,
): Draft | undefined => wallet.formDrafts[key] as Draft | undefined;

/** For forms that change what they hold; the same stored draft gives the same copy. */
export const selectDeepCopyOfFormDraft = createSelector(
  [(state, key: FormDraftKey) => selectFormDraft(state, key)],
  (draft): object | undefined => draft && JSON.parse(JSON.stringify(draft)),
);

export function useFormDraft<Draft extends object>(prefix: FormDraftKeyPrefix, id = '') {
  const dispatch = useDispatch();
  const formDraftKey = getFormDraftKey(prefix, id);
  const draft = useSelector((state) => selectDeepCopyOfFormDraft(state, formDraftKey)) as
    | Draft
    | undefined;
  const calls = useMemo(
    () => ({
      saveDraft: (formDraft: Draft) =>
        dispatch(formDraftActions.storeDraft({ key: formDraftKey, formDraft })),
      removeDraft: () => dispatch(formDraftActions.removeDraft({ key: formDraftKey })),
    }),
    [dispatch, formDraftKey],
  );
  return { formDraftKey, draft, ...calls };
}
