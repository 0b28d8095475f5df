import { selectIsDeviceConnected } from '@velto-common/device';
import { Feature, selectFeatureMessageContent } from '@velto-common/message-system';
import { useSelector } from '@velto-common/redux-utils';
import { selectIsRegionRestricted } from '@velto-common/trading';
import { DeviceConnectionGuardScreen } from '@velto-native/device-authorization';
import { selectLocale, Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { useReviewOffer } from '@velto-native/transaction-management';
import type { ReactNode } from 'react';
import { WarningCard } from '../atoms';
import { useCloseTradingFlow } from './useCloseTradingFlow';

type GuardProps = { children: ReactNode };

/** The maker's own words come first: they know the law. */
export function RestrictionCard() {
  const content = useSelector((state) =>
    selectFeatureMessageContent(state, Feature.regions.presenceRestriction, selectLocale(state)),
  );
  return <WarningCard title={content ?? <Translation id="tradingAtoms.error.restrictedTitle" />} />;
}

export const TradingRestrictedGuard = ({ children }: GuardProps) =>
  useSelector(selectIsRegionRestricted) ? (
    <Screen header={<ScreenHeader closeActionType="back" />}>
      <RestrictionCard />
    </Screen>
  ) : (
    children
  );

/**
 * The screens behind this guard begin anew when the device is back: nothing that may happen only once belongs here. What is
 * being sent needs no device any more, and its user has to see what becomes of it.
 */
export function TradingDeviceConnectionGuard({ children }: GuardProps) {
  const isConnected = useSelector(selectIsDeviceConnected);
  const isBeingSent = useReviewOffer({ flow: 'trade' }) === 'leave';
  const close = useCloseTradingFlow();
  return isConnected || isBeingSent ? children : <DeviceConnectionGuardScreen onCancel={close} />;
}

/** This layout is for screens that need no device, the next one for those that sign. */
export const RestrictedLayout = ({ children }: GuardProps) => (
  <TradingRestrictedGuard>{children}</TradingRestrictedGuard>
);
export const DeviceLayout = ({ children }: GuardProps) => (
  <TradingRestrictedGuard>
    <TradingDeviceConnectionGuard>{children}</TradingDeviceConnectionGuard>
  </TradingRestrictedGuard>
);
