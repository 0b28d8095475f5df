// A credential is a note of the device to itself: "I know the host with this key". Only the device can
// write one, and it keeps no list.
import { KHP_TRUST } from '@korvel/messages/khp';
import { concatBytes, equalBytes, hexToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import type { DeviceState } from '../state';

export type Trust = (typeof KHP_TRUST)[keyof typeof KHP_TRUST];

export function issueCredential(
  { deviceSecret }: DeviceState,
  hostKey: Uint8Array,
  trust: Trust,
): Uint8Array {
  const note = Uint8Array.of(trust);
  return concatBytes(note, hmac(sha256, hexToBytes(deviceSecret), concatBytes(note, hostKey)));
}

export function readCredential(
  state: DeviceState,
  hostKey: Uint8Array,
  credential: Uint8Array,
): Trust {
  const trust = [KHP_TRUST.PAIRED, KHP_TRUST.AUTOCONNECT].find((known) =>
    equalBytes(issueCredential(state, hostKey, known), credential),
  );
  return trust ?? KHP_TRUST.NONE;
}
