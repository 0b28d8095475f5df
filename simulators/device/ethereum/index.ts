import { bytesToHex, bytesToUtf8, equalBytes, hexToBytes } from '@korvel/utils';
import { accountName, checkCoinPath, inGroups, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';
import { ensure, Failure } from '../failure';
import { addressMac } from '../paymentRequests';
import { checksumAddress, keccakAddress } from './addresses';
import { coinTypes, networkFrom } from './networks';
import { asBytes, messageHash, recoverAddress, signHash } from './signatures';
import { transactions } from './transactions';
import { signTypedData, signTypedHash } from './typedData';

const ACCOUNT_LEVEL = 4;

async function nodeOf(call: Call, path: readonly number[], encodedNetwork?: string) {
  const wallet = await call.wallet();
  const network = networkFrom(encodedNetwork);
  await checkCoinPath(call, path, coinTypes(network));
  const node = wallet.node(path);
  return { node, address: checksumAddress(keccakAddress(node.publicKey!)), network };
}

const readable = (message: Uint8Array) => {
  const text = bytesToUtf8(message);
  return text.includes('\ufffd') ? `0x${bytesToHex(message)}` : text;
};

export const ethereum: Handlers = {
  ...transactions,
  EthereumSignTypedData: signTypedData,
  EthereumSignTypedHash: signTypedHash,

  async EthereumGetAddress(call, { address_n: path = [], encoded_network, ...request }) {
    const { address, network } = await nodeOf(call, path, encoded_network);
    const { show_display, chunkify } = request;
    const coin = accountName(network?.name ?? 'Ethereum', path, ACCOUNT_LEVEL);
    if (show_display) await showAddress(call, { address, coin, path: [], chunkify });
    const mac = addressMac(await call.wallet(), path[1]! & 0x7fffffff, address);
    return ['EthereumAddress', { address, mac }];
  },

  async EthereumGetPublicKey(call, { address_n: path = [], show_display }) {
    const { node } = await nodeOf(call, path);
    const xpub = node.publicExtendedKey;
    if (show_display)
      await call.confirm({
        code: 'ButtonRequest_PublicKey',
        name: 'show_xpub',
        title: 'Ethereum public key',
        lines: [{ text: xpub }],
      });
    return [
      'EthereumPublicKey',
      {
        node: {
          depth: node.depth,
          fingerprint: node.parentFingerprint,
          child_num: node.index,
          chain_code: bytesToHex(node.chainCode!),
          public_key: bytesToHex(node.publicKey!),
        },
        xpub,
      },
    ];
  },

  async EthereumSignMessage(call, { address_n: path = [], encoded_network, ...request }) {
    const message = hexToBytes(request.message);
    const { node, address } = await nodeOf(call, path, encoded_network);
    await call.confirm({
      name: 'sign_message',
      title: 'Sign this message?',
      lines: [
        { label: 'Account', text: request.chunkify ? inGroups(address) : address },
        { label: 'Message', text: readable(message) },
      ],
      yes: 'Sign',
    });
    const signature = asBytes(signHash(messageHash(message), node.privateKey!));
    return ['EthereumMessageSignature', { address, signature: bytesToHex(signature) }];
  },

  async EthereumVerifyMessage(call, { address, signature, ...request }) {
    ensure(/^(0x)?[0-9a-fA-F]{40}$/.test(address), 'Invalid address');
    const message = hexToBytes(request.message);
    const signer = recoverAddress(messageHash(message), hexToBytes(signature));
    if (!signer || !equalBytes(signer, hexToBytes(address.replace('0x', ''))))
      throw new Failure('Failure_ProcessError', 'Invalid signature');
    await call.confirm({
      name: 'verify_message',
      title: 'The signature is valid',
      lines: [
        { label: 'Address', text: checksumAddress(signer) },
        { label: 'Message', text: readable(message) },
      ],
      yes: 'OK',
    });
    return call.success('Message verified');
  },
};
