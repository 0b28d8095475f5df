import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import {
  type CommandExtra,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import type { FormDraftKey } from '@velto-common/send';
import type { AccountKey, FeeLevelLabel, FormState } from '@velto-common/wallet-types';
import { selectFeeLevels, transactionManagementActions } from '../sendSlice';
import { FeesContent } from './FeesContent';
import type { GetCustomFeeLevel } from './useCustomFee';

type Command = ThunkAction<unknown, RootState, CommandExtra, UnknownAction>;

type FeeSelectorProps = {
  isLoading: boolean;
  accountKey: AccountKey;
  tokenContract?: string;
  /** Stores the chosen level in the flow's own form draft. */
  updateThunk: (choice: { feeLevelLabel: FeeLevelLabel; formDraftKey: FormDraftKey }) => Command;
  selectedFee?: FeeLevelLabel;
  selectedFeePerUnit?: string;
  formDraft?: FormState;
  formDraftKey: FormDraftKey;
  getCustomFeeLevel?: GetCustomFeeLevel;
};

/** For flows that keep their form in a draft, and its fee levels in the store. */
export function FeeSelector({
  isLoading,
  accountKey,
  updateThunk,
  selectedFee,
  selectedFeePerUnit,
  formDraft,
  formDraftKey,
  getCustomFeeLevel,
}: FeeSelectorProps) {
  const dispatch = useDispatch();
  const symbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const feeLevels = useSelector(selectFeeLevels);
  if (!symbol) return null;
  const choose = (feeLevelLabel: FeeLevelLabel) =>
    dispatch(updateThunk({ feeLevelLabel, formDraftKey }));
  return (
    <FeesContent
      accountKey={accountKey}
      symbol={symbol}
      feeLevels={feeLevels}
      areFeesLoading={isLoading}
      selectedFeeLevel={selectedFee}
      formDraft={
        formDraft && { ...formDraft, feePerUnit: selectedFeePerUnit ?? formDraft.feePerUnit }
      }
      getCustomFeeLevel={getCustomFeeLevel}
      onSelectedFeeLevel={choose}
      onCustomFeeSet={(_, levels) => {
        if (levels?.custom)
          dispatch(transactionManagementActions.storeCustomFeeLevel({ feeLevel: levels.custom }));
        choose('custom');
      }}
    />
  );
}
