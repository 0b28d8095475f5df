// @vitest-environment jsdom
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getDraggedOffset, getIndexAfterDrag } from '../confirmOnDevice/useConfirmOnKorvelSheet';
import { type ClipPlayer, useMutedVideoPlayer } from './clipPlayer';
import { KorvelAnimation } from './KorvelAnimation';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const clip = { width: 10, height: 10, duration: 6000, layers: [] };
let player: ClipPlayer;
function Guide() {
  player = useMutedVideoPlayer(clip);
  return <KorvelAnimation player={player} />;
}
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

it('starts a clip once its screen is looked at for a while, and shows its end again', () => {
  const Stack = createNativeStackNavigator();
  const navigation = createNavigationContainerRef<Record<string, undefined>>();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Guide" component={Guide} />
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  pass(1400);
  act(() => navigation.navigate('Other'));
  pass(5000);
  expect(player.isPlaying).toBe(false);

  act(() => navigation.goBack());
  pass(1400);
  expect(player.isPlaying).toBe(false);
  const onEnd = vi.fn(() => player.seekBy(-4.5));
  player.on('playToEnd', onEnd);
  pass(100 + 5999);
  expect(onEnd).not.toHaveBeenCalled();
  pass(1 + 4500 + 4499);
  expect(onEnd).toHaveBeenCalledTimes(2);
});

it.each([
  ['let go slowly', 0, 29, 0],
  ['let go slowly above', 1, -29, 1],
  ['thrown up', 0, -30, 1],
  ['thrown down', 1, 30, 0],
] as const)('a sheet that is %s rests where it should', (_, index, velocity, next) => {
  expect(getIndexAfterDrag(velocity, index)).toBe(next);
});

it.each([
  [700, -100, 600],
  [700, 100, 700],
  [700, -900, 0],
])('a sheet at %i dragged by %i stands at %i', (from, distance, offset) => {
  expect(getDraggedOffset(from, distance, [700, 0])).toBe(offset);
});
