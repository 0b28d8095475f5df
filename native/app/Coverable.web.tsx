/*
 * Covers its children on the web by making the wrapping element inert, which shuts out pointer,
 * focus and screen readers before the next paint.
 */
import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { Coverable as PhoneCoverable } from './Coverable';

export function Coverable({ isCovered, children }: ComponentProps<typeof PhoneCoverable>) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    (view.current as View & HTMLElement).inert = isCovered;
  }, [isCovered]);
  return (
    <View ref={view} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
