import { Feature, selectIsFeatureEnabled } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { selectHasUnseenNonPhishingTransactionNotifications } from '@velto-common/transactions';
import { ScreenHeaderWrapper } from '@velto-native/atoms';
import { ActivityCenterButton } from './ActivityCenterButton';
import { BackupBanner } from './BackupBanner';
import { DeviceManager } from './DeviceManager';

/** The top of each main screen. */
export function DeviceManagerScreenHeader({ noBottomPadding }: { noBottomPadding?: boolean }) {
  const isActivityOffered = useSelector((state) =>
    selectIsFeatureEnabled(state, Feature.activityCenter, true),
  );
  const hasUnseenNotifications = useSelector(selectHasUnseenNonPhishingTransactionNotifications);
  return (
    <>
      <ScreenHeaderWrapper noBottomPadding={noBottomPadding} style={{ gap: 12 }}>
        <DeviceManager />
        {isActivityOffered && (
          <ActivityCenterButton hasUnseenNotifications={hasUnseenNotifications} />
        )}
      </ScreenHeaderWrapper>
      <BackupBanner />
    </>
  );
}
