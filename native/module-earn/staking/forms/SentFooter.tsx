import type { AccountKey } from '@velto-common/wallet-types';
import { Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useCloseFlow } from '@velto-native/navigation';
import { placeStake } from '../stakingRoutes';

/** Leads to what has come of a payment, until the next one is typed. */
export function SentFooter({ accountKey }: { accountKey: AccountKey }) {
  const closeFlow = useCloseFlow();
  return (
    <Button testID="@staking/form/see-stake" onPress={() => closeFlow(placeStake(accountKey))}>
      <Translation id="earn.earnFormScreen.seeStake" />
    </Button>
  );
}
