// What the user sees of an installation, from the messages that the device library sends meanwhile.
import { UI_EVENTS, type UiEventMessage } from '@korvel/connect';

export type InstallationPhase =
  | { name: 'loading' }
  /** The device asks whether it may. */
  | { name: 'confirming' }
  /** The user has to bring it into bootloader mode. */
  | { name: 'disconnecting' }
  | { name: 'reconnecting' }
  | { name: 'installing'; progress: number; isOnTheWay: boolean }
  | { name: 'restarting' }
  | { name: 'finished' }
  | { name: 'cancelled' }
  | { name: 'failed'; reason: 'disconnected' | 'other' };

export type InstallationState = {
  phase: InstallationPhase;
  /** Old firmware needs another one first. */
  imagesToInstall: number;
  imagesInstalled: number;
};

export const startInstallation = (hasIntermediary: boolean): InstallationState => ({
  phase: { name: 'loading' },
  imagesToInstall: hasIntermediary ? 2 : 1,
  imagesInstalled: 0,
});

export const isWholeFirmwareInstalled = ({ imagesInstalled, imagesToInstall }: InstallationState) =>
  imagesInstalled >= imagesToInstall;

/** From the first byte on the device has no firmware until it has a whole one. */
export const canBeCancelled = ({ phase }: InstallationState): boolean =>
  phase.name !== 'installing' && phase.name !== 'finished';

export function followInstallation(
  state: InstallationState,
  message: UiEventMessage,
): InstallationState {
  if (message.type === UI_EVENTS.BUTTON_REQUEST) return { ...state, phase: { name: 'confirming' } };
  if (message.type === UI_EVENTS.FIRMWARE_PROGRESS) {
    const { progress } = message.payload;
    const isOnTheWay = state.imagesInstalled + 1 < state.imagesToInstall;
    return { ...state, phase: { name: 'installing', progress, isOnTheWay } };
  }
  if (message.type !== UI_EVENTS.FIRMWARE_RECONNECT) return state;
  const { method, disconnected } = message.payload;
  const imagesInstalled = state.imagesInstalled + Number(state.phase.name === 'installing');
  if (method !== 'manual') return { ...state, imagesInstalled, phase: { name: 'restarting' } };
  return { ...state, phase: { name: disconnected ? 'reconnecting' : 'disconnecting' } };
}
