// What a device and its hosts agree on below the messages. The encrypted protocol has its own: `khp/`.

/**
 * Protocol v1, the plain framing. The first chunk begins with `FIRST`, the message type (2 bytes) and
 * the length of the message that follows (4 bytes), both big-endian; each further chunk begins with
 * `CONTINUATION`.
 */
export const PROTOCOL_V1 = {
  FIRST: [0x4b, 0x56],
  CONTINUATION: [0x6b],
  /** Of the first chunk: marker, type and length. */
  HEADER_LENGTH: 8,
} as const;

/** Larger than any firmware image. Whoever announces more is not believed. */
export const MAX_MESSAGE_LENGTH = 4 * 2 ** 20;

export const USB = {
  CHUNK_SIZE: 64,
  CONFIGURATION_ID: 1,
  INTERFACE_ID: 0,
  ENDPOINT_ID: 1,
  DEBUGLINK_INTERFACE_ID: 1,
  DEBUGLINK_ENDPOINT_ID: 2,
  WEBUSB_VENDOR: 0x4b56,
  WEBUSB_PRODUCT: 0x0001,
  WEBUSB_BOOTLOADER_PRODUCT: 0x0002,
  /** First-generation devices with old firmware. */
  Q1_HID_VENDOR: 0x4b57,
  Q1_HID_PRODUCT: 0x0001,
} as const;

/** The wireless device's services and characteristics. */
export const GATT = {
  DEVICE_SERVICE: '7c1b0001-52a9-4f0e-9d3c-6b6f7276656c',
  WRITE: '7c1b0002-52a9-4f0e-9d3c-6b6f7276656c',
  NOTIFY: '7c1b0003-52a9-4f0e-9d3c-6b6f7276656c',
  PUSH: '7c1b0004-52a9-4f0e-9d3c-6b6f7276656c',
  BATTERY_SERVICE: '0000180f-0000-1000-8000-00805f9b34fb',
  BATTERY_LEVEL: '00002a19-0000-1000-8000-00805f9b34fb',
  MTU: 247,
  /** Written once after connecting, with response: it fails unless the phone is bonded. */
  PROOF_OF_CONNECTION: 'Proof of connection',
} as const;
