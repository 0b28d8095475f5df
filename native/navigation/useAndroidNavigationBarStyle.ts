import { useIsFocused } from '@react-navigation/native';
import { type ColorToken, isDarkColor, useNativeStyles } from '@velto-native/theme';
import { setBackgroundColorAsync } from 'expo-system-ui';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { SystemBars } from 'react-native-edge-to-edge';

/** Keeps the phone's own bars readable on a screen whose end has another colour than the page. */
export function useAndroidNavigationBarStyle({
  backgroundColor,
}: {
  backgroundColor: ColorToken;
}): 'light' | 'dark' {
  const color = useNativeStyles().utils.colors[backgroundColor];
  const style = isDarkColor(color) ? 'light' : 'dark';
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    const setBars = () => SystemBars.setStyle(style);
    setBackgroundColorAsync(color);
    setBars();
    const { remove } = AppState.addEventListener('change', (state) => {
      if (state === 'active') setBars();
    });
    return remove;
  }, [color, style, isFocused]);
  return style;
}
