import { StackActions, useNavigation } from '@react-navigation/native';
import { selectSelectedDevice } from '@velto-common/device';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { VStack } from '@velto-native/atoms';
import { useAskDevice } from '@velto-native/device';
import {
  DeviceConnectionGuardScreen,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import { Form, FormSubmitButton, TextInputField, useForm } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  createNativeStackNavigator,
  DeviceSettingsStackRoutes,
  DynamicScreenHeader,
  LoadingSuccessScreen,
  DeviceNameStackRoutes as Routes,
  Screen,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { useMemo } from 'react';
import { useTellOutcome } from '../flows/DeviceFlowNavigator';
import { DeviceQuestionScreen } from '../flows/DeviceQuestionScreen';
import { deviceNameFormValidationSchema } from './deviceName';

/** As many as fit the device's display. */
const MOST_LETTERS = 16;

function DeviceNameScreen() {
  const navigation = useNavigation();
  const { translate } = useTranslate();
  const { analytics } = useServices(injectNativeAnalytics);
  const askDevice = useAskDevice();
  const tellOutcome = useTellOutcome();
  const label = useSelector(selectSelectedDevice)?.label ?? '';
  const validation = useMemo(() => deviceNameFormValidationSchema(translate), [translate]);
  const form = useForm({ defaultValues: { deviceName: label }, validation });
  const submit = form.handleSubmit(async ({ deviceName = '' }) => {
    navigation.dispatch(StackActions.push(Routes.ContinueOnKorvel));
    const answer = await askDevice((connect, device) =>
      connect.applySettings({ device, label: deviceName.trim() }),
    );
    if (answer.outcome === 'success') {
      analytics.report({ type: events.settingsDeviceChangeLabelEvent.name });
      navigation.dispatch(StackActions.replace(Routes.DeviceNameLoadingScreen));
      return;
    }
    navigation.dispatch(StackActions.popTo(Routes.DeviceName));
    tellOutcome(answer);
  });
  return (
    <Form form={form}>
      <Screen
        header={
          <DynamicScreenHeader
            title={<Translation id="moduleDeviceSettings.changeDeviceName.title" />}
            subtitle={<Translation id="moduleDeviceSettings.changeDeviceName.subtitle" />}
          />
        }
        footer={
          <FormSubmitButton
            isVisible
            isFullWidth
            // A second press would have the device ask again, once it is done.
            isDisabled={form.formState.isSubmitting}
            onPress={submit}
            testID="@device-name/save"
          >
            <Translation id="moduleDeviceSettings.changeDeviceName.saveButton" />
          </FormSubmitButton>
        }
      >
        <VStack>
          <TextInputField
            name="deviceName"
            label={translate('moduleDeviceSettings.changeDeviceName.label')}
            maxLength={MOST_LETTERS}
            autoFocus
            testID="@device-name/input"
          />
        </VStack>
      </Screen>
    </Form>
  );
}

function DeviceNameLoadingScreen() {
  const navigation = useNavigation();
  return (
    <LoadingSuccessScreen
      title={<Translation id="moduleDeviceSettings.changeDeviceName.loadingSuccessScreen.title" />}
      onFinish={() =>
        navigation.dispatch(StackActions.popTo(DeviceSettingsStackRoutes.DeviceSettings))
      }
    />
  );
}

const Stack = createNativeStackNavigator();

export function DeviceNameStackNavigator() {
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard();
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible && (
        <Stack.Screen name={Routes.DeviceConnectionGuard}>
          {() => <DeviceConnectionGuardScreen />}
        </Stack.Screen>
      )}
      <Stack.Screen name={Routes.DeviceName} component={DeviceNameScreen} />
      <Stack.Screen name={Routes.ContinueOnKorvel} component={DeviceQuestionScreen} />
      <Stack.Screen name={Routes.DeviceNameLoadingScreen} component={DeviceNameLoadingScreen} />
    </Stack.Navigator>
  );
}
