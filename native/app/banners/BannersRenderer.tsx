import { isAnyBannerRenderedAtom } from '@velto-native/atoms';
import { useSetAtom } from 'jotai';
import { useLayoutEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { usePart } from '../partsContext';
import { OfflineBanner, useIsOfflineBannerVisible } from './offline';

/** The banners over the whole app. The first that shows keeps clear of the notch, for all below it. */
export function BannersRenderer() {
  const { top } = useSafeAreaInsets();
  const deviceDanger = usePart('deviceDangerBanner');
  const message = usePart('messageSystemBanner');
  const isOffline = useIsOfflineBannerVisible();
  const isInDanger = deviceDanger.useIsVisible();
  const isMessage = message.useIsVisible();
  const isAnyVisible = isOffline || isInDanger || isMessage;
  const setIsAnyBannerRendered = useSetAtom(isAnyBannerRenderedAtom);
  useLayoutEffect(
    () => setIsAnyBannerRendered(isAnyVisible),
    [setIsAnyBannerRendered, isAnyVisible],
  );
  return (
    <>
      <OfflineBanner topSafeAreaInset={top} />
      <deviceDanger.Component topSafeAreaInset={isOffline ? 0 : top} />
      <message.Component topSafeAreaInset={isOffline || isInDanger ? 0 : top} />
    </>
  );
}
