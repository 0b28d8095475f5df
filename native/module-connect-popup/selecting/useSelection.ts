import {
  connectPopupActions,
  connectPopupLoadSelectAccountPageThunk,
  connectPopupVerifySelectAccountThunk,
  getOpenTab,
  isUtxoNetwork,
  SELECT_ACCOUNT_PAGE_SIZE,
  type SelectAccountCandidate,
} from '@velto-common/connect-popup';
import { useDispatch } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import type { CallIn } from '../requests/callIn';

type Call = CallIn<'select-account'>;

const isSame = (one: SelectAccountCandidate, other: SelectAccountCandidate) =>
  one.accountIndex === other.accountIndex && one.accountTypeKey === other.accountTypeKey;

/** Another list starts on its first page, with nothing chosen. */
const EMPTY_LIST = { candidates: [], page: 0, totalCandidates: 0 };

function listRows(call: Call): SelectAccountCandidate[] {
  const { key } = getOpenTab(call);
  const start = call.page * SELECT_ACCOUNT_PAGE_SIZE;
  return call.candidates
    .filter(
      ({ accountIndex, accountTypeKey }) =>
        accountTypeKey === key &&
        accountIndex >= start &&
        accountIndex < start + SELECT_ACCOUNT_PAGE_SIZE,
    )
    .sort((one, other) => one.accountIndex - other.accountIndex);
}

/** Whether the other app may have what is chosen. */
function judgeChoice({ candidates, options }: Call) {
  const { minCount, maxCount, requireOnDeviceVerification } = options;
  const chosen = candidates.filter(({ selected }) => selected);
  const isComplete = chosen.length >= minCount && chosen.length <= maxCount;
  const areChecked = chosen.every(
    ({ validated }) =>
      validated === 'valid' || (validated === 'not-started' && !requireOnDeviceVerification),
  );
  return { isComplete, isShareable: isComplete && areChecked };
}

/** What the user sees of the candidates, and may do with them. */
export function useSelection(call: Call) {
  const dispatch = useDispatch();
  const { options, candidates, page, totalCandidates, manualPhase, selectedAccountTypeKey } = call;
  const { updateSelectAccount, setSelectedAccountKey } = connectPopupActions;
  const isAddressPhase = manualPhase === 'address';
  const isAccountPhase =
    options.addressSelection === 'manual' && isUtxoNetwork(options.symbol) && !isAddressPhase;
  const turnTo = (next: number) =>
    void dispatch(connectPopupLoadSelectAccountPageThunk({ page: next }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them opens another list
  useEffect(() => {
    turnTo(0);
  }, [selectedAccountTypeKey, manualPhase, call.manualAccountIndex, dispatch]);

  const openAccount = (manualAccountIndex: number) =>
    dispatch(updateSelectAccount({ ...EMPTY_LIST, manualPhase: 'address', manualAccountIndex }));
  const toggle = (row: SelectAccountCandidate) => {
    const isOnly = options.maxCount === 1;
    const next = candidates.map((one) => ({
      ...one,
      selected: isSame(one, row) ? !row.selected : !isOnly && one.selected,
    }));
    dispatch(updateSelectAccount({ candidates: next }));
  };
  return {
    ...judgeChoice(call),
    rows: listRows(call),
    isBusy: candidates.some(({ verifying }) => verifying),
    /** A press on an account opens its addresses. */
    isAccountPhase,
    isAddressPhase,
    choose: (row: SelectAccountCandidate) =>
      isAccountPhase ? openAccount(row.accountIndex) : toggle(row),
    check: (row: SelectAccountCandidate) =>
      void dispatch(connectPopupVerifySelectAccountThunk(row)),
    openTab: (key: string) => void dispatch(setSelectedAccountKey(key)),
    backToAccounts: () =>
      void dispatch(
        updateSelectAccount({
          ...EMPTY_LIST,
          manualPhase: undefined,
          manualAccountIndex: undefined,
        }),
      ),
    turnTo,
    isLastPage: (page + 1) * SELECT_ACCOUNT_PAGE_SIZE >= totalCandidates,
  };
}
