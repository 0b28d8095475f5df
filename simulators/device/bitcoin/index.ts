// These handlers serve Bitcoin and the coins like it: keys, addresses, signed messages, transactions.
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { accountName, inGroups, showAddress } from '../accounts';
import type { Call, Handlers } from '../call';
import { ensure, Failure } from '../failure';
import { formatPath, hardened } from '../keys/path';
import { symmetricKey } from '../keys/symmetric';
import type { Wallet } from '../keys/wallet';
import { addressMac } from '../paymentRequests';
import { addressOf, type ScriptType } from './addresses';
import { coinjoin } from './coinjoin';
import { redeemScript, sharedAddress } from './multisig';
import { checkPath, findCoin } from './paths';
import { getPublicKey } from './publicKey';
import { isMessageSignedBy, signMessage } from './signatures';
import { signTransaction } from './signing';

const MAX_MESSAGE_SIZE_Q1 = 1024;

const pathMac = ({ seed }: Wallet, path: readonly number[]) =>
  bytesToHex(hmac(sha256, symmetricKey(seed, ['Unlocked path']), utf8ToBytes(formatPath(path))));

function checkSize(call: Call, message: Uint8Array) {
  const isTooLong = call.device.facts.generation === 1 && message.length > MAX_MESSAGE_SIZE_Q1;
  ensure(!isTooLong, 'Message too long');
}

const readable = (message: Uint8Array) => {
  const text = bytesToUtf8(message);
  return text.includes('\ufffd') ? `0x${bytesToHex(message)}` : text;
};

export const bitcoin: Handlers = {
  ...coinjoin,
  GetPublicKey: getPublicKey,
  SignTx: signTransaction,

  async GetAddress(call, message) {
    const { address_n: path, script_type = 'SPENDADDRESS', multisig } = message;
    const coin = findCoin(call, message.coin_name);
    const wallet = await call.wallet();
    await checkPath(call, coin, path, script_type);
    const key = wallet.node(path).publicKey!;
    const address = multisig
      ? sharedAddress(coin, script_type, redeemScript(multisig, key))
      : addressOf(coin, script_type as ScriptType, key);
    ensure(address, 'Unsupported script type');
    if (message.show_display)
      await showAddress(call, { address, coin: coin.name, path, chunkify: message.chunkify });
    return ['Address', { address, mac: addressMac(wallet, coin.slip44, address) }];
  },

  async GetOwnershipId(call, { address_n: path, coin_name, script_type = 'SPENDADDRESS' }) {
    const coin = findCoin(call, coin_name);
    const wallet = await call.wallet();
    await checkPath(call, coin, path, script_type);
    const address = addressOf(coin, script_type as ScriptType, wallet.node(path).publicKey!);
    ensure(address, 'Unsupported script type');
    const key = symmetricKey(wallet.seed, ['SLIP-0019', 'Ownership identification key']);
    return ['OwnershipId', { ownership_id: bytesToHex(hmac(sha256, key, utf8ToBytes(address))) }];
  },

  async SignMessage(call, { address_n: path, script_type = 'SPENDADDRESS', ...request }) {
    const coin = findCoin(call, request.coin_name);
    const message = hexToBytes(request.message);
    checkSize(call, message);
    const wallet = await call.wallet();
    await checkPath(call, coin, path, script_type);
    const { privateKey, publicKey } = wallet.node(path);
    const address = addressOf(coin, script_type as ScriptType, publicKey!);
    const canSign = ['SPENDADDRESS', 'SPENDP2SHWITNESS', 'SPENDWITNESS'].includes(script_type);
    ensure(address && canSign, 'Unsupported script type');
    await call.confirm({
      name: 'sign_message',
      title: 'Sign this message?',
      lines: [
        {
          label: accountName(coin.name, path),
          text: request.chunkify ? inGroups(address) : address,
        },
        { label: 'Message', text: readable(message) },
      ],
      yes: 'Sign',
    });
    const scriptType = request.no_script_type ? 'SPENDADDRESS' : (script_type as ScriptType);
    const signature = signMessage(coin, { message, privateKey: privateKey!, scriptType });
    return ['MessageSignature', { address, signature: bytesToHex(signature) }];
  },

  async VerifyMessage(call, request) {
    const coin = findCoin(call, request.coin_name);
    const message = hexToBytes(request.message);
    checkSize(call, message);
    const { address } = request;
    if (!isMessageSignedBy(coin, { address, message, signature: hexToBytes(request.signature) }))
      throw new Failure('Failure_ProcessError', 'Invalid signature');
    const lines = [
      { label: 'Address', text: request.chunkify ? inGroups(address) : address },
      { label: 'Message', text: readable(message) },
    ];
    await call.confirm({
      name: 'verify_message',
      title: 'The signature is valid',
      lines,
      yes: 'OK',
    });
    return call.success('Message verified');
  },

  async UnlockPath(call, { address_n: path, mac }) {
    const wallet = await call.wallet();
    ensure(path.length >= 1 && path[0] === hardened(10025), 'Invalid path');
    const ownMac = pathMac(wallet, path);
    ensure(!mac || mac === ownMac, 'Invalid MAC');
    if (!mac)
      await call.confirm({
        name: 'confirm_coinjoin_access',
        title: 'Allow access to your coinjoin account?',
      });
    call.session.unlockedPath = path;
    return ['UnlockedPath', { mac: ownMac }];
  },
};
