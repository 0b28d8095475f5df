import type { LinkingOptions, NavigationContainerRef } from '@react-navigation/native';
import type { RootStackParamList } from '@velto-native/navigation';

/** A phone has no history of its own: its back button asks the screens. */
export const browserHistory: LinkingOptions<RootStackParamList> | undefined = undefined;

export const keepFlowsClosed = (_: NavigationContainerRef<RootStackParamList>): void => {};
