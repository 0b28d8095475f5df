import { type RefObject, useEffect } from 'react';
import { Keyboard, type ScrollView, TextInput } from 'react-native';

type Options = {
  scrollView: RefObject<ScrollView | null>;
  scrollOffset: RefObject<number>;
  bottomOffset: number;
};

/** When the keyboard comes up, the screen scrolls until the focused input stands above it. */
export function useKeepFocusedInputVisible({ scrollView, scrollOffset, bottomOffset }: Options) {
  useEffect(() => {
    const { remove } = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => {
        const hidden = y + height + bottomOffset - endCoordinates.screenY;
        if (hidden > 0)
          scrollView.current?.scrollTo({ y: scrollOffset.current + hidden, animated: true });
      });
    });
    return remove;
  }, [scrollView, scrollOffset, bottomOffset]);
}
