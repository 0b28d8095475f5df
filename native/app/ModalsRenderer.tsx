import { AlertRenderer, ToastRenderer } from '@velto-native/alerts';
import { KillswitchMessageScreen } from '@velto-native/banners';
import { BiometricsModalRenderer } from '@velto-native/biometrics';
import { useCloseAlertOnBack } from './useCloseAlertOnBack';

/** Above every screen. */
export function ModalsRenderer() {
  useCloseAlertOnBack();
  return (
    <>
      <AlertRenderer />
      <ToastRenderer />
    </>
  );
}

/** Later ones lie over earlier ones: nothing shows above the lock. */
export const Covers = () => (
  <>
    <KillswitchMessageScreen />
    <BiometricsModalRenderer />
  </>
);
