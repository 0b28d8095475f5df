import type { MessageRecord, MessagesSchema } from '@korvel/messages';
import { bytesToHex } from '@korvel/utils';
import type { Call } from '../call';
import { ensure } from '../failure';
import { formatPath } from '../keys/path';
import { extendedKey, type ScriptType } from './addresses';
import type { Coin } from './coins';
import { descriptorChecksum } from './descriptors';
import { checkPath, findCoin } from './paths';

const DESCRIPTORS: Record<ScriptType, [before: string, after: string]> = {
  SPENDADDRESS: ['pkh(', ')'],
  SPENDP2SHWITNESS: ['sh(wpkh(', '))'],
  SPENDWITNESS: ['wpkh(', ')'],
  SPENDTAPROOT: ['tr(', ')'],
};

/** Only accounts of Bitcoin itself get a descriptor: wallets of other coins do not read them. */
function describe(
  coin: Coin,
  path: readonly number[],
  scriptType: ScriptType,
  { fingerprint, xpub }: { fingerprint: number; xpub: string },
): string | undefined {
  if (path.length !== 3 || !['BTC', 'TEST', 'REGTEST'].includes(coin.shortcut)) return undefined;
  const origin = `${fingerprint.toString(16).padStart(8, '0')}${formatPath(path).slice(1)}`;
  const [before, after] = DESCRIPTORS[scriptType];
  const text = `${before}[${origin.replaceAll("'", 'h')}]${xpub}/<0;1>/*${after}`;
  return `${text}#${descriptorChecksum(text)}`;
}

export async function getPublicKey(
  call: Call,
  message: MessagesSchema.GetPublicKey,
): Promise<['PublicKey', MessageRecord]> {
  const { address_n: path, script_type = 'SPENDADDRESS', ecdsa_curve_name } = message;
  const coin = findCoin(call, message.coin_name);
  ensure((ecdsa_curve_name ?? 'secp256k1') === 'secp256k1', 'Unsupported curve');
  ensure(script_type !== 'EXTERNAL', 'Invalid script type');
  const kind = script_type === 'SPENDMULTISIG' ? 'SPENDADDRESS' : script_type;
  const wallet = await call.wallet();
  if (path.length) await checkPath(call, coin, path, message.script_type);

  const node = wallet.node(path);
  const plainKey = extendedKey(coin, 'SPENDADDRESS', node);
  const xpub = message.ignore_xpub_magic ? plainKey : extendedKey(coin, kind, node);
  if (message.show_display)
    await call.confirm({
      code: 'ButtonRequest_PublicKey',
      name: 'show_xpub',
      title: `${coin.name} public key`,
      lines: [{ text: xpub }, { label: 'Path', text: formatPath(path) }],
    });
  const fingerprint = wallet.node([]).fingerprint;
  return [
    'PublicKey',
    {
      node: {
        depth: node.depth,
        fingerprint: node.parentFingerprint,
        child_num: node.index,
        chain_code: bytesToHex(node.chainCode!),
        public_key: bytesToHex(node.publicKey!),
      },
      xpub,
      root_fingerprint: fingerprint,
      descriptor: describe(coin, path, kind, { fingerprint, xpub: plainKey }),
    },
  ];
}
