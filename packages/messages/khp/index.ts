// KHP, the encrypted protocol between a host and a newer Korvel device.
//
// Both sides share what stands here: the numbers, the layout of frames as described below, and the
// cryptography (noise, cpace, pairing), which published vectors prove. Framing, sequence bits,
// acknowledgements and the order of steps each side writes for itself, so that a mistake shows.
//
// FRAME (numbers big-endian)
//   0  1  control byte: KHP_CONTROL_BYTE
//   1  1  bits: 0 = sequence bit of this frame, 1 = sequence bit that the sender expects next
//   2  2  channel; 0xffff while a host has none
//   4  2  length of what follows: payload and CRC
//   6  …  payload
//   …  4  CRC-32 (IEEE) of everything before it
// On a link of small chunks each chunk after the first begins with 0x80 and the channel. A device that
// is asked in protocol v1 answers in v1, "Failure_InvalidProtocol"; v1 chunks never begin with 0x80 or
// with a control byte.
//
// ACKNOWLEDGEMENTS. Frames of the kinds HANDSHAKE and ENCRYPTED alternate their sequence bit, each
// direction for itself, beginning with 0 on a new channel. One may be under way in each direction. Its
// sender repeats the very same bytes until a frame arrives whose bit 1 differs from the sequence bit
// sent: an ACK_MESSAGE (no payload, bit 0 without meaning), or any later frame, which lets an
// acknowledgement ride on the next request. A frame whose CRC equals the last one accepted is a
// repetition: acknowledge it again and do nothing else. An acknowledgement says "received"; the answer
// may take as long as the user does. CHANNEL and ERROR frames are not acknowledged. An ERROR frame (one
// byte of KHP_ERROR) ends the channel, but for TRANSPORT_BUSY; a host starts over with a new channel.
//
// CHANNEL, on channel 0xffff
//   host    CHANNEL_REQUEST   8 random bytes
//   device  CHANNEL_RESPONSE  the same 8 bytes, new channel (2), device properties (writeProperties)
//   A repeated request gets the same channel.
//
// HANDSHAKE, Noise_XX_25519_ChaChaPoly_SHA256, the host first; prologue = channel and properties as the
// device sent them, so that nobody in between can thin out the pairing methods
//   host    e         payload: 1 byte, 1 = let the user unlock a locked device now, else 0
//   device  e ee s es payload: none. A locked device answers ERROR DEVICE_LOCKED unless asked to unlock
//   host    s se      payload: the stored credential that fits the device's static key, or none. Its own
//                     static key is the credential's `host_static_key`, or a new one
//   device  first transport message, in an ENCRYPTED frame: 1 byte of KHP_TRUST
//
// ENCRYPTED frames carry one Noise transport message: wallet session (1), message type (2), protocol
// buffer. The host numbers its wallet sessions, 0 first; KhpCreateNewSession opens the wallet of the
// session it is sent in. A nonce serves one plaintext: count it as used before the first byte leaves.
//
// PAIRING messages and their answers (any may be answered by Failure, or first by ButtonRequest)
//   KhpPairingRequest         KhpPairingRequestApproved
//   KhpSelectMethod           KhpCodeEntryCommitment, KhpPairingPreparationsFinished or KhpEndResponse
//   KhpCodeEntryChallenge     KhpCodeEntryCpaceKorvel { cpace_korvel_public_key }
//   KhpCodeEntryCpaceHostTag  KhpCodeEntrySecret { secret }
//   KhpQrCodeTag              KhpQrCodeSecret { secret }
//   KhpNfcTagHost             KhpNfcTagKorvel { tag }
//   KhpCredentialRequest      KhpCredentialResponse { credential, korvel_static_public_key }
//   KhpEndRequest             KhpEndResponse
//   KhpCreateNewSession       Success
// Code entry: the device commits to a secret, the host answers with a challenge, and both together with
// the handshake give the code that the device shows. CPace over that code (the device is the initiator)
// proves the host; opening the commitment proves the device.
export { type Aead, type AeadInput, plainAead, provideAead } from './aead';
export {
  KHP_BROADCAST_CHANNEL,
  KHP_CONTINUATION,
  KHP_CONTROL_BYTE,
  KHP_ERROR,
  KHP_MAX_PLAINTEXT,
  KHP_TRUST,
  type KhpBridgeState,
  KhpPairingMethod,
} from './constants';
export { type CpaceShare, createCpaceShare, deriveCpaceKey } from './cpace';
export { createNoiseHandshake, type NoiseHandshake, type NoiseTransport } from './noise';
export {
  codeEntryCommitment,
  cpaceHostTag,
  nfcTag,
  pairingCode,
  qrCodeContent,
  qrCodeTag,
} from './pairing';
export { type KhpProperties, readProperties, writeProperties } from './properties';
