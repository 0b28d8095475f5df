import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import {
  getEarnOpportunityKey,
  getYieldVaultContractAddress,
  selectIsEarnOnboardingConfirmed,
  selectYieldSessionByFlowKey,
} from '@velto-common/earn';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, VStack } from '@velto-native/atoms';
import { getVaultApy, useFormattedEarnRate } from '@velto-native/earn-rates';
import { Translation } from '@velto-native/intl';
import {
  RootStackRoutes,
  Screen,
  ScreenHeader,
  type YieldStackParamList,
  YieldStackRoutes,
} from '@velto-native/navigation';
import { useEffect, useState } from 'react';
import { useNavigateBackAnalytics } from '../components/analytics';
import { CoinPictogram } from '../components/CoinPictogram';
import {
  type BenefitItem,
  HowEarnWorksBenefitsSection,
  HowEarnWorksHeaderSection,
} from '../components/HowEarnWorks';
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

/** Explains what a deposit is about. The next screen asks for consent only where none was given. */
export function HowYieldWorksScreen() {
  const { params } = useRoute<RouteProp<YieldStackParamList, YieldStackRoutes.HowYieldWorks>>();
  const { accountKey, yieldId, isInfoOnly } = params;
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const account = useSelector((state) => selectAccountByKey(state, accountKey)) ?? undefined;
  const { vault, isLoading, retry } = useVault(account, { yieldId });
  const vaultAddress = vault && getYieldVaultContractAddress(vault);
  const opportunity = vaultAddress && getEarnOpportunityKey({ type: 'yield', vaultAddress });
  const isConfirmed = useSelector((state) =>
    selectIsEarnOnboardingConfirmed(state, accountKey, opportunity),
  );
  // A deposit that was begun goes on where it was.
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
  const apy = vault && getVaultApy(vault);
  const rate = useFormattedEarnRate(apy);
  const values = { unit: vault?.token.symbol ?? '', vault: vault?.metadata.name ?? '', rate };

  const report = (action: 'cancel' | 'continue', to: string) => ({
    type: events.yieldNavigateEvent.name,
    payload: {
      action,
      from: 'deposit-in-a-nutshell-modal',
      to,
      networkSymbol: account?.symbol,
      vaultId: yieldId,
    },
  });
  const suppressBackReport = useNavigateBackAnalytics(
    report('cancel', 'earn-dashboard'),
    !isInfoOnly,
  );
  const goOn = () => {
    suppressBackReport();
    if (isInfoOnly) return navigation.goBack();
    analytics.report(report('continue', isConfirmed ? 'deposit-form' : 'deposit-legal-modal'));
    navigation.navigate(RootStackRoutes.YieldNavigator, {
      screen: isConfirmed ? YieldStackRoutes.YieldDeposit : YieldStackRoutes.YieldConsents,
      params,
    });
  };
  if (!account) return <WalletGone />;
  if (!vault) return <VaultMissing isLoading={isLoading} onRetry={retry} />;
  return (
    <Screen
      testID="@vault/how-it-works"
      header={<ScreenHeader closeActionType="close" />}
      footer={
        <Button onPress={goOn} testID="@vault/how-it-works/continue">
          <Translation id={isInfoOnly ? 'generic.buttons.gotIt' : `${texts}.continue`} />
        </Button>
      }
    >
      <VStack spacing="sp24">
        <VStack spacing="sp16">
          <CoinPictogram
            networkSymbol={account.symbol}
            contractAddress={vault.token.address}
            tokenSymbol={vault.token.symbol}
          />
          <HowEarnWorksHeaderSection
            title={
              <Translation id={`${texts}.${apy ? 'title' : 'titleWithoutRate'}`} values={values} />
            }
            subtitle={<Translation id={`${texts}.subtitle`} values={values} />}
          />
        </VStack>
        <HowEarnWorksBenefitsSection
          items={BENEFITS.map(
            ({ id, ...look }): BenefitItem => ({
              id,
              ...look,
              title: <Translation id={`${texts}.${id}.title`} />,
              description: <Translation id={`${texts}.${id}.description`} />,
            }),
          )}
        />
      </VStack>
    </Screen>
  );
}
