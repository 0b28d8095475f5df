import { Image as PlatformImage, type ImageProps as PlatformImageProps } from 'expo-image';

export type ImageProps = PlatformImageProps & { width?: number; height?: number };

export const Image = ({ width, height, style, ...props }: ImageProps) => (
  <PlatformImage {...props} style={[{ width, height }, style]} />
);
