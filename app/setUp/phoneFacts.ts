import { getVeltoVersion, isWeb, providePhoneFacts } from '@korvel/env-utils';
import { osVersion } from 'expo-device';
import { Dimensions, Platform } from 'react-native';

if (!isWeb())
  providePhoneFacts({
    // The one that users and the maker know: the platform itself tells Android's interface level.
    osVersion: osVersion ?? '',
    userAgent: `Velto/${getVeltoVersion()} (${Platform.OS} ${osVersion})`,
    getWindowSize: () => Dimensions.get('window'),
  });
