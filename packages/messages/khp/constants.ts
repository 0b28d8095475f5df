export const KHP_CONTROL_BYTE = {
  CHANNEL_REQUEST: 1,
  CHANNEL_RESPONSE: 2,
  HANDSHAKE: 3,
  ENCRYPTED: 4,
  ACK_MESSAGE: 5,
  ERROR: 6,
} as const;

/** The first byte of every chunk after a frame's first. */
export const KHP_CONTINUATION = 0x80;
export const KHP_BROADCAST_CHANNEL = 0xffff;

/** What an ERROR frame tells, named as the app knows it. */
export const KHP_ERROR = {
  KhpTransportBusy: 1,
  KhpUnallocatedChannel: 2,
  KhpDecryptionFailed: 3,
  KhpDeviceLocked: 4,
} as const;

/** Whether the device knows the host after the handshake. */
export const KHP_TRUST = { NONE: 0, PAIRED: 1, AUTOCONNECT: 2 } as const;

/** Noise allows 65535 bytes for a message; frame, tag, session and type need their share. */
export const KHP_MAX_PLAINTEXT = 65_535 - 4 - 16;

export enum KhpPairingMethod {
  SkipPairing = 1,
  CodeEntry = 2,
  QrCode = 3,
  NFC = 4,
}

/** What the bridge daemon needs to exchange frames for a host: it holds no keys. */
export type KhpBridgeState = {
  /** Four hex digits. */
  channel: string;
  /** Control bytes that the answer may have. */
  expectedResponses: number[];
  recvBit: 0 | 1;
  /** The CRC of the last frame accepted from the device, in hex; empty when none. */
  recentMessage: string;
  /** The host's next request will acknowledge the answer. */
  isPiggybackAckEnabled: boolean;
};
