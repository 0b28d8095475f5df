import type { DescriptorApiLevel, TransportDescriptor } from './descriptors';

export const TRANSPORT = {
  START: 'transport-start',
  ERROR: 'transport-error',
  STOPPED: 'transport-stopped',
  DEVICE_CONNECTED: 'transport-device_connected',
  DEVICE_DISCONNECTED: 'transport-device_disconnected',
  DEVICE_SESSION_CHANGED: 'transport-device_session_changed',
  DEVICE_REQUEST_RELEASE: 'transport-device_request_release',
  SEND_MESSAGE_PROGRESS: 'transport-send_message_progress',
  KORVEL_PUSH_NOTIFICATION: 'korvel-push-notification',
  BATTERY_LEVEL: 'battery-level',
} as const;

/** What a wireless device says of itself without being asked. */
export type NotificationPayload = { deviceId: string; data: Uint8Array };

export type TransportEvents = {
  [TRANSPORT.ERROR]: string;
  [TRANSPORT.STOPPED]: undefined;
  [TRANSPORT.DEVICE_CONNECTED]: TransportDescriptor;
  [TRANSPORT.SEND_MESSAGE_PROGRESS]: number;
  [TRANSPORT.KORVEL_PUSH_NOTIFICATION]: NotificationPayload;
  [TRANSPORT.BATTERY_LEVEL]: NotificationPayload;
};

/** By the device's public path. */
export type DeviceEvents = Record<string, DeviceEvent>;
export type DeviceEvent =
  | { type: typeof TRANSPORT.DEVICE_SESSION_CHANGED; descriptor: TransportDescriptor }
  | { type: typeof TRANSPORT.DEVICE_REQUEST_RELEASE }
  | { type: typeof TRANSPORT.DEVICE_DISCONNECTED };

export type DeviceApiEvents = {
  'transport-interface-change': DescriptorApiLevel[];
  [TRANSPORT.KORVEL_PUSH_NOTIFICATION]: NotificationPayload;
  [TRANSPORT.BATTERY_LEVEL]: NotificationPayload;
};

export type Channel =
  'read' | typeof TRANSPORT.KORVEL_PUSH_NOTIFICATION | typeof TRANSPORT.BATTERY_LEVEL;
