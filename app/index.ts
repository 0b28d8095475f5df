import 'react-native-gesture-handler';
import './setUp/platform';
import './setUp/phoneFacts';
import './setUp/performanceConsent';
import './setUp/errorReporting';
import { markStartupJsBundleEvaluated } from '@velto-native/error-reporting';
import { registerRootComponent } from 'expo';
import { createVeltoNativeCompositionRoot } from './compositionRoot';

markStartupJsBundleEvaluated();
// Builds for developers show the components at "/kit", in place of the app.
if (
  process.env.EXPO_PUBLIC_BUILD_KIND !== 'production' &&
  globalThis.location?.pathname === '/kit'
) {
  import('@velto-native/module-dev-utils').then(({ startGallery }) => startGallery());
} else {
  const { app } = createVeltoNativeCompositionRoot();
  registerRootComponent(app());
}
