import { CborMap, encodeCbor } from '@korvel/network-cardano-coin-selection/cbor';
import { bytesToHex, hexToBytes } from '@korvel/utils';
import { showAddress } from '../accounts';
import type { Handlers } from '../call';
import { ensure } from '../failure';
import { cardanoAddress, keyAt } from './addresses';
import { publicKeyOf, sign } from './keys';
import { getScriptHash, showScriptHash } from './scripts';
import { signCardanoTransaction } from './signing';

function readText(bytes: Uint8Array): string | undefined {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return undefined;
  }
}

export const cardano: Handlers = {
  async CardanoGetPublicKey(call, { address_n: path = [], show_display }) {
    const key = await keyAt(call, path);
    const [public_key, chain_code] = [publicKeyOf(key), key.chainCode].map(bytesToHex);
    const xpub = `${public_key}${chain_code}`;
    if (show_display)
      await call.confirm({
        code: 'ButtonRequest_PublicKey',
        name: 'show_pubkey',
        title: 'Cardano public key',
        lines: [{ text: xpub }],
      });
    const node = { depth: path.length, fingerprint: 0, child_num: path.at(-1) ?? 0 };
    return ['CardanoPublicKey', { xpub, node: { ...node, public_key, chain_code } }];
  },

  async CardanoGetAddress(call, { address_parameters, network_id, show_display, chunkify }) {
    ensure(network_id <= 15, 'Invalid network id');
    const { address } = await cardanoAddress(call, address_parameters, network_id);
    const path = address_parameters.address_n ?? [];
    if (show_display) await showAddress(call, { address, coin: 'Cardano', path, chunkify });
    return ['CardanoAddress', { address }];
  },

  async CardanoGetNativeScriptHash(call, { script, display_format }) {
    const hash = await getScriptHash(call, script);
    await showScriptHash(call, hash, display_format);
    return ['CardanoNativeScriptHash', { script_hash: bytesToHex(hash) }];
  },

  CardanoSignTx: signCardanoTransaction,

  async CardanoSignMessage(call, request) {
    const { address_n: path = [], payload, address_parameters, network_id } = request;
    const own = [address_parameters.address_n, address_parameters.address_n_staking];
    ensure(
      own.some((one) => String(one) === String(path)),
      'The key is not of the address',
    );
    ensure(!request.hash_payload, 'Only whole messages are signed');
    const key = await keyAt(call, path);
    const { address, bytes } = await cardanoAddress(call, address_parameters, network_id);
    const message = hexToBytes(payload);
    await call.confirm({
      code: 'ButtonRequest_Other',
      name: 'sign_message',
      title: 'Sign message',
      lines: [
        { label: 'Address', text: address },
        { label: 'Message', text: readText(message) ?? payload },
      ],
    });
    const header = new CborMap([
      [1, -8],
      ['address', bytes],
    ]);
    const signed = ['Signature1', encodeCbor(header), new Uint8Array(), message];
    return [
      'CardanoMessageSignature',
      {
        signature: bytesToHex(sign(key, encodeCbor(signed))),
        address: bytesToHex(bytes),
        pub_key: bytesToHex(publicKeyOf(key)),
      },
    ];
  },
};
