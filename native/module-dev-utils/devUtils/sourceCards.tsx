// Where the app sends and fetches things.

import { useNavigation } from '@react-navigation/native';
import { analyticsActions } from '@velto-common/analytics';
import { firmwareActions, selectFirmwareChannel } from '@velto-common/firmware-authenticity';
import {
  initMessageSystemThunk,
  messageSystemActions,
  selectMessageSystemConfigSource,
} from '@velto-common/message-system';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { useAlert, useToast } from '@velto-native/alerts';
import { injectNativeAnalytics } from '@velto-native/analytics';
import { Button, ButtonPair, Select } from '@velto-native/atoms';
import { Form, TextInputField, useForm, yup } from '@velto-native/forms';
import { RootStackRoutes, SettingsStackRoutes } from '@velto-native/navigation';
import { reloadAppAsync } from 'expo';
import { DevCard } from './DevCard';

/**
 * An empty string passes defined(), whereas required() would refuse it. Saving an empty field has
 * to work, as that is how the default URL is restored.
 */
const analyticsSchema = yup.object({ analyticsUrl: yup.string().defined() });

/**
 * The custom URL is kept in two places, the store and the running analytics service, and a save
 * updates both.
 */
export function AnalyticsLogging() {
  const dispatch = useDispatch();
  const { showToast } = useToast();
  const { analytics } = useServices(injectNativeAnalytics);
  // An input needs a string, so a missing custom URL becomes an empty field.
  const customUrl = useSelector((state) => state.analytics.customUrl ?? '');
  const form = useForm({
    defaultValues: { analyticsUrl: customUrl },
    validation: analyticsSchema,
  });
  const save = form.handleSubmit(({ analyticsUrl }) => {
    // Trimmed first, so a field of three spaces counts as empty: url is '', both calls below get
    // undefined, and the toast tells of a reset.
    const url = analyticsUrl.trim();
    dispatch(analyticsActions.setCustomAnalyticsUrl(url || undefined));
    analytics.setUrl(url || undefined);
    // Puts the trimmed text into the field, so that it shows what was stored.
    form.reset({ analyticsUrl: url });
    showToast({
      intent: 'brand',
      message: url ? 'Analytics URL updated' : 'Analytics URL reset to default',
    });
  });
  return (
    <DevCard title="Analytics">
      <Form form={form}>
        <TextInputField
          name="analyticsUrl"
          label="Log URL"
          autoCapitalize="none"
          testID="@dev-utils/analytics-url"
        />
      </Form>
      <Button onPress={save} testID="@dev-utils/analytics-save">
        Save
      </Button>
    </DevCard>
  );
}

/**
 * The const assertion keeps 'remote' and 'local' as literal types for the action that sets the
 * source.
 */
const sources = [
  { label: 'Remote', value: 'remote' },
  { label: 'Local', value: 'local' },
] as const;

export function MessageSystemCard() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  // Limited to the two message system screens by its type. It returns the press handler, so
  // calling it while rendering does not navigate.
  const open =
    (
      screen:
        | SettingsStackRoutes.SettingsMessageSystemManager
        | SettingsStackRoutes.SettingsMessageSystemExperiments,
    ) =>
    () =>
      navigation.navigate(RootStackRoutes.SettingsScreenStack, { screen });
  return (
    <DevCard title="Message system">
      <Select
        title="Environment"
        items={sources}
        value={useSelector(selectMessageSystemConfigSource)}
        onSelectItem={(source) => {
          // The source has to be in the store before the thunk below starts, or the message system
          // would be set up while the former source is still selected.
          dispatch(messageSystemActions.setConfigSource(source));
          dispatch(initMessageSystemThunk());
        }}
        testID="@dev-utils/message-system-source"
      />
      <ButtonPair>
        <Button
          intent="neutral"
          priority="secondary"
          onPress={open(SettingsStackRoutes.SettingsMessageSystemManager)}
          testID="@dev-utils/messages"
        >
          Messages
        </Button>
        <Button
          intent="neutral"
          priority="secondary"
          onPress={open(SettingsStackRoutes.SettingsMessageSystemExperiments)}
          testID="@dev-utils/experiments"
        >
          Experiments
        </Button>
      </ButtonPair>
    </DevCard>
  );
}

/**
 * The values are the channel names as they go into the store; the labels are for display only.
 */
const channels = [
  { label: 'Production', value: 'production' },
  { label: 'Production Early Access', value: 'production-early-access' },
  { label: 'Test Unsigned', value: 'test-unsigned' },
  { label: 'Test Unsigned Stable', value: 'test-unsigned-stable' },
  { label: 'Test Unsigned Nightly', value: 'test-unsigned-nightly' },
  { label: 'Test Signed', value: 'test-signed' },
];

/** Builds for users keep to released firmware, whatever is chosen here. */
export function FirmwareSourceCard() {
  // The channel is read back from the store, so the Select shows the choice even before a restart.
  const dispatch = useDispatch();
  const { showAlert } = useAlert();
  const choose = (channel: string) => {
    // Stored before the question is asked. Cancel therefore skips the restart but does not undo
    // the choice.
    dispatch(firmwareActions.setFirmwareChannel(channel));
    showAlert({
      title: 'Restart the app to apply the change?',
      primaryButtonTitle: 'Restart',
      // Reloads the app's JavaScript. The wrapping function keeps arguments of the press from
      // being taken for the optional reload reason.
      onPressPrimaryButton: () => reloadAppAsync(),
      secondaryButtonTitle: 'Cancel',
    });
  };
  return (
    <DevCard title="Firmware Source">
      <Select
        title="Channel"
        items={channels}
        value={useSelector(selectFirmwareChannel)}
        onSelectItem={choose}
        testID="@dev-utils/firmware-channel"
      />
    </DevCard>
  );
}
