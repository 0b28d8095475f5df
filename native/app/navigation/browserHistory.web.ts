import type { LinkingOptions } from '@react-navigation/native';
import type { RootStackParamList } from '@velto-native/navigation';

/**
 * Lets the browser's back and forward move between screens. The address stays the same: routes name
 * accounts by their extended keys, and those have no business in a browser's history.
 */
export const browserHistory: LinkingOptions<RootStackParamList> | undefined = {
  prefixes: [],
  getPathFromState: () => '/',
  getStateFromPath: () => undefined,
};
