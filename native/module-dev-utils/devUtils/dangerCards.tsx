/*
 * Offers debugging aids and the actions that delete data. The toggles read their current value
 * from the debug view or the store and flip it there, and the rendering and translation toggles
 * need a develop or debug environment. Wiping runs in a strict order: sync off, labels deleted,
 * storage cleared.
 */
import { persistentDeviceDataActions } from '@velto-common/device';
import { type Services, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { Button, useDebugView } from '@velto-native/atoms';
import { isDevelopOrDebugEnv } from '@velto-native/config';
import { captureSentryException } from '@velto-native/error-reporting';
import {
  selectAreDebugTranslationKeysDisplayed,
  setAreDebugTranslationKeysDisplayed,
} from '@velto-native/intl';
import { deleteAllLabels } from '@velto-native/label-storage';
import { clearStorage, injectGetMMKVStorage } from '@velto-native/storage';
import { DevCard, DevCheckBoxListItem } from './DevCard';
import { showNativeAlert } from './nativeAlert';

function RenderingUtils() {
  const view = useDebugView();
  return (
    <>
      <DevCheckBoxListItem
        title="Flash on rerender"
        isChecked={view.isFlashOnRerenderEnabled}
        onPress={view.toggleFlashOnRerender}
      />
      <DevCheckBoxListItem
        title="Show rerender count"
        isChecked={view.isRerenderCountEnabled}
        onPress={view.toggleRerenderCount}
      />
    </>
  );
}

/**
 * The new value is the opposite of the one rendered, so the box and the store move together.
 */
function TranslationUtils() {
  const dispatch = useDispatch();
  const areDisplayed = useSelector(selectAreDebugTranslationKeysDisplayed);
  return (
    <DevCheckBoxListItem
      title="Show translation IDs"
      isChecked={areDisplayed}
      onPress={() => dispatch(setAreDebugTranslationKeysDisplayed(!areDisplayed))}
    />
  );
}

/**
 * The error is handed to the reporter rather than thrown, so the app carries on. The time in the
 * message tells one test from another and lets the alert be matched with its report.
 */
function throwTestError() {
  const message = `Sentry test error - ${Date.now()}`;
  captureSentryException(new Error(message));
  showNativeAlert('Sentry error thrown', message);
}

export const DebuggingCard = () => (
  <DevCard title="Debugging">
    {isDevelopOrDebugEnv() && (
      <>
        <RenderingUtils />
        <TranslationUtils />
      </>
    )}
    <Button onPress={throwTestError}>Throw Sentry error</Button>
  </DevCard>
);

/**
 * Picks just the one function out of the services, for useServices below.
 */
const injectTurnOffVeltoSync = ({ veltoSync: { turnOffVeltoSync } }: Services) => ({
  turnOffVeltoSync,
});

export function DangerZoneCard() {
  const dispatch = useDispatch();
  const { getMMKVStorage } = useServices(injectGetMMKVStorage);
  const { turnOffVeltoSync } = useServices(injectTurnOffVeltoSync);
  // If turning sync off fails, the wipe ends there with labels and storage untouched.
  const wipe = async () => {
    // An open file of labels can't be deleted.
    await turnOffVeltoSync();
    // A failure here is reported and then passed over, so the storage is still cleared.
    await deleteAllLabels().catch(captureSentryException);
    await clearStorage({ mmkvInstance: await getMMKVStorage() });
  };
  return (
    <DevCard title="Danger Zone">
      <Button intent="critical" onPress={wipe} testID="@dev-utils/wipe">
        💥 Wipe all data
      </Button>
      <Button
        intent="critical"
        onPress={() => dispatch(persistentDeviceDataActions.clearDevicePersistentData())}
      >
        Clear app's device persistent data
      </Button>
    </DevCard>
  );
}
