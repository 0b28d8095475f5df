import { AlertRenderer, ToastRenderer } from '@velto-native/alerts';
import { KillswitchMessageScreen } from '@velto-native/banners';
import type { AppParts } from './parts';

/** Later ones lie over earlier ones: nothing shows above the lock. */
export const ModalsRenderer = ({
  BiometricsModalRenderer,
}: Pick<AppParts, 'BiometricsModalRenderer'>) => (
  <>
    <KillswitchMessageScreen />
    <AlertRenderer />
    <ToastRenderer />
    <BiometricsModalRenderer />
  </>
);
