import { createContext, useContext } from 'react';
import { useWindowDimensions } from 'react-native';
import { systemTextScale } from './systemTextScale';

/**
 * How much larger than designed a text is drawn, beyond what the platform does by itself: phones
 * enlarge every text on their own, a browser leaves it to the page.
 */
const TextScaleContext = createContext(systemTextScale());

export const TextScaleProvider = TextScaleContext.Provider;

export const useTextScale = (most: number = Number.POSITIVE_INFINITY): number =>
  Math.min(useContext(TextScaleContext), most);

/** How much larger than designed texts are in the end, for the room that they need. */
export const useReadingScale = (): number => useWindowDimensions().fontScale * useTextScale();

/** Where the text is so large that what only decorates makes room for it. */
export const useIsTextLarge = (): boolean => useReadingScale() > 1.3;
