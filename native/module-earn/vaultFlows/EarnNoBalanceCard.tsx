import type { Account } from '@velto-common/wallet-types';
import { isApyAvailable } from '@velto-common/wallet-utils';
import { useAccountName } from '@velto-native/accounts';
import { Badge, Card, PictogramTitleHeader, VStack } from '@velto-native/atoms';
import { useFormattedEarnRate } from '@velto-native/earn-rates';
import { Translation } from '@velto-native/intl';

const texts = 'earn.noBalance';

type Props = {
  account: Account;
  token: { symbol: string };
  apy: number | null;
};

/** Stands in the place of an amount as long as there is none. The form comes by itself once something has arrived. */
export function EarnNoBalanceCard({ account, token, apy }: Props) {
  const rate = useFormattedEarnRate(apy);
  const values = { unit: token.symbol, account: useAccountName(account) };
  return (
    <Card testID="@vault/no-balance">
      <VStack alignItems="center" spacing="sp24">
        <PictogramTitleHeader
          variant="success"
          icon="coins"
          title={<Translation id={`${texts}.title`} values={values} />}
          subtitle={<Translation id={`${texts}.subtitle`} values={values} />}
        />
        {isApyAvailable(apy) && (
          <Badge
            intent="brand"
            icon="trendUp"
            label={<Translation id={`${texts}.earningApy`} values={{ apy: rate }} />}
          />
        )}
      </VStack>
    </Card>
  );
}
