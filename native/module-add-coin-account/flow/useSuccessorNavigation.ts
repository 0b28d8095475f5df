// Where the flow goes when it is over, by the place that it was started from.
import { CommonActions, useNavigation } from '@react-navigation/native';
import { ExperimentId, useIsExperimentVariantActive } from '@velto-common/message-system';
import { useDispatch } from '@velto-common/redux-utils';
import { chooseReceiveAccountThunk } from '@velto-common/trading';
import type { AccountKey } from '@velto-common/wallet-types';
import {
  AccountDetailStackRoutes,
  type AddCoinFlowType,
  AppTabsRoutes,
  type EarnFlowParams,
  ReceiveStackRoutes,
  RootStackRoutes,
  useCloseFlow,
} from '@velto-native/navigation';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { useAddCoinAccountAlerts } from './useAddCoinAccountAlerts';
import { useEarnSuccessor } from './useEarnSuccessor';

type AddedAccount = {
  flowType: AddCoinFlowType;
  accountKey?: AccountKey;
  symbol: NetworkSymbol;
  accountType: AccountType;
  accountIndex: number;
  earnFlowParams?: EarnFlowParams;
};

const tabs: Record<AddCoinFlowType, AppTabsRoutes> = {
  home: AppTabsRoutes.HomeStack,
  receive: AppTabsRoutes.HomeStack,
  accounts: AppTabsRoutes.AccountsStack,
  trade: AppTabsRoutes.Trading,
  earn: AppTabsRoutes.EarnStack,
};

export function useSuccessorNavigation() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const alerts = useAddCoinAccountAlerts();
  const closeFlow = useCloseFlow();
  const continueEarning = useEarnSuccessor();
  const isAssetFirst = useIsExperimentVariantActive({
    experimentId: ExperimentId.assetFirstHomeTableMobile,
    variant: 'B',
  });

  const resetToTab = (flowType: AddCoinFlowType) =>
    navigation.dispatch(
      CommonActions.reset({
        index: 0,
        routes: [{ name: RootStackRoutes.AppTabs, params: { screen: tabs[flowType] } }],
      }),
    );

  const navigateToSuccessorScreen = (added: AddedAccount) => {
    const { flowType, accountKey, symbol, accountType, accountIndex } = added;
    const place = { networkSymbol: symbol, accountType, accountIndex };
    /** The whole flow makes way, so that nobody comes back into it. */
    const replaceFlow = (name: RootStackRoutes, params?: object) =>
      closeFlow((below) => [...below, { name, params }]);

    switch (flowType) {
      case 'home':
        return replaceFlow(RootStackRoutes.ReceiveStack, {
          screen: ReceiveStackRoutes.ReceiveAddress,
          params: { ...place, closeActionType: 'close' },
        });
      case 'receive':
        // The receive flow lies below: it goes on where it stopped.
        return navigation.navigate(
          RootStackRoutes.ReceiveStack,
          {
            screen: ReceiveStackRoutes.ReceiveAddress,
            params: { ...place, closeActionType: 'back' },
          },
          { pop: true },
        );
      case 'accounts':
        return isAssetFirst
          ? replaceFlow(RootStackRoutes.AccountOverview, { accountKey, ...place })
          : replaceFlow(RootStackRoutes.AccountDetailStack, {
              screen: AccountDetailStackRoutes.AccountDetail,
              params: { ...place, closeActionType: 'close' },
            });
      case 'trade':
        if (accountKey) dispatch(chooseReceiveAccountThunk({ accountKey }));
        // The form lies below, as it was left.
        return closeFlow();
      case 'earn':
        if (!continueEarning(added, replaceFlow)) resetToTab(flowType);
        return;
    }
  };

  const navigateToFailureScreen = ({
    flowType,
    errorString,
  }: {
    flowType: AddCoinFlowType;
    errorString?: string;
  }) => {
    if (errorString === 'Passphrase is incorrect') alerts.passphrase();
    else alerts.generalError();
    resetToTab(flowType);
  };

  return { navigateToSuccessorScreen, navigateToFailureScreen };
}
