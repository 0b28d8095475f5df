import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import {
  getEarnOpportunityKey,
  getYieldVaultContractAddress,
  selectIsEarnOnboardingConfirmed,
  selectYieldSessionByFlowKey,
} from '@velto-common/earn';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import { useSelector, useServices } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { getVaultApy, useFormattedEarnRate } from '@velto-native/earn-rates';
import { Translation } from '@velto-native/intl';
import {
  RootStackRoutes,
  type YieldStackParamList,
  YieldStackRoutes,
} from '@velto-native/navigation';
import { useEffect, useState } from 'react';
import { useNavigateBackAnalytics } from '../components/analytics';
import { HowEarnWorksScreen } from '../components/HowEarnWorks';
import { VaultMissing } from '../components/VaultMissing';
import { WalletGone } from '../components/WalletGone';
import { getFlowKey } from './useVaultSession';
import { useVault } from './vaults';

const texts = 'earn.howYieldWorks';
const BENEFITS = [
  { id: 'rewards', icon: 'trendUp' },
  { id: 'anytime', icon: 'wallet' },
  { id: 'risk', icon: 'shieldWarning', intent: 'warning' },
] as const;

type Params = YieldStackParamList[YieldStackRoutes.HowYieldWorks];

/** Leads at once to a deposit that was begun: it goes on where it was. */
function useDepositUnderWay(params: Params) {
  const { accountKey, yieldId, isInfoOnly } = params;
  const navigation = useNavigation();
  const flowKey = getFlowKey('deposit', accountKey, yieldId);
  const isUnderWay = useSelector((state) => {
    const session = selectYieldSessionByFlowKey(state, flowKey);
    return Boolean(session && !session.isComplete && (session.pending || session.done.length));
  });
  const [wasUnderWay] = useState(isUnderWay && !isInfoOnly);
  useEffect(() => {
    if (wasUnderWay)
      navigation.dispatch(StackActions.replace(YieldStackRoutes.YieldDeposit, params));
  }, [wasUnderWay, navigation, params]);
}

/** Leads on to the form, past the consents where they were given, or back to where somebody only wanted to read. */
function useGoOn(params: Params, account?: Account, vault?: YieldOpportunity) {
  const { accountKey, yieldId, isInfoOnly } = params;
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const vaultAddress = vault && getYieldVaultContractAddress(vault);
  const opportunity = vaultAddress && getEarnOpportunityKey({ type: 'yield', vaultAddress });
  const isConfirmed = useSelector((state) =>
    selectIsEarnOnboardingConfirmed(state, accountKey, opportunity),
  );
  const report = (action: 'cancel' | 'continue', to: string) => ({
    type: events.yieldNavigateEvent.name,
    payload: {
      ...{ action, from: 'deposit-in-a-nutshell-modal', to },
      ...{ networkSymbol: account?.symbol, vaultId: yieldId },
    },
  });
  const suppressBackReport = useNavigateBackAnalytics(
    report('cancel', 'earn-dashboard'),
    !isInfoOnly,
  );
  return () => {
    suppressBackReport();
    if (isInfoOnly) return navigation.goBack();
    analytics.report(report('continue', isConfirmed ? 'deposit-form' : 'deposit-legal-modal'));
    navigation.navigate(RootStackRoutes.YieldNavigator, {
      screen: isConfirmed ? YieldStackRoutes.YieldDeposit : YieldStackRoutes.YieldConsents,
      params,
    });
  };
}

/** Explains what a deposit is about. */
export function HowYieldWorksScreen() {
  const { params } = useRoute<RouteProp<YieldStackParamList, YieldStackRoutes.HowYieldWorks>>();
  const { accountKey, yieldId, isInfoOnly } = params;
  const account = useSelector((state) => selectAccountByKey(state, accountKey)) ?? undefined;
  const { vault, isLoading, retry } = useVault(account, { yieldId });
  useDepositUnderWay(params);
  const goOn = useGoOn(params, account, vault);
  const apy = vault && getVaultApy(vault);
  const rate = useFormattedEarnRate(apy);
  if (!account) return <WalletGone />;
  if (!vault) return <VaultMissing isLoading={isLoading} onRetry={retry} />;
  const { token, metadata } = vault;
  const values = { unit: token.symbol, vault: metadata.name, rate };
  return (
    <HowEarnWorksScreen
      testID="@vault/how-it-works"
      coin={{
        networkSymbol: account.symbol,
        contractAddress: token.address,
        tokenSymbol: token.symbol,
      }}
      title={<Translation id={`${texts}.${apy ? 'title' : 'titleWithoutRate'}`} values={values} />}
      subtitle={<Translation id={`${texts}.subtitle`} values={values} />}
      benefits={BENEFITS.map((benefit) => ({
        ...benefit,
        title: <Translation id={`${texts}.${benefit.id}.title`} />,
        description: <Translation id={`${texts}.${benefit.id}.description`} />,
      }))}
      buttonLabel={<Translation id={isInfoOnly ? 'generic.buttons.gotIt' : `${texts}.continue`} />}
      onContinue={goOn}
    />
  );
}
