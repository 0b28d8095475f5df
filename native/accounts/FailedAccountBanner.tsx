import { selectIsDeviceConnected, selectSelectedDevice } from '@velto-common/device';
import { selectHasRunningDiscovery, startDiscoveryThunk } from '@velto-common/discovery';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { BannerInline } from '@velto-native/atoms';
import { useConnectDeviceHandler } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';

/** Stands in place of an account that the search could not read. The next one may: a server was at fault. */
export function FailedAccountBanner({
  title = <Translation id="moduleAccounts.accountDetail.failed" />,
}: {
  title?: ReactNode;
}) {
  const dispatch = useDispatch();
  const device = useSelector(selectSelectedDevice);
  const isConnected = useSelector(selectIsDeviceConnected);
  const isSearching = useSelector(selectHasRunningDiscovery);
  const { onConnectDevicePress } = useConnectDeviceHandler();
  const search = () => {
    if (device) dispatch(startDiscoveryThunk({ device, trigger: 'device-connect' }));
  };
  return (
    <BannerInline
      intent="warning"
      title={title}
      buttonLabel={
        <Translation
          id={isConnected ? 'generic.buttons.tryAgain' : 'moduleHome.actions.connectDevice'}
        />
      }
      buttonProps={{ isLoading: isSearching, isDisabled: isSearching }}
      onButtonPress={isConnected ? search : onConnectDevicePress}
      testID="@accounts/failed"
    />
  );
}
