import { IconCircle } from '@velto-native/atoms';
import { Image } from 'expo-image';
import { useState } from 'react';
import { useAppPicture } from './appPicture';

const SIZES = { medium: 48, large: 60 };

type ConnectAppIconProps = {
  /** The app's own picture. */
  src?: string;
  type?: 'walletConnect';
  size?: keyof typeof SIZES;
};

export function ConnectAppIcon({ src, type, size = 'medium' }: ConnectAppIconProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const picture = useAppPicture(hasFailed ? undefined : src);
  const points = SIZES[size];
  if (!picture) return <IconCircle name={type ?? 'plugs'} size={SIZES.medium} />;
  return (
    <Image
      source={picture}
      contentFit="cover"
      accessible={false}
      onError={() => setHasFailed(true)}
      style={{ width: points, height: points, borderRadius: points / 2 }}
    />
  );
}
