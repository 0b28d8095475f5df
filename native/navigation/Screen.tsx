import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import {
  ScreenFooterGradient,
  useBannerAwareSafeAreaInsets,
  useScrollDivider,
} from '@velto-native/atoms';
import { useNativeStyles } from '@velto-native/theme';
import { type ReactElement, type ReactNode, useContext, useMemo, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  ScrollView,
  useWindowDimensions,
  View,
} from 'react-native';
import { DynamicHeaderContext } from './dynamicHeader';
import { ScrollViewContext } from './scrollView';
import { useKeepFocusedInputVisible } from './useKeepFocusedInputVisible';
import { useLargeTitle } from './useLargeTitle';

/** A taller footer leaves too little room for what it is about: it scrolls with the page. */
const MOST_FOOTER_HEIGHT = 1 / 3;

/** Screens above the tab bar need no room at their end: the bar keeps it. */
export const useIsBottomInsetApplicable = (): boolean =>
  useContext(BottomTabBarHeightContext) === undefined;

export type ScreenProps = {
  children?: ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  isScrollable?: boolean;
  hasBottomInset?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  noHorizontalPadding?: boolean;
  noBottomPadding?: boolean;
  /** Points to keep free between the focused input and the keyboard. */
  focusedInputBottomOffset?: number;
  testID?: string;
};

/** The frame of every screen: its header on top, its footer at the end, the content between them. */
export function Screen({
  children,
  header,
  footer,
  isScrollable = true,
  hasBottomInset = true,
  refreshControl,
  noHorizontalPadding = false,
  noBottomPadding = false,
  focusedInputBottomOffset = 0,
  testID,
}: ScreenProps) {
  const { colors, spacings } = useNativeStyles().utils;
  const insets = useBannerAwareSafeAreaInsets();
  const isBottomInsetApplicable = useIsBottomInsetApplicable();
  const scrollView = useRef<ScrollView>(null);
  const scrollOffset = useRef(0);
  const [footerHeight, setFooterHeight] = useState(0);
  const { height: windowHeight } = useWindowDimensions();
  const doesFooterScroll = isScrollable && footerHeight > windowHeight * MOST_FOOTER_HEIGHT;
  const { scrollDivider, handleScroll } = useScrollDivider();
  useKeepFocusedInputVisible({
    scrollView,
    scrollOffset,
    bottomOffset: focusedInputBottomOffset,
  });

  const { largeTitle, isScrolledAway, noteScroll } = useLargeTitle(header, isScrollable);
  const dynamicHeader = useMemo(
    () => ({ isScrollableHeaderScrolled: isScrolledAway }),
    [isScrolledAway],
  );
  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = event.nativeEvent.contentOffset;
    scrollOffset.current = y;
    handleScroll(event);
    noteScroll(y);
  };

  const bottomInset = hasBottomInset && isBottomInsetApplicable ? insets.bottom : 0;
  const side = noHorizontalPadding ? 0 : spacings.sp16;
  const contentStyle = {
    flexGrow: 1,
    paddingLeft: side + insets.left,
    paddingRight: side + insets.right,
    paddingBottom: (noBottomPadding ? 0 : spacings.sp24) + (footer ? 0 : bottomInset),
  };

  const measuredFooter = footer && (
    <View onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>{footer}</View>
  );

  return (
    <DynamicHeaderContext value={dynamicHeader}>
      <ScrollViewContext value={scrollView}>
        <View
          testID={testID}
          style={{ flex: 1, backgroundColor: colors.surfaceFillPage, paddingTop: insets.top }}
        >
          {header}
          {scrollDivider}
          <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }}>
            {isScrollable ? (
              <ScrollView
                ref={scrollView}
                refreshControl={refreshControl}
                onScroll={onScroll}
                scrollEventThrottle={16}
                keyboardShouldPersistTaps="handled"
                contentInsetAdjustmentBehavior="never"
                style={{ flex: 1 }}
                contentContainerStyle={contentStyle}
              >
                {largeTitle}
                {children}
                {doesFooterScroll && (
                  <View style={{ marginTop: spacings.sp24, paddingBottom: bottomInset }}>
                    {measuredFooter}
                  </View>
                )}
              </ScrollView>
            ) : (
              <View style={[contentStyle, { flex: 1 }]}>{children}</View>
            )}
            {footer && !doesFooterScroll && (
              <View
                style={{
                  paddingHorizontal: spacings.sp16,
                  paddingBottom: spacings.sp16 + bottomInset,
                  backgroundColor: colors.surfaceFillPage,
                }}
              >
                {isScrollable && <ScreenFooterGradient />}
                {measuredFooter}
              </View>
            )}
          </KeyboardAvoidingView>
        </View>
      </ScrollViewContext>
    </DynamicHeaderContext>
  );
}
