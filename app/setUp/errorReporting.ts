import { initSentry } from '@velto-native/error-reporting';

initSentry();
