import { Translation } from '@velto-native/intl';
import { DeadEndScreen } from './StartFailureScreen';

/** Without it an error while drawing leaves a blank screen. */
export const CrashScreen = () => (
  <DeadEndScreen
    title={<Translation id="appShell.crash.title" />}
    subtitle={<Translation id="appShell.crash.description" />}
  />
);
