import { selectAccountByKey } from '@velto-common/accounts';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { Box, type BoxProps } from '@velto-native/atoms';
import {
  EthEarnPromoBanner,
  SolEarnPromoBanner,
  selectIsEarnBannerClosed,
} from '@velto-native/banners';

type AccountEarnPromoBannerProps = {
  accountKey: AccountKey;
  paddingBottom?: BoxProps['paddingBottom'];
};

/** Offers to earn with the coins of an account, until the user has closed that. Watched ones can't. */
export function AccountEarnPromoBanner({ accountKey, paddingBottom }: AccountEarnPromoBannerProps) {
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const isClosed = useSelector(
    (state) => !!account && selectIsEarnBannerClosed(state, account.symbol),
  );
  const isWatched = useSelector(selectIsPortfolioTrackerDevice);
  if (!account || isClosed || isWatched || (account.symbol !== 'eth' && account.symbol !== 'sol'))
    return null;
  return (
    <Box paddingBottom={paddingBottom}>
      {account.symbol === 'eth' ? (
        <EthEarnPromoBanner account={account} />
      ) : (
        <SolEarnPromoBanner account={account} />
      )}
    </Box>
  );
}
