import 'react-native-gesture-handler';
import './setUp/platform';
import './setUp/phoneFacts';
import './setUp/performanceConsent';
import './setUp/errorReporting';
import { markStartupJsBundleEvaluated } from '@velto-native/error-reporting';
import { registerRootComponent } from 'expo';
import { createVeltoNativeCompositionRoot } from './compositionRoot';

markStartupJsBundleEvaluated();
const { app } = createVeltoNativeCompositionRoot();
registerRootComponent(app());
