import { selectIsDeviceConnected } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { Box, CenteredTitleHeader, Loader } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';

/**
 * Fills a screen whose account isn't known: a search may still find it. An ejected wallet takes its accounts along, and
 * no search goes on before its device is back.
 */
export function MissingAccount({ testID }: { testID?: string }) {
  const isComing = useSelector(selectIsDeviceConnected);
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
