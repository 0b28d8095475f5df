import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useStakingEntryPeriodEstimateInDays } from '@velto-common/earn';
import { useSelector, useServices } from '@velto-common/redux-utils';
import {
  getNetwork,
  getNetworkDisplaySymbol,
  STAKING_PROVIDERS,
} from '@velto-common/wallet-config';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button, TimelineDetailsCard, VStack } from '@velto-native/atoms';
import { getMobileStakingSupport } from '@velto-native/earn';
import { useFormattedEarnRate, useStakingRate } from '@velto-native/earn-rates';
import { Translation } from '@velto-native/intl';
import {
  type RootStackParamList,
  RootStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { useNavigateBackAnalytics } from '../components/analytics';
import { CoinPictogram } from '../components/CoinPictogram';
import {
  type BenefitItem,
  HowEarnWorksBenefitsSection,
  HowEarnWorksHeaderSection,
} from '../components/HowEarnWorks';
import { useUnstakingPeriodInDays } from './periods';

const texts = 'earn.howStakeWorksScreen';

const BENEFITS = [
  { id: 'rewards', icon: 'trendUp' },
  { id: 'yours', icon: 'wallet' },
  { id: 'risk', icon: 'shieldWarning', intent: 'warning' },
] as const;

const Days = ({ id, days }: { id: 'upToDays' | 'aboutDays'; days: number }) => (
  <Translation id={`${texts}.${id}`} values={{ days }} />
);

export function HowStakeWorksScreen() {
  const { params } = useRoute<RouteProp<RootStackParamList, RootStackRoutes.HowStakeWorksScreen>>();
  const { accountKey, symbol, isInfoOnly } = params;
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const account = useSelector((state) => selectAccountByKey(state, accountKey)) ?? undefined;
  const { rate } = useStakingRate({ symbol, accountKey });
  const formattedRate = useFormattedEarnRate(rate);
  const entryDays = useStakingEntryPeriodEstimateInDays({ account, stakeTxs: [] });
  const unstakingDays = useUnstakingPeriodInDays(symbol, account);
  const values = {
    unit: getNetworkDisplaySymbol(symbol),
    network: getNetwork(symbol).name,
    provider: STAKING_PROVIDERS.find(({ identities }) => identities[symbol])?.name,
  };
  const canBeStaked = getMobileStakingSupport(symbol) === 'manage';

  const report = (action: 'close' | 'continue') => ({
    type: events.stakingStakeEvent.name,
    payload: { action, step: 'stake-in-a-nutshell-modal' as const, networkSymbol: symbol },
  });
  const suppressBackReport = useNavigateBackAnalytics(report('close'), !isInfoOnly);
  const goOn = () => {
    if (!isInfoOnly && !accountKey) return;
    suppressBackReport();
    if (isInfoOnly) {
      navigation.goBack();
      return;
    }
    analytics.report(report('continue'));
    navigation.navigate(RootStackRoutes.StakingForm, { accountKey });
  };

  return (
    <Screen
      testID="@staking/how-it-works"
      header={<ScreenHeader closeActionType="close" />}
      footer={
        (isInfoOnly || canBeStaked) && (
          <Button onPress={goOn} testID="@staking/how-it-works/continue">
            <Translation id={isInfoOnly ? 'generic.buttons.gotIt' : `${texts}.continue`} />
          </Button>
        )
      }
    >
      <VStack spacing="sp24">
        <VStack spacing="sp16">
          <CoinPictogram networkSymbol={symbol} />
          <HowEarnWorksHeaderSection
            title={
              rate ? (
                <Translation
                  id={`${texts}.titleWithRate`}
                  values={{ ...values, rate: formattedRate }}
                />
              ) : (
                <Translation id={`${texts}.title`} values={values} />
              )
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
              description: <Translation id={`${texts}.${id}.description`} values={values} />,
            }),
          )}
        />
        {canBeStaked && (
          <TimelineDetailsCard
            headerTitle={<Translation id={`${texts}.times.title`} />}
            headerIconName="clock"
            items={[
              {
                id: 'stake',
                title: <Translation id={`${texts}.times.stake`} />,
                description: <Translation id={`${texts}.times.now`} />,
              },
              {
                id: 'earn',
                title: <Translation id={`${texts}.times.earn`} />,
                description: <Days id="upToDays" days={entryDays} />,
              },
              {
                id: 'back',
                title: <Translation id={`${texts}.times.back`} />,
                description: <Days id="aboutDays" days={unstakingDays} />,
              },
            ]}
          />
        )}
      </VStack>
    </Screen>
  );
}
