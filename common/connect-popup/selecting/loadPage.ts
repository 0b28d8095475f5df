import { selectDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { selectSelectedDevice } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { createThunk } from '@velto-common/redux-utils';
import type { Account, KorvelDevice } from '@velto-common/wallet-types';
import { isAccountFailed, prepareNewAccountPayload } from '@velto-common/wallet-utils';
import type { NetworkAccountType } from '@velto-networks/core';
import { askInTurn } from '../call/deviceTurns';
import { SELECT_ACCOUNT_PAGE_SIZE, type SelectAccountState } from '../state/activeCall';
import { selectConnectPopupCallWithState } from '../state/selectors';
import { CONNECT_POPUP_PREFIX, connectPopupActions } from '../state/slice';
import {
  describeAccount,
  describeAddresses,
  type FoundAccount,
  getOpenTab,
  getTabAccountType,
  replacePage,
} from './candidates';
import { connectInTurns } from './connectInTurns';

const { updateSelectAccount } = connectPopupActions;

/** Accounts are numbered without end; nobody has more than these. */
const ACCOUNTS = 100;

const selectCall = (state: RootState) => selectConnectPopupCallWithState(state, 'select-account');

const fromKnown = (account: Account): FoundAccount => ({
  path: account.path,
  descriptor: account.descriptor,
  balance: account.balance,
  isUsed: !account.empty,
  used: account.addresses?.used,
  unused: account.addresses?.unused,
});

type Loading = {
  page: number;
  device: KorvelDevice;
  call: SelectAccountState & { callId: string };
  getState: () => RootState;
  connect: ReturnType<typeof connectInTurns>;
  /** Says what is known by now, unless the user looks at something else. */
  show: (describe: (call: SelectAccountState) => Partial<SelectAccountState>) => void;
};

/** What stands for an account that no search could read has neither its key nor its balance. */
function findKnown({ call, getState }: Loading, index: number): FoundAccount | undefined {
  const { accountType } = getOpenTab(call);
  const known = selectDeviceAccountsByNetworkSymbol(getState(), call.options.symbol).find(
    (account) =>
      accountType !== undefined &&
      !isAccountFailed(account) &&
      account.backendType !== 'coinjoin' &&
      account.accountType === accountType &&
      account.index === index,
  );
  return known && fromKnown(known);
}

async function fetchAccount(
  { call, device, connect }: Loading,
  index: number,
): Promise<FoundAccount | undefined> {
  const tab = getOpenTab(call);
  const accountType = getTabAccountType(tab);
  const found = await prepareNewAccountPayload(
    {
      accountType,
      networkSymbol: call.options.symbol,
      index,
      selectedAccount: { accountType, bip43Path: tab.bip43Path } as NetworkAccountType,
      device,
    },
    connect,
  );
  if (found instanceof Error) return undefined;
  const { descriptor, balance, empty, addresses } = found.accountInfo;
  return {
    path: found.path,
    descriptor,
    balance,
    isUsed: !empty,
    used: addresses?.used,
    unused: addresses?.unused,
  };
}

async function loadAddresses(loading: Loading): Promise<void> {
  const { page, call, show } = loading;
  const index = call.manualAccountIndex ?? 0;
  const paint = (addresses: FoundAccount['used'] = []) =>
    show((latest) => ({
      candidates: replacePage(latest, page, describeAddresses(latest, page, addresses)),
      page,
      totalCandidates: addresses.length,
    }));
  const known = findKnown(loading, index);
  if (known?.used) paint(known.used);
  const found = await fetchAccount(loading, index);
  if (found) paint(found.used);
  else if (!known?.used) show(() => ({ candidates: [], page, totalCandidates: 0 }));
}

async function loadAccounts(loading: Loading): Promise<void> {
  const { page, show } = loading;
  const start = page * SELECT_ACCOUNT_PAGE_SIZE;
  const indexes = Array.from({ length: SELECT_ACCOUNT_PAGE_SIZE }, (_, offset) => start + offset);
  const rows = new Map<number, FoundAccount | 'loading' | 'failed'>(
    indexes.map((index) => [index, findKnown(loading, index) ?? 'loading']),
  );
  const paint = () =>
    show((latest) => ({
      candidates: replacePage(
        latest,
        page,
        [...rows].map(([index, account]) => describeAccount(latest, index, account)),
      ),
      page,
      totalCandidates: ACCOUNTS,
    }));
  paint();
  for (const index of indexes) {
    if (rows.get(index) !== 'loading') continue;
    if (!isWanted(loading)) return;
    rows.set(index, (await fetchAccount(loading, index)) ?? 'failed');
    paint();
  }
}

/** The user still looks at the list that is being loaded. */
function isWanted({ call, getState }: Pick<Loading, 'call' | 'getState'>): boolean {
  const latest = selectCall(getState());
  return (
    latest !== null &&
    latest.callId === call.callId &&
    latest.selectedAccountTypeKey === call.selectedAccountTypeKey &&
    latest.manualPhase === call.manualPhase &&
    latest.manualAccountIndex === call.manualAccountIndex &&
    latest.loadEpoch === call.loadEpoch
  );
}

export const connectPopupLoadSelectAccountPageThunk = createThunk(
  `${CONNECT_POPUP_PREFIX}/loadSelectAccountPage`,
  async ({ page }: { page: number }, { dispatch, getState, extra }) => {
    const device = selectSelectedDevice(getState());
    const shown = selectCall(getState());
    if (!device || !shown) return;
    const { manualPhase = '', selectedAccountTypeKey, manualAccountIndex = '' } = shown;
    const loadingKey = `${manualPhase}:${selectedAccountTypeKey}:${manualAccountIndex}:${page}`;
    if (loadingKey === shown.loadingKey) return;
    const loadEpoch = (shown.loadEpoch ?? 0) + 1;
    dispatch(updateSelectAccount({ loadingKey, loadEpoch }));

    const call = { ...shown, loadingKey, loadEpoch };
    const show: Loading['show'] = (describe) => {
      const latest = selectCall(getState());
      if (latest && isWanted({ call, getState })) dispatch(updateSelectAccount(describe(latest)));
    };
    const connect = connectInTurns(askInTurn(dispatch, extra.services));
    const loading = { page, device, call, getState, connect, show };
    try {
      await (manualPhase === 'address' ? loadAddresses(loading) : loadAccounts(loading));
    } finally {
      const latest = selectCall(getState());
      if (latest?.loadingKey === loadingKey && latest.loadEpoch === loadEpoch)
        dispatch(updateSelectAccount({ loadingKey: undefined }));
    }
  },
);
