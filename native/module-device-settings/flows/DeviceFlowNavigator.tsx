import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useAlert } from '@velto-native/alerts';
import { type DeviceAnswer, useFlowDevice } from '@velto-native/device';
import {
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import { Translation } from '@velto-native/intl';
import { createNativeStackNavigator, stackNavigationOptionsConfig } from '@velto-native/navigation';
import { type ComponentType, useCallback, useRef } from 'react';
import { DeviceQuestionScreen } from './DeviceQuestionScreen';

/** Leaves the flow, unless its user has done so already. */
export function useLeaveFlow(): () => void {
  const navigation = useNavigation();
  return useCallback(() => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  }, [navigation]);
}

/** Says why nothing has changed. Who has said no himself needs no message. */
export function useTellOutcome() {
  const { showAlert } = useAlert();
  return useCallback(
    ({ outcome }: Pick<DeviceAnswer, 'outcome'>) => {
      if (outcome === 'success' || outcome === 'cancelled') return;
      showAlert({
        pictogramVariant: 'critical',
        title: <Translation id={`moduleDeviceSettings.outcome.${outcome}.title`} />,
        description: <Translation id={`moduleDeviceSettings.outcome.${outcome}.description`} />,
        primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
        primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
        testID: `@device-settings/outcome/${outcome}`,
      });
    },
    [showAlert],
  );
}

/** Once for each visit, as soon as the device is there. */
export function useActOnceReady(isReady: boolean, act: () => unknown): void {
  const hasStarted = useRef(false);
  const latest = useRef(act);
  latest.current = act;
  useFocusEffect(
    useCallback(() => {
      if (!isReady || hasStarted.current) return;
      hasStarted.current = true;
      latest.current();
    }, [isReady]),
  );
}

const Stack = createNativeStackNavigator();

type Props = {
  questionRoute: string;
  /** Asks the device. Whoever asks leaves the stack when there is an answer. */
  onReady?: () => unknown;
  /** Takes the place of the question, for an answer that is to be read. */
  Result?: ComponentType;
};

/**
 * A stack that asks the device for one thing: first for the device itself, if it isn't there, then the
 * question that its display shows.
 */
export function DeviceFlowNavigator({ questionRoute, onReady, Result }: Props) {
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard();
  const isHere = useFlowDevice().status === 'here';
  useActOnceReady(isHere && !isDeviceConnectionGuardVisible, () => onReady?.());
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible && (
        <Stack.Screen name="DeviceConnectionGuard">
          {() => <DeviceConnectionGuardScreen />}
        </Stack.Screen>
      )}
      {Result ? (
        <Stack.Screen name="Result" component={Result} />
      ) : (
        <Stack.Screen name={questionRoute} component={DeviceQuestionScreen} />
      )}
    </Stack.Navigator>
  );
}
