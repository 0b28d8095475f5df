export {
  DeviceDrawing,
  DeviceElements,
  type DeviceElementsProps,
  DISPLAY_LIGHT,
  DisplayLogo,
} from './DeviceDrawing';
export { type DeviceShape, deviceShapes, type Rect } from './shapes';
