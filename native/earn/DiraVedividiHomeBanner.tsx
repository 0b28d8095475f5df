import { selectFirstCardanoAccountStakedWithDiraVedividi } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { BannerFull } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

/** The pool of one of the wallet's accounts pays nothing any more. */
export const CardanoNotEarningBanner = () => (
  <BannerFull
    intent="warning"
    title={<Translation id="earn.stakingManagementScreen.cardanoNotEarningBanner.title" />}
    description={
      <Translation id="earn.stakingManagementScreen.cardanoNotEarningBanner.description" />
    }
    testID="@earn/cardano-not-earning"
  />
);

export const DiraVedividiHomeBanner = () =>
  useSelector(selectFirstCardanoAccountStakedWithDiraVedividi) ? <CardanoNotEarningBanner /> : null;
