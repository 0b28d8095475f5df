import { DeviceModelInternal } from '@korvel/device-models';
import { DeviceDrawing } from '@velto-native/device-pictures';

/** The wireless device in the colours of an edition, or of the first one when this one is unknown. */
export const DeviceColorImage = ({ color }: { color: number }) => (
  <DeviceDrawing model={DeviceModelInternal.QF30} color={color} width={66} height={112} />
);
