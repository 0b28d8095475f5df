import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import {
  AccountDetailScreenHeaderContent,
  AccountEarnPromoBanner,
  type AccountOverviewTab,
  AccountOverviewTabContent,
  MissingAccount,
  selectAccountDefiTokens,
  selectAccountManuallyHiddenTokens,
  selectAccountUnrecognizedTokens,
  useResolvedAccountKey,
} from '@velto-native/accounts';
import { Box, SubTabs } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  type RootStackParamList,
  type RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { isNetworkWithTokens } from '@velto-native/tokens';
import { useEffect, useState } from 'react';

/** Tabs without anything in them are left out, but for the one that is shown. */
function useTabs({ key, symbol }: Account, activeTab: AccountOverviewTab): AccountOverviewTab[] {
  const hasDefi = useSelector((state) => selectAccountDefiTokens(state, key)).length > 0;
  const hasHidden =
    useSelector(
      (state) =>
        selectAccountManuallyHiddenTokens(state, key).length +
        selectAccountUnrecognizedTokens(state, key).length,
    ) > 0;
  const isOffered: Record<AccountOverviewTab, boolean> = {
    tokens: true,
    defi: hasDefi,
    hidden: hasHidden && isNetworkWithTokens(symbol),
    inactive: symbol === 'xlm',
  };
  return (['tokens', 'defi', 'hidden', 'inactive'] as const).filter(
    (tab) => isOffered[tab] || tab === activeTab,
  );
}

function Overview({ account, tab }: { account: Account; tab?: AccountOverviewTab }) {
  const [activeTab, setActiveTab] = useState<AccountOverviewTab>(tab ?? 'tokens');
  useEffect(() => {
    if (tab) setActiveTab(tab); // an asset that was closed leads back to where it is listed
  }, [tab]);
  const tabs = useTabs(account, activeTab);
  return (
    <Box flex={1}>
      {tabs.length > 1 && (
        <Box paddingBottom="sp16">
          <SubTabs
            paddingHorizontal="sp16"
            value={activeTab}
            onChange={setActiveTab}
            items={tabs.map((value) => ({
              value,
              label: <Translation id={`moduleAccountManagement.accountOverview.tabs.${value}`} />,
              testID: `@account-overview/tab/${value}`,
            }))}
          />
        </Box>
      )}
      <AccountOverviewTabContent
        accountKey={account.key}
        activeTab={activeTab}
        flowType="overview"
        ListHeaderComponent={
          activeTab === 'tokens' ? (
            <AccountEarnPromoBanner accountKey={account.key} paddingBottom="sp16" />
          ) : undefined
        }
      />
    </Box>
  );
}

type Route = RootStackRoutes.AccountOverview;

/** What an account holds, tab by tab. */
export function AccountOverviewScreen() {
  const { params } = useRoute<RouteProp<RootStackParamList, Route>>();
  const { setParams } = useNavigation<NavigationProp<RootStackParamList, Route>>();
  const { tab, ...reference } = params;
  const key = useResolvedAccountKey({ ...reference, setParams });
  const account = useSelector((state) => selectAccountByKey(state, key));
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      hasBottomInset={false}
      header={
        <ScreenHeader
          customContent={account && <AccountDetailScreenHeaderContent account={account} />}
        />
      }
    >
      {account ? <Overview account={account} tab={tab} /> : <MissingAccount />}
    </Screen>
  );
}
