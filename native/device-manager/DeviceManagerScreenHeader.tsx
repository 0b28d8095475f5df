import { Feature, selectIsFeatureEnabled } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { selectHasUnseenNonPhishingTransactionNotifications } from '@velto-common/transactions';
import { ScreenHeaderWrapper } from '@velto-native/atoms';
import type { ReactNode } from 'react';
import { ActivityCenterButton } from './ActivityCenterButton';
import { BackupBanner } from './BackupBanner';
import { DeviceManager } from './DeviceManager';

type Props = {
  noBottomPadding?: boolean;
  /** More buttons, of this screen alone. */
  children?: ReactNode;
};

/** The top of each main screen. */
export function DeviceManagerScreenHeader({ noBottomPadding, children }: Props) {
  const isActivityOffered = useSelector((state) =>
    selectIsFeatureEnabled(state, Feature.activityCenter, true),
  );
  const hasUnseenNotifications = useSelector(selectHasUnseenNonPhishingTransactionNotifications);
  return (
    <>
      <ScreenHeaderWrapper noBottomPadding={noBottomPadding} style={{ gap: 8 }}>
        <DeviceManager />
        {children}
        {isActivityOffered && (
          <ActivityCenterButton hasUnseenNotifications={hasUnseenNotifications} />
        )}
      </ScreenHeaderWrapper>
      <BackupBanner />
    </>
  );
}
