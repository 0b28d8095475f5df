import { useNavigation } from '@react-navigation/native';
import type { AccountKey } from '@velto-common/wallet-types';
import { Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { showStake } from '../stakingRoutes';

/** After a payment, until the next one is typed: the way to what has come of it. */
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
