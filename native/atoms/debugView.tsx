import { isDevelopOrDebugEnv } from '@velto-native/config';
import { atom, useAtom, useAtomValue } from 'jotai';
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';

const isFlashOnRerenderEnabledAtom = atom(false);
const isRerenderCountEnabledAtom = atom(false);

/** For developers: which views are drawn anew, and how often. */
export function useDebugView() {
  const [isFlashOnRerenderEnabled, setIsFlashOnRerenderEnabled] = useAtom(
    isFlashOnRerenderEnabledAtom,
  );
  const [isRerenderCountEnabled, setIsRerenderCountEnabled] = useAtom(isRerenderCountEnabledAtom);
  return {
    isFlashOnRerenderEnabled,
    isRerenderCountEnabled,
    toggleFlashOnRerender: () => setIsFlashOnRerenderEnabled((isEnabled) => !isEnabled),
    toggleRerenderCount: () => setIsRerenderCountEnabled((isEnabled) => !isEnabled),
  };
}

const flash = new Keyframe({ 0: { opacity: 0.4 }, 100: { opacity: 0 } }).duration(500);

/** Lies over a box: it is drawn whenever the box is. */
function RerenderMarks() {
  const isFlashing = useAtomValue(isFlashOnRerenderEnabledAtom);
  const isCounting = useAtomValue(isRerenderCountEnabledAtom);
  const renders = useRef(0);
  renders.current++;
  if (!isFlashing && !isCounting) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
      {isFlashing && (
        <Animated.View
          key={renders.current}
          entering={flash}
          style={[StyleSheet.absoluteFill, { backgroundColor: 'magenta', opacity: 0 }]}
        />
      )}
      {isCounting && <Text style={{ fontSize: 9, color: 'magenta' }}>{renders.current}</Text>}
    </View>
  );
}

/** Only builds for developers carry it. */
export const DebugMarks = isDevelopOrDebugEnv() ? RerenderMarks : null;
