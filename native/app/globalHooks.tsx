import { IsNavigationReadyContext } from '@velto-native/navigation';
import { type ReactNode, useContext } from 'react';
import { usePart } from './partsContext';

function GlobalHooks() {
  usePart('useGlobalHooks')();
  return null;
}

/** What goes on whatever screen is shown starts when the app can navigate. */
export const NavigatorLayoutWithGlobalHooks = ({ children }: { children: ReactNode }) => (
  <>
    {useContext(IsNavigationReadyContext) && <GlobalHooks />}
    {children}
  </>
);
