import { textFonts } from '@velto-native/theme';
import { useFonts } from 'expo-font';
import type { ReactNode } from 'react';
import iconFont from './generated/VeltoIcons.ttf';
import { MOBILE_ICON_FONT_NAME } from './Icon';

const fonts = { ...textFonts, [MOBILE_ICON_FONT_NAME]: iconFont };

/** Draws its children once the fonts are there; without them they come in the phone's own font. */
export function FontsProvider({ children }: { children: ReactNode }) {
  const [isLoaded, error] = useFonts(fonts);
  return isLoaded || error ? children : null;
}
