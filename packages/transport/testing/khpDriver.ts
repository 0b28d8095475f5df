// The least that a host does to be known by a device that speaks KHP: channel, handshake, pairing by code.
import type { MessageRecord } from '@korvel/messages';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@korvel/utils';
import type { SimulatedDevice } from '@velto-simulators/device';
import type { Session } from '../descriptors';
import { v2 } from '../khp/frames';
import { getCpaceHostKeys, getSharedSecret, validateCodeEntryTag } from '../khp/pairing';
import { type KhpCredentials, KhpState } from '../khp/state';
import type { TransportBase } from '../transportBase';

type Options = { transport: TransportBase; session: Session; khpState?: KhpState };

export function createKhpDriver({ transport, session, khpState = new KhpState() }: Options) {
  const call = async (name: string, data: MessageRecord = {}): Promise<MessageRecord> => {
    const answer = await transport.call({ session, name, data, protocol: v2, khpState });
    if (!answer.success) throw new Error(answer.error.message ?? answer.error.code);
    const { type, message } = answer.payload;
    if (type === 'ButtonRequest') return call('ButtonAck');
    if (type === 'Failure') throw new Error(`${message.code}: ${message.message}`);
    return message;
  };

  const shakeHands = async (known_credentials: KhpCredentials[] = []) => {
    await call('KhpCreateChannelRequest');
    await call('KhpHandshakeInitRequest', { try_to_unlock: true });
    await call('KhpHandshakeCompletionRequest', { known_credentials });
  };

  /** Reads the code off the device's display, and answers the credential for next time. */
  const pair = async (device: SimulatedDevice): Promise<KhpCredentials> => {
    await call('KhpPairingRequest', { host_name: 'Test', app_name: 'Velto' });
    const { commitment } = await call('KhpSelectMethod', { selected_pairing_method: 'CodeEntry' });
    const challenge = new Uint8Array(32).fill(7);
    const { cpace_korvel_public_key } = await call('KhpCodeEntryChallenge', {
      challenge: bytesToHex(challenge),
    });
    khpState.updateHandshakeCredentials({
      handshakeCommitment: hexToBytes(commitment as string),
      codeEntryChallenge: challenge,
    });
    const { handshakeHash, hostStaticPublicKey, staticKey } = khpState.handshakeCredentials!;
    const code = device.pairingCode!;
    const keys = getCpaceHostKeys(utf8ToBytes(code), handshakeHash);
    const secret = getSharedSecret(hexToBytes(cpace_korvel_public_key as string), keys.privateKey);
    const opened = await call('KhpCodeEntryCpaceHostTag', {
      tag: bytesToHex(secret),
      cpace_host_public_key: bytesToHex(keys.publicKey),
    });
    validateCodeEntryTag(khpState.handshakeCredentials!, code, opened.secret as string);
    const credential = await call('KhpCredentialRequest', {
      host_static_public_key: bytesToHex(hostStaticPublicKey),
    });
    await call('KhpEndRequest');
    return {
      ...(credential as Pick<KhpCredentials, 'credential' | 'korvel_static_public_key'>),
      host_static_key: bytesToHex(staticKey),
      autoconnect: false,
    };
  };

  return { call, shakeHands, pair, khpState };
}
