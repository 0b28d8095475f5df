import { selectIsDeviceConnected } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useSelector } from '@velto-common/redux-utils';
import { Box, CenteredTitleHeader, Loader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useEffect, useState } from 'react';

/** A search that has not begun by then never will. */
const BEGINS_WITHIN_MS = 5000;

/** Whether a search may still find an account that isn't known. */
function useIsAccountComing(): boolean {
  const isConnected = useSelector(selectIsDeviceConnected);
  const isSearching = useSelector(selectHasRunningDiscovery);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isConnected) return;
    setIsLate(false);
    const timer = setTimeout(() => setIsLate(true), BEGINS_WITHIN_MS);
    return () => clearTimeout(timer);
  }, [isConnected]);
  return isConnected && (isSearching || !isLate);
}

/**
 * Fills a screen whose account isn't known. An ejected wallet takes its accounts along, and no search brings them back
 * before its own device is there: the one that is connected may be another.
 */
export function MissingAccount({ testID }: { testID?: string }) {
  const isComing = useIsAccountComing();
  return (
    <Box flex={1} alignItems="center" justifyContent="center" testID={testID}>
      {isComing ? (
        <Loader title={<Translation id="moduleAccounts.accountDetail.loading" />} />
      ) : (
        <CenteredTitleHeader
          title={<Translation id="earn.walletGone.title" />}
          subtitle={<Translation id="accounts.missing" />}
        />
      )}
    </Box>
  );
}
