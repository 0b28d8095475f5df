import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

/** A browser only lays the open tab over the others: the keyboard went through all that lies below. */
export function TabLayout({ children }: { children: ReactNode }) {
  const view = useRef<View>(null);
  const isOpen = useIsFocused();
  useLayoutEffect(() => {
    (view.current as View & HTMLElement).inert = !isOpen;
  }, [isOpen]);
  return (
    <View ref={view} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
