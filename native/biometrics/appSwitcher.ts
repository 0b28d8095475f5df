import {
  allowScreenCaptureAsync,
  disableAppSwitcherProtectionAsync,
  enableAppSwitcherProtectionAsync,
  preventScreenCaptureAsync,
} from 'expo-screen-capture';
import { Platform } from 'react-native';

// The library also listens for screenshots from the start on. Android 14 ends an app that does so without
// DETECT_SCREEN_CAPTURE: app.json may not block that permission.
const KEY = 'lock';

/**
 * The phone may take its picture of the app before the lock covers it, so the phone itself has to leave it
 * out. On Android that forbids screenshots as well.
 */
export async function hideInAppSwitcher(isHidden: boolean): Promise<void> {
  if (Platform.OS === 'android')
    await (isHidden ? preventScreenCaptureAsync(KEY) : allowScreenCaptureAsync(KEY));
  else await (isHidden ? enableAppSwitcherProtectionAsync(1) : disableAppSwitcherProtectionAsync());
}
