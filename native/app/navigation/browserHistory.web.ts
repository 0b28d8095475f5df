import type { LinkingOptions, NavigationContainerRef } from '@react-navigation/native';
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

/**
 * Browsers remember each screen that was shown. Going back from a payment that was made would open its form again, empty:
 * where a flow has given way to another screen, going back closes that one instead, as on a phone.
 */
export function keepFlowsClosed(container: NavigationContainerRef<RootStackParamList>): void {
  const { resetRoot } = container;
  container.resetRoot = (earlier) => {
    const shown = (container.getRootState()?.routes ?? []).map(({ key }) => key);
    const remembered = earlier?.routes.map(({ key }) => key) ?? [];
    const hasParted =
      remembered.some((key) => key && !shown.includes(key)) &&
      shown.some((key) => !remembered.includes(key));
    if (hasParted && container.canGoBack()) container.goBack();
    else resetRoot(earlier);
  };
}
