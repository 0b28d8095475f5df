import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator as createStack } from '@react-navigation/native-stack';
import { type ComponentProps, type ReactNode, useLayoutEffect, useState } from 'react';

/** The screens come a moment after their navigator, within the same frame. */
function AfterNavigator({ children }: { children: ReactNode }) {
  const [isNavigatorReady, setIsNavigatorReady] = useState(false);
  useLayoutEffect(() => setIsNavigatorReady(true), []);
  return isNavigatorReady && children;
}

/**
 * A stack whose first screen may lead on at once. The library's own writes down where it begins after its
 * screens have come up, and whatever they had decided by then was lost.
 */
export const createNativeStackNavigator = (<Params extends ParamListBase>() => {
  const Stack = createStack<Params>();
  // biome-ignore lint/correctness/noComponentHookFactories: once for each stack, when its module is loaded
  const Navigator = ({ screenLayout, ...props }: ComponentProps<typeof Stack.Navigator>) => (
    <Stack.Navigator
      {...props}
      screenLayout={(layout) => (
        <AfterNavigator>{screenLayout ? screenLayout(layout) : layout.children}</AfterNavigator>
      )}
    />
  );
  return { ...Stack, Navigator };
}) as typeof createStack;
