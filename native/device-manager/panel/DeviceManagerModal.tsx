/*
 * Lays a dimmed backdrop over its parent and a dialog on top of it, with a head that stays put and
 * content that scrolls. Its caller owns the visibility: the backdrop and the back button both
 * merely call onClose, and the panel goes when the caller stops rendering it. The safe area is
 * shared out between the parts, with the top inset in the head and the others in the scrolling
 * part.
 */
import { AnimatedView } from '@velto-native/atoms';
import { useAccessibilityFocus, useBackPress } from '@velto-native/hooks';
import { useTranslate } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { type ReactNode, useCallback, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * A share of the window's height, from which the bottom inset is then taken. In a window 800 high
 * with an inset of 34 the content gets at most 640 - 34 = 606 before it scrolls.
 */
const MOST_CONTENT_HEIGHT = 0.8;

/**
 * The panel hangs from the upper edge, so it has no top border and only its lower corners are
 * rounded. The hidden overflow keeps the head and the content inside those corners.
 */
const panelStyle = prepareNativeStyle(({ colors, borders }) => ({
  overflow: 'hidden',
  maxHeight: '100%',
  backgroundColor: colors.surfaceFillPage,
  borderColor: colors.surfaceBorderRaised,
  borderWidth: borders.widths.small,
  borderTopWidth: 0,
  borderBottomLeftRadius: borders.radii.r12,
  borderBottomRightRadius: borders.radii.r12,
}));

const headStyle = prepareNativeStyle(({ colors, borders }) => ({
  backgroundColor: colors.surfaceFillRaised,
  borderColor: colors.borderNeutral,
  borderBottomWidth: borders.widths.small,
}));

type Props = { head: ReactNode; children: ReactNode; onClose: () => void };

/** A panel from the top of the window; a press beside it or the phone's back button closes it. */
export function DeviceManagerModal({ head, children, onClose }: Props) {
  const { applyStyle, utils } = useNativeStyles();
  const { translate } = useTranslate();
  const { top, bottom, left, right } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const panel = useRef<View>(null);
  useAccessibilityFocus(panel);
  // Returning true marks the press as dealt with, as React Native's BackHandler expects; otherwise
  // it would go on to the navigation behind the panel.
  const goBack = useCallback(() => {
    onClose();
    return true;
  }, [onClose]);
  useBackPress(true, goBack);
  // The backdrop comes before the panel, so the panel lies over it and a press inside doesn't
  // close anything. The scroll view may shrink but not grow: short content leaves the panel short,
  // and long content gives way to the head.
  return (
    <AnimatedView
      entering={FadeIn.duration(150)}
      style={[StyleSheet.absoluteFill, { backgroundColor: utils.colors.surfaceFillMediaOverlay }]}
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={translate('generic.buttons.close')}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
        testID="@device-manager/backdrop"
      />
      <View
        ref={panel}
        tabIndex={-1}
        role="dialog"
        aria-modal
        style={applyStyle(panelStyle)}
        testID="@device-manager/panel"
      >
        <View style={[applyStyle(headStyle), { paddingTop: top }]}>{head}</View>
        <ScrollView
          style={{
            flexGrow: 0,
            flexShrink: 1,
            maxHeight: MOST_CONTENT_HEIGHT * height - bottom,
            marginLeft: left,
            marginRight: right,
          }}
        >
          {children}
        </ScrollView>
      </View>
    </AnimatedView>
  );
}
