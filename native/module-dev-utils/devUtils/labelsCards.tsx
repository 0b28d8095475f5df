/*
 * Shows the state of label syncing: the relays with their connection status and the devices
 * registered with the quota manager. Both lists are read from the store and change with it; the
 * relay URL itself is handled by the imported card.
 */
import { useSelector } from '@velto-common/redux-utils';
import { selectVeltoSyncRelayConnectionStatuses } from '@velto-common/velto-sync';
import { Text, VStack } from '@velto-native/atoms';
import { VeltoSyncRelayUrlCard } from '@velto-native/velto-sync';
import { DevCard } from './DevCard';

/**
 * A small caption above its value; numbers are printed as they are, without a unit.
 */
const Fact = ({ label, value }: { label: string; value: string | number }) => (
  <VStack>
    <Text variant="body-xs" color="contentSecondary">
      {label}
    </Text>
    <Text variant="body-sm">{value}</Text>
  </VStack>
);

/**
 * An error is appended to the state, so state 'a' with error 'b' reads 'a: b'. The URL is the list
 * key and has to be unique.
 */
export function VeltoSyncRelaySettings() {
  const relays = useSelector(selectVeltoSyncRelayConnectionStatuses);
  return (
    <>
      <VeltoSyncRelayUrlCard />
      <DevCard title="Labels: relays" subtitle={relays.length ? undefined : 'None in use'}>
        {relays.map(({ url, state, errorMessage }) => (
          <Fact key={url} label={url} value={errorMessage ? `${state}: ${errorMessage}` : state} />
        ))}
      </DevCard>
    </>
  );
}

/**
 * With an empty list the subtitle says so, and the card stays visible.
 */
export function VeltoSyncQuotaManager() {
  const devices = useSelector((state) => state.veltoSyncQuotaManager.registeredDevices);
  return (
    <DevCard
      title="Labels: quota manager"
      subtitle={devices.length ? undefined : 'No registered devices'}
    >
      {devices.map(({ deviceId, totalStorageSize, unspentStorageSize }) => (
        <VStack key={deviceId} spacing="sp8">
          <Fact label="Device ID" value={deviceId} />
          <Fact label="Total Storage Size" value={totalStorageSize} />
          <Fact label="Unspent Storage Size" value={unspentStorageSize} />
        </VStack>
      ))}
    </DevCard>
  );
}
