import {
  accountsActions,
  reportWalletBalanceThunk,
  selectDeviceAccounts,
} from '@velto-common/accounts';
import {
  selectDeviceStaticSessionId,
  selectIsDeviceInViewOnlyMode,
  selectSelectedDevice,
} from '@velto-common/device';
import { selectSupportedNetworkSymbols } from '@velto-common/networks';
import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import { getNetwork, NORMAL_ACCOUNT_TYPE } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import {
  getAvailableAccountTypes,
  isEvmNetwork,
  prepareNewAccountPayload,
} from '@velto-common/wallet-utils';
import { useAccountAlerts } from '@velto-native/accounts';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { useIsThere } from '@velto-native/hooks';
import type { AddCoinFlowType, EarnFlowParams } from '@velto-native/navigation';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { useSetAtom } from 'jotai';
import { useStore } from 'react-redux';
import {
  findHiddenEmptyAccount,
  getAccountsOfKind,
  getNextEvmAccount,
  getRefusal,
} from './newAccountRules';
import { pendingChoiceAtom } from './pendingChoice';
import { useAddCoinAccountAlerts } from './useAddCoinAccountAlerts';
import { useSuccessorNavigation } from './useSuccessorNavigation';

type NewAccount = {
  symbol: NetworkSymbol;
  flowType: AddCoinFlowType;
  accountType?: AccountType;
  earnFlowParams?: EarnFlowParams;
};

/** Gives the selected wallet one more account, and goes on to where it is needed. */
export function useAddCoinAccountFlow() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const isViewOnly = useSelector(selectIsDeviceInViewOnlyMode);
  const isThere = useIsThere();
  const setPendingChoice = useSetAtom(pendingChoiceAtom);
  const alerts = useAddCoinAccountAlerts();
  const { showViewOnlyAddAccountAlert } = useAccountAlerts();
  const { navigateToSuccessorScreen, navigateToFailureScreen } = useSuccessorNavigation();

  const checkCanAddAccount = (accounts: readonly Account[], symbol: NetworkSymbol): boolean => {
    if (isViewOnly) {
      showViewOnlyAddAccountAlert();
      return false;
    }
    const refusal = getRefusal(accounts, symbol);
    if (refusal) alerts[refusal](symbol);
    return !refusal;
  };

  const createNewEvmAccount = async ({
    symbol,
    accountType = NORMAL_ACCOUNT_TYPE,
    accounts,
    flowType,
    earnFlowParams,
  }: NewAccount & { accounts: readonly Account[] }) => {
    const device = selectSelectedDevice(getState());
    const wallet = selectDeviceStaticSessionId(getState());
    if (!device) return alerts.generalError();
    const { index, backendType } = getNextEvmAccount(accounts);
    const isStillNext = () => {
      const known = getAccountsOfKind(selectDeviceAccounts(getState()), { symbol, accountType });
      const isOpen = selectDeviceStaticSessionId(getState()) === wallet;
      return isOpen && getNextEvmAccount(known).index === index;
    };
    const access = await requestPrioritizedDeviceAccess(() =>
      prepareNewAccountPayload({
        accountType,
        networkSymbol: symbol,
        index,
        backendType,
        selectedAccount: getNetwork(symbol).accountTypes[accountType],
        accountTypes: getAvailableAccountTypes(symbol),
        device,
      }),
    );
    // Users who have left while device and server were asked want no account any more.
    if (!isThere.current) return;
    if (!access.success || access.payload instanceof Error) return alerts.generalError();
    // An ejected wallet has taken its accounts along. With this one known, no search would look for those before it.
    if (!isStillNext()) return alerts.generalError();
    const created = dispatch(
      accountsActions.createAccount(access.payload, selectSupportedNetworkSymbols(getState())),
    );
    dispatch(reportWalletBalanceThunk());
    navigateToSuccessorScreen({
      flowType,
      accountKey: created.payload.account.key,
      symbol,
      accountType,
      accountIndex: index,
      earnFlowParams,
    });
  };

  const add = async ({
    symbol,
    flowType,
    accountType = NORMAL_ACCOUNT_TYPE,
    earnFlowParams,
  }: NewAccount) => {
    if (!selectSelectedDevice(getState())?.state) return alerts.generalError();
    const accounts = getAccountsOfKind(selectDeviceAccounts(getState()), { symbol, accountType });
    if (!checkCanAddAccount(accounts, symbol)) return;

    const hidden = findHiddenEmptyAccount(accounts);
    if (hidden && !hidden.failed) {
      dispatch(accountsActions.changeAccountVisibility(hidden));
      dispatch(reportWalletBalanceThunk());
      return navigateToSuccessorScreen({
        flowType,
        accountKey: hidden.key,
        symbol,
        accountType,
        accountIndex: hidden.index ?? accounts.length,
        earnFlowParams,
      });
    }
    if (isEvmNetwork(symbol))
      return createNewEvmAccount({ symbol, accountType, accounts, flowType, earnFlowParams });
    if (hidden) navigateToFailureScreen({ flowType, errorString: hidden.error });
  };

  const addCoinAccount = async (account: NewAccount) => {
    // A sheet takes a second press when its screen has gone already.
    if (!isThere.current) return;
    setPendingChoice(null);
    try {
      await add(account);
    } catch {
      alerts.generalError();
    }
  };

  return {
    addCoinAccount,
    checkCanAddAccount,
    createNewEvmAccount,
    navigateToSuccessorScreen,
    navigateToFailureScreen,
  };
}
