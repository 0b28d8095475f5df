import { BannerInline } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

/** A transaction that came to nothing. */
export const FailedBanner = ({ testID }: { testID?: string }) => (
  <BannerInline
    intent="critical"
    title={<Translation id="earn.vaultFlow.problems.failed" />}
    testID={testID}
  />
);
