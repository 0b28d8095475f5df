import { KhpPairingMethod } from '@korvel/messages/khp';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { randomBytes } from '@noble/hashes/utils.js';
import { connectSettings } from '../../data/settings';
import { TypedError } from '../../errors';
import type { Answer } from '../commands';
import type { Device } from '../Device';
import { getHandshakeCredentials, getKhpStateOrThrow, khpCall, readAnswer } from './calls';

/**
 * A device, or somebody who passes for it, may offer ways that prove nothing: only those count that the
 * settings allow.
 */
export function getAllowedMethods(offered: readonly KhpPairingMethod[]): KhpPairingMethod[] {
  const allowed = connectSettings.get('khp')?.pairingMethods ?? ['CodeEntry'];
  return offered.filter((method) => allowed.some((name) => KhpPairingMethod[name] === method));
}

export async function selectMethod(
  device: Device,
  method: KhpPairingMethod | keyof typeof KhpPairingMethod,
): Promise<Answer> {
  const found = getHandshakeCredentials(device).pairingMethods.find(
    (offered) => offered === method || KhpPairingMethod[offered] === method,
  );
  if (found === undefined) throw TypedError('Device_KhpPairingMethodsException');
  getKhpStateOrThrow(device).setPairingMethod(found);
  return khpCall(device, 'KhpSelectMethod', { selected_pairing_method: found });
}

/** Prepares the method that the device has agreed to. */
export async function applySelectMethodResponse(device: Device, answer: Answer): Promise<void> {
  const khp = getKhpStateOrThrow(device);
  getHandshakeCredentials(device);
  if (answer.type === 'KhpPairingPreparationsFinished') {
    if (khp.pairingMethod === KhpPairingMethod.NFC) khp.setNfcSecret(randomBytes(16));
    return;
  }
  const { commitment } = readAnswer(answer, 'KhpCodeEntryCommitment');
  const codeEntryChallenge = randomBytes(32);
  khp.updateHandshakeCredentials({
    handshakeCommitment: hexToBytes(commitment),
    codeEntryChallenge,
  });
  const reply = await khpCall(device, 'KhpCodeEntryChallenge', {
    challenge: bytesToHex(codeEntryChallenge),
  });
  const { cpace_korvel_public_key } = readAnswer(reply, 'KhpCodeEntryCpaceKorvel');
  khp.updateHandshakeCredentials({ korvelCpacePublicKey: hexToBytes(cpace_korvel_public_key) });
}
