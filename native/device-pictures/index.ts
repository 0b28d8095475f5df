export { DeviceDrawing, DeviceElements, DISPLAY_LIGHT, DisplayLogo } from './DeviceDrawing';
export { deviceShapes, type Rect } from './shapes';
