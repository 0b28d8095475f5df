// Three bytes in which a wireless device tells of itself without being asked.
import { TRANSPORT_ERROR } from './results';

export enum Version {
  v1 = 1,
}

export enum KorvelPushNotificationType {
  BOOT = 0,
  UNLOCK = 1,
  LOCK = 2,
  DISCONNECT = 3,
  SETTING_CHANGE = 4,
  SOFTLOCK = 5,
  SOFTUNLOCK = 6,
  PIN_CHANGE = 7,
  WIPE = 8,
  UNPAIR = 9,
  NOTIFY_POWER_STATUS_CHANGE = 10,
}

export enum KorvelPushNotificationMode {
  NormalMode = 0,
  BootloaderMode = 1,
}

const KPN_VERSION = Version.v1;
const MESSAGE_LENGTH = 3;

export type KorvelPushNotification = {
  type: KorvelPushNotificationType;
  mode: KorvelPushNotificationMode;
};

export type DecodedNotification =
  | { success: true; payload: KorvelPushNotification }
  | {
      success: false;
      error:
        | typeof TRANSPORT_ERROR.PROTOCOL_MISSMATCH_VERSION
        | typeof TRANSPORT_ERROR.PROTOCOL_MALFORMED;
    };

export function decode(bytes: ArrayLike<number>): DecodedNotification {
  const [version, type, mode] = [bytes[0], bytes[1], bytes[2]];
  if (version !== KPN_VERSION)
    return { success: false, error: TRANSPORT_ERROR.PROTOCOL_MISSMATCH_VERSION };
  const isKnown =
    bytes.length >= MESSAGE_LENGTH &&
    KorvelPushNotificationType[type!] !== undefined &&
    KorvelPushNotificationMode[mode!] !== undefined;
  return isKnown
    ? { success: true, payload: { type: type!, mode: mode! } }
    : { success: false, error: TRANSPORT_ERROR.PROTOCOL_MALFORMED };
}
