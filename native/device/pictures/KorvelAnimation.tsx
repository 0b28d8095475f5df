import { useFocusEffect } from '@react-navigation/native';
import { LottieAnimation } from '@velto-native/atoms';
import { useCallback, useState } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { ClipPlayer } from './clipPlayer';

/** The screen has come to rest by then, and the user has read its title. */
const START_DELAY_MS = 1500;

const MOST_WIDTH = 360;
const animationStyle: ViewStyle = { flex: 1, alignItems: 'center', justifyContent: 'flex-end' };

/** The clip as large as its place allows; it starts a moment after its screen is looked at. */
export function KorvelAnimation({ player }: { player: ClipPlayer }) {
  const { source, progress } = player;
  const [place, setPlace] = useState({ width: 0, height: 0 });
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => player.play(), START_DELAY_MS);
      return () => clearTimeout(timer);
    }, [player]),
  );
  return (
    <View onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout)} style={animationStyle}>
      {place.height > 0 && (
        <LottieAnimation
          source={source}
          progress={progress}
          size={Math.min(place.width, (place.height * source.width) / source.height, MOST_WIDTH)}
        />
      )}
    </View>
  );
}
