import { getVeltoVersion, isWeb, providePhoneFacts } from '@korvel/env-utils';
import { Dimensions, Platform } from 'react-native';

if (!isWeb())
  providePhoneFacts({
    osVersion: String(Platform.Version),
    userAgent: `Velto/${getVeltoVersion()} (${Platform.OS} ${Platform.Version})`,
    getWindowSize: () => Dimensions.get('window'),
  });
