import { AnimatedView, Box, TitleHeader } from '@velto-native/atoms';
import { type ReactNode, useRef, useState } from 'react';
import { View } from 'react-native';
import { type DynamicScreenHeaderProps, isScreenHeaderPropDynamic } from './ScreenHeader';

/** By default the small title appears when so much of the large one is gone. */
const SCROLL_THRESHOLD = 0.6;

function LargeTitle({
  title,
  subtitle,
  expandedContent,
  marginTop,
  contentEnteringAnimation,
  contentLayoutAnimation,
}: DynamicScreenHeaderProps) {
  return (
    <AnimatedView
      entering={contentEnteringAnimation}
      layout={contentLayoutAnimation}
      style={{ marginTop }}
    >
      {expandedContent ?? (
        <Box paddingBottom="sp24">
          <TitleHeader title={title} subtitle={subtitle} titleVariant="headline-md" />
        </Box>
      )}
    </AnimatedView>
  );
}

/** The large title of some headers scrolls with the page, until the small one takes its place. */
export function useLargeTitle(header: ReactNode, isScrollable: boolean) {
  const height = useRef(0);
  const [isScrolledAway, setIsScrolledAway] = useState(false);
  const dynamic = isScreenHeaderPropDynamic(header) ? header.props : undefined;
  const { scrollThreshold = SCROLL_THRESHOLD } = dynamic ?? {};
  return {
    largeTitle: isScrollable && dynamic && !dynamic.isCompactOnly && (
      <View
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height;
        }}
      >
        <LargeTitle {...dynamic} />
      </View>
    ),
    isScrolledAway: isScrolledAway || !isScrollable,
    noteScroll: (y: number) => {
      if (dynamic) setIsScrolledAway(y > 0 && y >= height.current * scrollThreshold);
    },
  };
}
