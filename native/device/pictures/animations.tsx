import { useActiveColorScheme } from '@velto-native/theme';
import { useEffect } from 'react';
import { useMutedVideoPlayer } from './clipPlayer';
import { clips } from './clips';
import { KorvelAnimation } from './KorvelAnimation';

export function ConnectDeviceAnimation() {
  const scheme = useActiveColorScheme();
  return <KorvelAnimation player={useMutedVideoPlayer(clips[`connect-device-${scheme}`])} />;
}

/** The device is switched on once; after that only the part that unlocks it is shown again. */
const REPEATED_SECONDS = 4.5;

export function TurnOnDeviceAnimation() {
  const scheme = useActiveColorScheme();
  const player = useMutedVideoPlayer(clips[`turn-on-device-${scheme}`]);
  useEffect(() => {
    const repeat = () => player.seekBy(-REPEATED_SECONDS);
    player.on('playToEnd', repeat);
    return () => {
      player.off('playToEnd', repeat);
    };
  }, [player]);
  return <KorvelAnimation player={player} />;
}
