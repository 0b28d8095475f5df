// Synced labels have keys of their own: one that the app may act with, and one node of data for each wallet,
// given only to whoever holds that key.
import { bytesToHex, concatBytes, getChunkSize, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { p256 } from '@noble/curves/nist.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { signWithDevice } from '../authenticity';
import type { Call, Handlers } from '../call';
import { dataError, ensure } from '../failure';
import { symmetricKey } from '../keys/symmetric';

/** The key is the same for all wallets of the device, and another one after each rotation. */
function delegatedKey({ state }: Call, rotation: number): Uint8Array {
  const seed = hmac(sha512, hexToBytes(state.deviceSecret), utf8ToBytes(`delegated ${rotation}`));
  return p256.utils.randomSecretKey(seed.slice(0, 48));
}

function checkProof(call: Call, header: string, proof: string, appended = new Uint8Array()) {
  const text = utf8ToBytes(header);
  const signed = concatBytes(getChunkSize(text.length), text, appended);
  const publicKey = p256.getPublicKey(delegatedKey(call, call.state.rotationIndex));
  let isRight = false;
  try {
    isRight = p256.verify(hexToBytes(proof), signed, publicKey, { lowS: false });
  } catch {
    // no signature at all
  }
  if (!isRight) throw dataError('Invalid proof of delegated identity');
}

const numberBytes = (value: number) => {
  const bytes = new Uint8Array(4);
  new DataView(bytes.buffer).setUint32(0, value);
  return bytes;
};

export const evolu: Handlers = {
  async EvoluGetDelegatedIdentityKey(call, { rotation_index, rotate = false }) {
    ensure(!(rotate && rotation_index !== undefined), 'Either a new key or a known one');
    await call.wallet();
    await call.confirm({
      name: 'secure_sync',
      title: 'Let this app sync labels?',
      lines: [{ text: 'They are encrypted with a key of this device.' }],
      yes: 'Allow',
    });
    if (rotate) call.device.change({ rotationIndex: call.state.rotationIndex + 1 });
    const index = rotation_index ?? call.state.rotationIndex;
    ensure(index <= call.state.rotationIndex, 'No such key');
    const private_key = bytesToHex(delegatedKey(call, index));
    return ['EvoluDelegatedIdentityKey', { private_key, rotation_index: index }];
  },

  async EvoluGetNode(call, { proof_of_delegated_identity, node_rotation_index = 0 }) {
    const { seed } = await call.wallet();
    checkProof(call, 'EvoluGetNode', proof_of_delegated_identity);
    const key = symmetricKey(seed, ['Evolu', `${node_rotation_index}`]);
    return ['EvoluNode', { data: bytesToHex(hmac(sha512, key, utf8ToBytes('Evolu node'))) }];
  },

  async EvoluSignRegistrationRequest(call, request) {
    const { challenge_from_server, size_to_acquire, proof_of_delegated_identity: proof } = request;
    const challenge = hexToBytes(challenge_from_server);
    const size = numberBytes(size_to_acquire);
    const parts = [challenge, size].flatMap<Uint8Array>((part) => [
      getChunkSize(part.length),
      part,
    ]);
    checkProof(call, 'EvoluSignRegistrationRequest', proof, concatBytes(...parts));
    const { certificates, signature } = signWithDevice(
      call.state,
      'EvoluSignRegistrationRequestV1:',
      [challenge, size],
    );
    const rotation_index = call.state.rotationIndex;
    return [
      'EvoluRegistrationRequest',
      { certificate_chain: certificates, signature, rotation_index },
    ];
  },

  async EvoluIndexManagement(call, { rotation_index }) {
    if (rotation_index !== undefined) {
      await call.confirm({ name: 'secure_sync', title: 'Change the key of synced labels?' });
      call.device.change({ rotationIndex: rotation_index });
    }
    return ['EvoluIndexManagementResponse', { rotation_index: call.state.rotationIndex }];
  },
};
