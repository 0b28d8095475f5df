import {
  decodeFunctionData,
  encodeAbiParameters,
  encodeFunctionResult,
  getAddress,
  type Hex,
  parseAbi,
  parseAbiParameters,
} from 'viem';
import { namehash } from 'viem/ens';

/** ENS answers here for all names, whichever contract holds them. */
export const UNIVERSAL_RESOLVER = getAddress('0xeeeeeeee14d718c2b47d9923deab1335e144eeee');

const abi = parseAbi([
  'function resolve(bytes name, bytes data) view returns (bytes, address)',
  'function reverse(bytes lookupAddress, uint256 coinType) view returns (string, address, address)',
]);
const addressOf = parseAbi(['function addr(bytes32 node) view returns (address)']);

/** Names lead to addresses. An address with several names goes by the first one. */
export class Names extends Map<string, string> {
  /** The contract turns some questions down, as for a name that nobody has: then there is no answer. */
  read(data: Hex): Hex | undefined {
    try {
      const { functionName, args } = decodeFunctionData({ abi, data });
      const entries = [...this];
      if (functionName === 'reverse') {
        const [name = ''] = entries.find(([, owner]) => owner === getAddress(args[0])) ?? [];
        const result = [name, UNIVERSAL_RESOLVER, UNIVERSAL_RESOLVER] as const;
        return encodeFunctionResult({ abi, functionName, result });
      }
      const [node] = decodeFunctionData({ abi: addressOf, data: args[1] }).args;
      const found = entries.find(([name]) => namehash(name) === node)?.[1];
      if (!found) return undefined;
      const record = encodeAbiParameters(parseAbiParameters('address'), [getAddress(found)]);
      return encodeFunctionResult({ abi, functionName, result: [record, UNIVERSAL_RESOLVER] });
    } catch {
      return undefined;
    }
  }
}
