// Loaded when the first name is typed: the tables that tell look-alike letters apart are large.
import { decodeFunctionResult, encodeFunctionData, parseAbi, toHex } from 'viem';
import { namehash, normalize, packetToBytes } from 'viem/ens';
import { isAddressLike } from '../addresses';
import { asHex, type CallEnsUniversalResolver } from './callEnsUniversalResolver';
import type { ResolveNamedAddress, ReverseResolveAddress } from './types';

const universalResolver = parseAbi([
  'function resolve(bytes name, bytes data) view returns (bytes result, address resolver)',
  'function reverse(bytes lookupAddress, uint256 coinType) view returns (string name, address resolver, address reverseResolver)',
]);
const addressResolver = parseAbi(['function addr(bytes32 node) view returns (address)']);

const ETHEREUM_COIN_TYPE = 60n;
const NO_ADDRESS = /^0x0*$/;

type Dependencies = { callEnsUniversalResolver: CallEnsUniversalResolver };

export const createResolveNamedAddressViaEnsUniversalResolver =
  ({ callEnsUniversalResolver }: Dependencies): ResolveNamedAddress =>
  async (typed, coin, options) => {
    const name = normalize(typed);
    const question = encodeFunctionData({ abi: addressResolver, args: [namehash(name)] });
    const data = encodeFunctionData({
      abi: universalResolver,
      functionName: 'resolve',
      args: [toHex(packetToBytes(name)), question],
    });
    const answer = await callEnsUniversalResolver(coin, data, options?.identity);
    const [result] = decodeFunctionResult({
      abi: universalResolver,
      functionName: 'resolve',
      data: answer,
    });
    if (NO_ADDRESS.test(result)) return undefined;
    const address = decodeFunctionResult({ abi: addressResolver, data: result });
    return NO_ADDRESS.test(address) ? undefined : address;
  };

export const createReverseResolveAddressViaEnsUniversalResolver =
  ({ callEnsUniversalResolver }: Dependencies): ReverseResolveAddress =>
  async (address, coin, options) => {
    if (!isAddressLike(address)) throw new Error('Not an Ethereum address');
    const data = encodeFunctionData({
      abi: universalResolver,
      functionName: 'reverse',
      args: [asHex(address), ETHEREUM_COIN_TYPE],
    });
    const answer = await callEnsUniversalResolver(coin, data, options?.identity);
    const [name] = decodeFunctionResult({
      abi: universalResolver,
      functionName: 'reverse',
      data: answer,
    });
    return name && isNormal(name) ? name : undefined;
  };

/** Anyone may register a name that only looks like another one, but not in its normal form. */
function isNormal(name: string): boolean {
  try {
    return normalize(name) === name;
  } catch {
    return false;
  }
}
