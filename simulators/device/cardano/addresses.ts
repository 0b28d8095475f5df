// Cardano's keys and addresses follow CIP-19. The three ways of derivation are one here, since they differ for
// some wallets of 24 words alone.
import { MessagesSchema } from '@korvel/messages';
import { concatBytes, hexToBytes } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { bech32 } from '@scure/base';
import { allowUnusualPath } from '../accounts';
import type { Call } from '../call';
import { dataError, ensure, Failure } from '../failure';
import { hardened } from '../keys/path';
import { deriveCardano, publicKeyOf } from './keys';

type Parameters = MessagesSchema.CardanoAddressParametersType;
type Kind = keyof typeof MessagesSchema.CardanoAddressType;

const PURPOSES = [1852, 1854, 44].map(hardened);
export const MAINNET = 1;

export async function keyAt(call: Call, path: readonly number[]) {
  const wallet = await call.wallet();
  if (!call.session.hasCardano)
    throw new Failure('Failure_InvalidSession', 'This session was opened without Cardano');
  const isUsual = PURPOSES.includes(path[0] ?? 0) && path[1] === hardened(1815);
  if (!isUsual) await allowUnusualPath(call, path);
  return deriveCardano(wallet, path);
}

export async function keyHash(
  call: Call,
  path: readonly number[] | undefined,
): Promise<Uint8Array> {
  ensure(path?.length === 5, 'A key of an address has five levels');
  return blake2b(publicKeyOf(await keyAt(call, path)), { dkLen: 28 });
}

const given = (hash: string | undefined) => {
  ensure(hash?.length === 56, 'A hash of 28 bytes is missing');
  return hexToBytes(hash);
};

/** Writes a part of a pointer in groups of 7 bits. */
const variableNumber = (value: number) => {
  const groups = [value & 0x7f];
  for (let rest = Math.floor(value / 128); rest > 0; rest = Math.floor(rest / 128))
    groups.unshift((rest & 0x7f) | 0x80);
  return Uint8Array.from(groups);
};

async function addressParts(call: Call, kind: Kind, parameters: Parameters) {
  const payment = () => keyHash(call, parameters.address_n);
  const staking = async () =>
    parameters.staking_key_hash
      ? given(parameters.staking_key_hash)
      : keyHash(call, parameters.address_n_staking);
  const paymentScript = () => given(parameters.script_payment_hash);
  const stakingScript = () => given(parameters.script_staking_hash);
  const pointer = () => {
    const { certificate_pointer: place } = parameters;
    ensure(place, 'The pointer is missing');
    const { block_index, tx_index, certificate_index } = place;
    return concatBytes(...[block_index, tx_index, certificate_index].map(variableNumber));
  };
  switch (kind) {
    case 'BASE':
      return [await payment(), await staking()];
    case 'BASE_SCRIPT_KEY':
      return [paymentScript(), await staking()];
    case 'BASE_KEY_SCRIPT':
      return [await payment(), stakingScript()];
    case 'BASE_SCRIPT_SCRIPT':
      return [paymentScript(), stakingScript()];
    case 'POINTER':
      return [await payment(), pointer()];
    case 'POINTER_SCRIPT':
      return [paymentScript(), pointer()];
    case 'ENTERPRISE':
      return [await payment()];
    case 'ENTERPRISE_SCRIPT':
      return [paymentScript()];
    case 'REWARD':
      return [await staking()];
    case 'REWARD_SCRIPT':
      return [stakingScript()];
    default:
      throw dataError('Unsupported kind of address');
  }
}

export async function cardanoAddress(
  call: Call,
  parameters: Parameters,
  networkId: number,
): Promise<{ address: string; bytes: Uint8Array }> {
  const { address_type: type } = parameters;
  const kind = (typeof type === 'number' ? MessagesSchema.CardanoAddressType[type] : type) as Kind;
  const header = (MessagesSchema.CardanoAddressType[kind] << 4) | networkId;
  const parts = await addressParts(call, kind, parameters);
  const bytes = concatBytes(Uint8Array.of(header), ...parts);
  const prefix = kind.startsWith('REWARD') ? 'stake' : 'addr';
  const suffix = networkId === MAINNET ? '' : '_test';
  return { address: bech32.encode(`${prefix}${suffix}`, bech32.toWords(bytes), false), bytes };
}
