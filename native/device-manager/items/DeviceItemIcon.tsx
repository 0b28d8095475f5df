/*
 * Chooses the icon for a device entry: the Korvel logo while the portfolio tracker is all there is
 * and it is empty, otherwise a database icon for the tracker, a picture of the given model, or the
 * logo again.
 */
import type { DeviceModelInternal } from '@korvel/device-models';
import { selectHasOnlyEmptyPortfolioTracker } from '@velto-common/accounts';
import { PORTFOLIO_TRACKER_DEVICE_ID } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { DeviceModelIcon, Icon } from '@velto-native/icons';

type Props = { deviceId?: string | null; deviceModel?: DeviceModelInternal; iconSize?: number };

export function DeviceItemIcon({ deviceId, deviceModel, iconSize = 28 }: Props) {
  const isNothingThere = useSelector(selectHasOnlyEmptyPortfolioTracker);
  // The id is tested before the model, so the tracker keeps its own icon even if a model is passed
  // along.
  if (!isNothingThere && deviceId === PORTFOLIO_TRACKER_DEVICE_ID)
    return <Icon name="database" size={iconSize} />;
  if (!isNothingThere && deviceModel)
    return <DeviceModelIcon deviceModel={deviceModel} size={iconSize} />;
  return <Icon name="korvelLogo" size={iconSize} />;
}
