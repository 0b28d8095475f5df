import {
  selectDeviceModelById,
  selectIsDeviceConnected,
  selectIsPortfolioTrackerDevice,
  selectSelectedDevice,
} from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { BannerInline, Box, type BoxProps } from '@velto-native/atoms';
import { deviceModelToIconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { selectShouldRediscover } from './discoverySelectors';

/** For a wallet that is looked at without its device. */
export function AccountsRediscoveryNeededWarning(props: BoxProps) {
  const device = useSelector(selectSelectedDevice);
  const isConnected = useSelector(selectIsDeviceConnected);
  const model = useSelector((state) => selectDeviceModelById(state, device?.id ?? ''));
  const isPortfolioTracker = useSelector(selectIsPortfolioTrackerDevice);
  const shouldRediscover = useSelector((state) => selectShouldRediscover(state, device));

  if (!shouldRediscover || !model || isConnected || isPortfolioTracker) return null;
  return (
    <Box {...props}>
      <BannerInline
        intent="warning"
        title={<Translation id="assets.rediscoveryNeeded" />}
        iconName={deviceModelToIconName[model]}
      />
    </Box>
  );
}
