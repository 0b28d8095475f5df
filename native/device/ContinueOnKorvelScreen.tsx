import { useInterceptNativeNavigation } from '@velto-native/navigation';
import { DeviceInteractionScreenWrapper } from './DeviceInteractionScreenWrapper';
import { ContinueOnKorvelScreenContent } from './screenContents';

/** Stands in front of the user while the device waits for a confirmation. */
export function ContinueOnKorvelScreen() {
  useInterceptNativeNavigation();
  return (
    <DeviceInteractionScreenWrapper>
      <ContinueOnKorvelScreenContent />
    </DeviceInteractionScreenWrapper>
  );
}
