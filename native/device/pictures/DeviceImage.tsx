import type { DeviceModelInternal } from '@korvel/device-models';
import { DeviceDrawing, deviceShapes } from '@velto-native/device-pictures';
import { View } from 'react-native';

export const sizeToHeightMap = { normal: 151, large: 400 } as const;

type DeviceImageProps = {
  deviceModel: DeviceModelInternal;
  /** The number of the colour edition; the first one by default. */
  deviceColor?: number;
  size?: keyof typeof sizeToHeightMap;
  maxHeight?: number;
};

export function DeviceImage({
  deviceModel,
  deviceColor,
  size = 'normal',
  maxHeight = Number.POSITIVE_INFINITY,
}: DeviceImageProps) {
  // A device newer than this app may name a model that it has no picture of.
  if (!Object.hasOwn(deviceShapes, deviceModel)) return null;
  return (
    <View
      testID="@device/image"
      aria-hidden
      style={{ width: '100%', height: Math.min(sizeToHeightMap[size], maxHeight) }}
    >
      <DeviceDrawing model={deviceModel} color={deviceColor} width="100%" height="100%" />
    </View>
  );
}
