// What has to be said above the portfolio: one thing at a time.
import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { selectFailedNetworks } from '@velto-common/assets';
import { selectIsDeviceConnected, selectSelectedDevice } from '@velto-common/device';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { getNetwork } from '@velto-common/wallet-config';
import { isAccountFailed } from '@velto-common/wallet-utils';
import { BannerInline, VStack } from '@velto-native/atoms';
import { Translation, useIntl } from '@velto-native/intl';
import { useHomeActions } from '../homeActions';
import { VeltoSyncFirmwareUpdateAlert } from './VeltoSyncFirmwareUpdateAlert';

export const selectIsWalletEmpty = (state: RootState): boolean =>
  !selectHasRunningDiscovery(state) &&
  selectVisibleDeviceAccounts(state).every((account) => account.empty && !isAccountFailed(account));

function UnfinishedDiscovery() {
  const { formatList } = useIntl();
  const failed = useSelector(selectFailedNetworks);
  const isConnected = useSelector(selectIsDeviceConnected);
  const { findAccounts, connectDevice } = useHomeActions();
  return (
    <BannerInline
      intent="warning"
      testID="@home/discovery-failed"
      title={
        failed.length ? (
          <Translation
            id="moduleHome.discovery.failedCoins"
            values={{ coins: formatList(failed.map((symbol) => getNetwork(symbol).name)) }}
          />
        ) : (
          <Translation id="moduleHome.discovery.unfinished" />
        )
      }
      buttonLabel={
        <Translation
          id={isConnected ? 'moduleHome.actions.findAccounts' : 'moduleHome.actions.connectDevice'}
        />
      }
      onButtonPress={isConnected ? findAccounts : connectDevice}
    />
  );
}

/** A mistyped passphrase opens such a wallet, too. */
function EmptyPassphraseWallet() {
  const { openPassphraseWallet } = useHomeActions();
  return (
    <BannerInline
      intent="info"
      testID="@home/empty-passphrase-wallet"
      title={<Translation id="moduleHome.emptyPassphraseWallet.title" />}
      buttonLabel={<Translation id="moduleHome.emptyPassphraseWallet.button" />}
      onButtonPress={openPassphraseWallet}
    />
  );
}

const EmptyWallet = () => (
  <BannerInline
    intent="info"
    testID="@home/empty-wallet"
    title={<Translation id="moduleHome.emptyWallet" />}
  />
);

function Alert() {
  const isSearching = useSelector(selectHasRunningDiscovery);
  // Not the search's own outcome: the last one may have been for another wallet of the device.
  const isUnfinished = useSelector(selectSelectedDevice)?.discovered === false;
  const hasFailedAccounts = useSelector(selectFailedNetworks).length > 0;
  const isWalletEmpty = useSelector(selectIsWalletEmpty);
  const isPassphraseWallet = useSelector(selectSelectedDevice)?.useEmptyPassphrase === false;
  if (isSearching) return null;
  if (isUnfinished || hasFailedAccounts) return <UnfinishedDiscovery />;
  if (!isWalletEmpty) return null;
  return isPassphraseWallet ? <EmptyPassphraseWallet /> : <EmptyWallet />;
}

export const HomescreenAlerts = () => (
  <VStack paddingHorizontal="sp16" spacing="sp12">
    <Alert />
    <VeltoSyncFirmwareUpdateAlert />
  </VStack>
);
