/*
 * Shows the promo banners that are due as pages of a horizontal carousel, with dots below if there
 * is more than one. The selector supplies the list, DueBannerContent picks the component for each
 * entry, and the scroll position decides which dot is active. The page width comes from the layout
 * of the scroll view.
 */
import { useSelector } from '@velto-common/redux-utils';
import { VStack } from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { CarouselDots } from './CarouselDots';
import {
  DefiYieldPromoBanner,
  EthVaultPromoBanner,
  HolidayPromoBanner,
  KorvelZenta7PromoBanner,
  NoDevicePromoBanner,
  TradingExperiencePromoBanner,
} from './dashboardBanners';
import { type DueBanner, selectDueBanners } from './dueBanners';

/**
 * The names tested here are the fixed banners. What is left after them is a holiday banner's id,
 * which is passed on to find its message and picture.
 */
function DueBannerContent({ banner }: { banner: DueBanner }) {
  if (banner === 'noDevice') return <NoDevicePromoBanner />;
  if (banner === 'zn7') return <KorvelZenta7PromoBanner />;
  if (banner === 'ethVault') return <EthVaultPromoBanner />;
  if (banner === 'defiYield') return <DefiYieldPromoBanner />;
  if (banner === 'tradingExperience') return <TradingExperiencePromoBanner />;
  return <HolidayPromoBanner id={banner} />;
}

type PromoBannersProps = {
  /** Moves closer to what stands above and below. */
  hasNegativeVerticalMargin?: boolean;
  /** For places without margins of their own. */
  hasHorizontalMargin?: boolean;
};

/** The banners that are due, a page each. */
export function PromoBanners({
  hasNegativeVerticalMargin = false,
  hasHorizontalMargin = false,
}: PromoBannersProps) {
  const { spacings } = useNativeStyles().utils;
  const banners = useSelector(selectDueBanners);
  const [width, setWidth] = useState(0);
  const [activeIndex, setActiveIndex] = useState(0);
  // All hooks stand above this line, so the list may become empty and fill again between renders.
  if (!banners.length) return null;
  // Rounds to the nearest page: with a width of 360, an offset of 170 is still page 0 and 200 is
  // page 1. Before the first layout the width is 0, and dividing by 1 avoids a NaN.
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActiveIndex(Math.round(nativeEvent.contentOffset.x / (width || 1)));
  // Pages must be exactly as wide as the scroll view, or paging would stop between two of them.
  // The index is capped because closing a banner shortens the list: index 2 becomes 1 once two
  // banners are left.
  return (
    <VStack
      spacing="sp8"
      style={{
        marginHorizontal: hasHorizontalMargin ? spacings.sp16 : 0,
        marginVertical: hasNegativeVerticalMargin ? -spacings.sp8 : 0,
      }}
    >
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={onScroll}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        {banners.map((banner) => (
          <View key={banner} style={{ width: width || '100%' }}>
            <DueBannerContent banner={banner} />
          </View>
        ))}
      </ScrollView>
      {banners.length > 1 && (
        <CarouselDots
          count={banners.length}
          activeIndex={Math.min(activeIndex, banners.length - 1)}
        />
      )}
    </VStack>
  );
}
