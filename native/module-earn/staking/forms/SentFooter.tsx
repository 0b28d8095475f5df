import { useNavigation } from '@react-navigation/native';
import type { AccountKey } from '@velto-common/wallet-types';
import { Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { showStake } from '../stakingRoutes';

/** Leads to what has come of a payment, until the next one is typed. */
export function SentFooter({ accountKey }: { accountKey: AccountKey }) {
  const navigation = useNavigation();
  return (
    <Button
      testID="@staking/form/see-stake"
      onPress={() => navigation.dispatch(showStake(accountKey))}
    >
      <Translation id="earn.earnFormScreen.seeStake" />
    </Button>
  );
}
