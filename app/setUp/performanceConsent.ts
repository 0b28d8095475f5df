import { setSentryPerformanceEnabledOnAppStart } from '@velto-native/error-reporting';
import { getPersistedSentryPerformanceConsent } from '@velto-native/storage';

// The start is measured before the encrypted settings can be read.
setSentryPerformanceEnabledOnAppStart(getPersistedSentryPerformanceConsent());
