import { type RouteProp, useRoute } from '@react-navigation/native';
import { selectSelectedDevice } from '@velto-common/device';
import type { CompromisedDeviceCheck } from '@velto-common/firmware-authenticity';
import type { RootState } from '@velto-common/redux-utils';
import type { RootStackParamList, RootStackRoutes } from '@velto-native/navigation';
import { type ComponentType, useMemo } from 'react';
import { useStore } from 'react-redux';
import { AlarmedDeviceContext } from './alarmedDevice';
import {
  DeviceAuthenticityCheckFailModalContent,
  DeviceIdCheckFailModalContent,
  DeviceInvariabilityCheckFailModalContent,
  DiscoveryEntropyCheckFailModalContent,
  EntropyCheckFailModalContent,
  FirmwareAuthenticityCheckFailModalContent,
} from './contents';

const contents: Record<CompromisedDeviceCheck, ComponentType> = {
  'device-id': DeviceIdCheckFailModalContent,
  'device-invariability': DeviceInvariabilityCheckFailModalContent,
  'firmware-authenticity': FirmwareAuthenticityCheckFailModalContent,
  'device-authenticity': DeviceAuthenticityCheckFailModalContent,
  entropy: EntropyCheckFailModalContent,
  'entropy-discovery': DiscoveryEntropyCheckFailModalContent,
};

type Route = RouteProp<RootStackParamList, RootStackRoutes.DeviceCompromisedModal>;

export function DeviceCompromisedModalScreen() {
  const { params } = useRoute<Route>();
  const { getState } = useStore<RootState>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each alarm is about the device that raised it
  const device = useMemo(() => selectSelectedDevice(getState()), [params]);
  const Content = contents[params.failedCheck];
  return (
    <AlarmedDeviceContext value={device}>
      <Content />
    </AlarmedDeviceContext>
  );
}
