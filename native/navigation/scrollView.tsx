import { createContext, type ReactNode, type RefObject, useContext, useEffect } from 'react';
import { type ScrollView, View } from 'react-native';

export const ScrollViewContext = createContext<RefObject<ScrollView | null> | undefined>(undefined);

/** The scroll view of the screen around it. */
export const useScrollView = () => useContext(ScrollViewContext);

/** Scrolls the screen to its end when it appears: for what comes up below the fold. */
export function ScrollToEndOnMount({ children }: { children?: ReactNode }) {
  const scrollView = useScrollView();
  useEffect(() => {
    const frame = requestAnimationFrame(() => scrollView?.current?.scrollToEnd({ animated: true }));
    return () => cancelAnimationFrame(frame);
  }, [scrollView]);
  return <View>{children}</View>;
}
