import {
  selectFirstCardanoAccountStakedWithDiraVedividi,
  selectVisibleDeviceAccountsCountByNetworkSymbol,
} from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { useAccountName } from '@velto-native/accounts';
import { BannerFull } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

const texts = 'earn.stakingManagementScreen.cardanoNotEarningBanner';

/** The pool of this account pays nothing any more. The wallet's others may earn all the same. */
export function CardanoNotEarningBanner({ account }: { account: Account }) {
  const name = useAccountName(account);
  const isOnly = useSelector(
    (state) => selectVisibleDeviceAccountsCountByNetworkSymbol(state, account.symbol) < 2,
  );
  return (
    <BannerFull
      intent="warning"
      title={
        isOnly ? (
          <Translation id={`${texts}.title`} />
        ) : (
          <Translation id={`${texts}.titleOfAccount`} values={{ account: name }} />
        )
      }
      description={<Translation id={`${texts}.description`} />}
      testID="@earn/cardano-not-earning"
    />
  );
}

export function DiraVedividiHomeBanner() {
  const account = useSelector(selectFirstCardanoAccountStakedWithDiraVedividi);
  return account ? <CardanoNotEarningBanner account={account} /> : null;
}
