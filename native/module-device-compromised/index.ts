export { DeviceCompromisedModalScreen } from './DeviceCompromisedModalScreen';
