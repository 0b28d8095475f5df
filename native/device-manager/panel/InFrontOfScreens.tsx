import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { atom, useAtomValue, useSetAtom } from 'jotai';
import { type ReactNode, useContext, useEffect } from 'react';

const panelAtom = atom<ReactNode>(null);

/** Where the panel is drawn: above the tabs, below alerts and the lock. */
export const DeviceManagerHost = () => useAtomValue(panelAtom);

/** Draws its child at the host, which moves between screens as the header does that it came from. */
export function InFrontOfScreens({ children }: { children: ReactNode }) {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const setPanel = useSetAtom(panelAtom);
  useEffect(() => {
    setPanel(
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
      </NavigationContext>,
    );
    return () => setPanel(null);
  }, [setPanel, navigation, route, children]);
  return null;
}
