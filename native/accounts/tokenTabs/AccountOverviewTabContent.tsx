import { exhaustive } from '@korvel/utils';
import { useNavigation } from '@react-navigation/native';
import { selectAccountNetworkSymbol } from '@velto-common/accounts';
import { ExperimentId, useIsExperimentVariantActive } from '@velto-common/message-system';
import { useSelector, useServices } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, useScrollDivider } from '@velto-native/atoms';
import {
  AccountDetailStackRoutes,
  AssetsStackRoutes,
  RootStackRoutes,
  SendStackRoutes,
} from '@velto-native/navigation';
import type { ReactElement } from 'react';
import { ActiveTokensTab, DefiTokensTab, HiddenTokensTab } from './heldTokensTabs';
import { InactiveTokensTab } from './InactiveTokensTab';
import type { SelectedAsset, TokenTabProps } from './TokenList';

export type AccountOverviewTab = 'tokens' | 'defi' | 'hidden' | 'inactive';

/** What a choice is made for: to look at an asset, or to send it. */
export type AccountOverviewFlowType = 'overview' | 'send';

function useSelectAsset(accountKey: AccountKey, flowType: AccountOverviewFlowType) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const networkSymbol = useSelector((state) => selectAccountNetworkSymbol(state, accountKey));
  const isAssetFirst = useIsExperimentVariantActive({
    experimentId: ExperimentId.assetFirstHomeTableMobile,
    variant: 'B',
  });

  const send = ({ tokenContract, tokenSymbol }: SelectedAsset) => {
    if (!networkSymbol) return;
    analytics.report({
      type: events.sendFlowEnteredEvent.name,
      payload: { location: 'dashboard', assetSymbol: networkSymbol, tokenContract, tokenSymbol },
    });
    navigation.navigate(RootStackRoutes.SendStack, {
      screen: SendStackRoutes.SendOutputs,
      params: { accountKey, tokenContract },
    });
  };
  const look = ({ tokenContract }: SelectedAsset) => {
    // On Stellar a token can be switched off, which only its own screen offers.
    const isStellarToken = !!tokenContract && ['xlm', 'txlm'].includes(networkSymbol ?? '');
    if (!isAssetFirst || isStellarToken)
      return navigation.navigate(RootStackRoutes.AccountDetailStack, {
        screen: AccountDetailStackRoutes.AccountDetail,
        params: { accountKey, tokenContract, closeActionType: 'back' },
      });
    if (networkSymbol)
      navigation.navigate(RootStackRoutes.AssetsStack, {
        screen: AssetsStackRoutes.AssetDetail,
        params: { networkSymbol, tokenContract },
      });
  };
  return flowType === 'send' ? send : look;
}

type TabProps = TokenTabProps & {
  activeTab: AccountOverviewTab;
  flowType: AccountOverviewFlowType;
};

function TokensTab({ activeTab, flowType, ...props }: TabProps) {
  switch (activeTab) {
    case 'tokens':
      return <ActiveTokensTab {...props} isStakingDisplayed={flowType === 'overview'} />;
    case 'defi':
      return <DefiTokensTab {...props} />;
    case 'hidden':
      return <HiddenTokensTab {...props} />;
    case 'inactive': {
      const { onSelect, ...others } = props;
      return <InactiveTokensTab {...others} />;
    }
    default:
      return exhaustive(activeTab);
  }
}

function ActiveTab(props: Omit<TabProps, 'onScroll'>) {
  const { scrollDivider, handleScroll } = useScrollDivider();
  return (
    <Box flex={1}>
      {scrollDivider}
      <TokensTab {...props} onScroll={handleScroll} />
    </Box>
  );
}

type AccountOverviewTabContentProps = {
  accountKey: AccountKey;
  activeTab: AccountOverviewTab;
  flowType: AccountOverviewFlowType;
  ListHeaderComponent?: ReactElement;
};

export function AccountOverviewTabContent(props: AccountOverviewTabContentProps) {
  const selectAsset = useSelectAsset(props.accountKey, props.flowType);
  // Keyed, so that each tab begins at its top.
  return <ActiveTab key={props.activeTab} {...props} onSelect={selectAsset} />;
}
