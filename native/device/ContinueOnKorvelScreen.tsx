import { DeviceInteractionScreenWrapper } from './DeviceInteractionScreenWrapper';
import { ContinueOnKorvelScreenContent } from './screenContents';

/** Stands in front of the user while the device waits for a confirmation. */
export const ContinueOnKorvelScreen = () => (
  <DeviceInteractionScreenWrapper>
    <ContinueOnKorvelScreenContent />
  </DeviceInteractionScreenWrapper>
);
