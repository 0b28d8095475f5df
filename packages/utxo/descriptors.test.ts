import { expect, it } from 'vitest';
import { base58check } from './addresses';
import { normalizeAccountDescriptor } from './descriptors';
import { networks } from './networks';

// BIP-84 and BIP-86, accounts of the words "abandon … about".
const ZPUB =
  'zpub6rFR7y4Q2AijBEqTUquhVz398htDFrtymD9xYYfG1m4wAcvPhXNfE3EfH1r1ADqtfSdVCToUG868RvUUkgDKf31mGDtKsAYz2oz2AGutZYs';
const XPUB_86 =
  'xpub6BgBgsespWvERF3LHQu6CnqdvfEvtMcQjYrcRzx53QJjSxarj2afYWcLteoGVky7D3UKDP9QyrLprQ3VCECoY49yfdDEHGCtMMj92pReUsQ';

const bytes = base58check.decode(ZPUB).slice();
bytes.set([0x04, 0x88, 0xb2, 0x1e]);
const plain = base58check.encode(bytes);
const taproot = `tr([73c5da0a/86'/0'/0']${XPUB_86}/<0;1>/*)`;

it.each([
  ['a key that tells its kind', ZPUB, ZPUB],
  ['one with its origin', `[73c5da0a/84'/0'/0']${ZPUB}`, ZPUB],
  ['a general key, by its origin', `[73c5da0a/84h/0h/0h]${plain}`, ZPUB],
  ['one that goes on to the addresses', `[73c5da0a/84h/0h/0h]${plain}/<0;1>/*`, ZPUB],
  ['a general key alone', plain, plain],
  ['a descriptor', `wpkh([73c5da0a/84'/0'/0']${plain}/<0;1>/*)`, ZPUB],
  ['a taproot account by its origin', `[73C5DA0A/86h/0h/0h]${XPUB_86}`, taproot],
  ['a taproot descriptor', taproot, taproot],
  ['no half of a key', ZPUB.slice(0, -1), undefined],
  ['no address', 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu', undefined],
  ['nothing', '', undefined],
])('reads %s', (_, text, descriptor) => {
  expect(normalizeAccountDescriptor(text, networks.bitcoin)).toBe(descriptor);
});
