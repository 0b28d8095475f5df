import { BannerFull } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';

const texts = 'earn.walletGone';

/** Some wallets go with their device, whatever is open. They come back with it, and what was typed as well. */
export const WalletGone = () => (
  <Screen header={<ScreenHeader closeActionType="close" />} testID="@staking/wallet-gone">
    <BannerFull
      intent="neutral"
      title={<Translation id={`${texts}.title`} />}
      description={<Translation id={`${texts}.description`} />}
    />
  </Screen>
);
