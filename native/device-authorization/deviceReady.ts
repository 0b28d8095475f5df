import { TypedEmitter } from '@korvel/utils';

// Tells the flows that wait for a device whether to go on. Who listens later hears nothing of it.
const emitter = new TypedEmitter<{ 'device-ready': boolean }>();

const deviceReadyEvents = {
  emitDeviceReadyEvent: (): void => void emitter.emit('device-ready', true),
  emitDeviceNotReadyEvent: (): void => void emitter.emit('device-ready', false),
  /** Listens from the moment of the call. False: the user has given up. */
  waitForDevice: () =>
    new Promise<boolean>((resolve) => void emitter.once('device-ready', resolve)),
};

export const useDeviceReadyEvents = () => deviceReadyEvents;
