import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { useStakingEntryPeriodEstimateInDays } from '@velto-common/earn';
import { useSelector, useServices } from '@velto-common/redux-utils';
import {
  getNetwork,
  getNetworkDisplaySymbol,
  STAKING_PROVIDERS,
} from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { TimelineDetailsCard } from '@velto-native/atoms';
import { getMobileStakingSupport } from '@velto-native/earn';
import { useFormattedEarnRate, useStakingRate } from '@velto-native/earn-rates';
import { Translation } from '@velto-native/intl';
import { type RootStackParamList, RootStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useNavigateBackAnalytics } from '../components/analytics';
import { HowEarnWorksScreen } from '../components/HowEarnWorks';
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

type TimesProps = { symbol: NetworkSymbol; account?: Account };

/** Tells when a stake begins to earn, and how long it takes to have it back. */
function Times({ symbol, account }: TimesProps) {
  const entryDays = useStakingEntryPeriodEstimateInDays({ account, stakeTxs: [] });
  const unstakingDays = useUnstakingPeriodInDays(symbol, account);
  const descriptions = {
    stake: <Translation id={`${texts}.times.now`} />,
    earn: <Days id="upToDays" days={entryDays} />,
    back: <Days id="aboutDays" days={unstakingDays} />,
  };
  return (
    <TimelineDetailsCard
      headerTitle={<Translation id={`${texts}.times.title`} />}
      headerIconName="clock"
      items={(['stake', 'earn', 'back'] as const).map((id) => ({
        id,
        title: <Translation id={`${texts}.times.${id}`} />,
        description: descriptions[id],
      }))}
    />
  );
}

type Params = RootStackParamList[RootStackRoutes.HowStakeWorksScreen];

/** Leads on to the form, or back to where somebody only wanted to read. */
function useGoOn({ accountKey, symbol, isInfoOnly }: Params) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  const report = (action: 'close' | 'continue') => ({
    type: events.stakingStakeEvent.name,
    payload: { action, step: 'stake-in-a-nutshell-modal' as const, networkSymbol: symbol },
  });
  const suppressBackReport = useNavigateBackAnalytics(report('close'), !isInfoOnly);
  return () => {
    if (!isInfoOnly && !accountKey) return;
    suppressBackReport();
    if (isInfoOnly) {
      navigation.goBack();
      return;
    }
    analytics.report(report('continue'));
    navigation.navigate(RootStackRoutes.StakingForm, { accountKey });
  };
}

export function HowStakeWorksScreen() {
  const { params } = useRoute<RouteProp<RootStackParamList, RootStackRoutes.HowStakeWorksScreen>>();
  const { accountKey, symbol, isInfoOnly } = params;
  const account = useSelector((state) => selectAccountByKey(state, accountKey)) ?? undefined;
  const { rate } = useStakingRate({ symbol, accountKey });
  const formattedRate = useFormattedEarnRate(rate);
  const goOn = useGoOn(params);
  const canBeStaked = getMobileStakingSupport(symbol) === 'manage';
  const buttonText = isInfoOnly ? 'generic.buttons.gotIt' : (`${texts}.continue` as const);
  const values = {
    unit: getNetworkDisplaySymbol(symbol),
    network: getNetwork(symbol).name,
    provider: STAKING_PROVIDERS.find(({ identities }) => identities[symbol])?.name,
    rate: formattedRate,
  };
  return (
    <HowEarnWorksScreen
      testID="@staking/how-it-works"
      coin={{ networkSymbol: symbol }}
      title={<Translation id={`${texts}.${rate ? 'titleWithRate' : 'title'}`} values={values} />}
      subtitle={<Translation id={`${texts}.subtitle`} values={values} />}
      benefits={BENEFITS.map((benefit) => ({
        ...benefit,
        title: <Translation id={`${texts}.${benefit.id}.title`} />,
        description: <Translation id={`${texts}.${benefit.id}.description`} values={values} />,
      }))}
      buttonLabel={(isInfoOnly || canBeStaked) && <Translation id={buttonText} />}
      onContinue={goOn}
    >
      {canBeStaked && <Times symbol={symbol} account={account} />}
    </HowEarnWorksScreen>
  );
}
