import { atom, useAtomValue } from 'jotai';
import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Written by who draws the banners at the top of the app. */
export const isAnyBannerRenderedAtom = atom(false);

/** A banner at the top already keeps clear of the notch, so the screen below must not do it again. */
export function useBannerAwareSafeAreaInsets() {
  const insets = useSafeAreaInsets();
  const isAnyBannerRendered = useAtomValue(isAnyBannerRenderedAtom);
  return useMemo(
    () => (isAnyBannerRendered ? { ...insets, top: 0 } : insets),
    [insets, isAnyBannerRendered],
  );
}
