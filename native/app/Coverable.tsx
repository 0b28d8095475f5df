import { type ReactNode, useEffect } from 'react';
import { Keyboard, View } from 'react-native';

type CoverableProps = { isCovered: boolean; children?: ReactNode };

/** What lies under a cover is out of reach for fingers, keyboards and screen readers. */
export function Coverable({ isCovered, children }: CoverableProps) {
  useEffect(() => {
    if (isCovered) Keyboard.dismiss();
  }, [isCovered]);
  return (
    <View aria-hidden={isCovered} pointerEvents={isCovered ? 'none' : 'auto'} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
