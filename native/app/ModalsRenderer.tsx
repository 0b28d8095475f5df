import { AlertRenderer, ToastRenderer } from '@velto-native/alerts';
import type { AppParts } from './parts';

/** Later ones lie over earlier ones: nothing shows above the lock. */
export const ModalsRenderer = ({
  BiometricsModalRenderer,
}: Pick<AppParts, 'BiometricsModalRenderer'>) => (
  <>
    <AlertRenderer />
    <ToastRenderer />
    <BiometricsModalRenderer />
  </>
);
