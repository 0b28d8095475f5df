import { resolveAfter } from '@korvel/utils';
import {
  decodeFunctionData,
  encodeAbiParameters,
  encodeFunctionResult,
  getAddress,
  parseAbi,
  parseAbiParameters,
} from 'viem';
import { namehash } from 'viem/ens';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { ONCHAIN_CALL_TIMEOUT_MS } from './callEnsUniversalResolver';
import { createEthereumNamedAddressResolverCompositionRoot } from './resolver';
import type { NameResolutionConnect } from './types';

const vitalik = '0xd8dA6BF26964aF9D7eEd9e03E53415D37aA96045';
const other = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';

const abi = parseAbi([
  'function resolve(bytes name, bytes data) view returns (bytes, address)',
  'function reverse(bytes lookupAddress, uint256 coinType) view returns (string, address, address)',
]);
const addr = parseAbi(['function addr(bytes32 node) view returns (address)']);

type World = {
  /** What the chain knows, by name. */
  names?: Record<string, string>;
  primaryNames?: Record<string, string>;
  chainDelay?: number;
  chainError?: string;
  /** What the indexer knows, by name. */
  indexed?: Record<string, string>;
  indexerDelay?: number;
};

/** A backend with an ENS contract on its chain, and an indexer that knows names by itself. */
function createBackend(world: World) {
  const asked: string[] = [];
  const answer = <T>(payload: T) => ({ success: true as const, payload });
  const connect: NameResolutionConnect = {
    blockchainEvmRpcCall: async ({ to, from, data }) => {
      asked.push('chain');
      expect([to, from]).toEqual([
        '0xeeeeeeee14d718c2b47d9923deab1335e144eeee',
        `0x${'0'.repeat(40)}`,
      ]);
      await resolveAfter(world.chainDelay);
      if (world.chainError) return { success: false, error: { message: world.chainError } };
      const call = decodeFunctionData({ abi, data: data as `0x${string}` });
      if (call.functionName === 'reverse') {
        const name = world.primaryNames?.[getAddress(call.args[0])] ?? '';
        return answer({
          data: encodeFunctionResult({
            abi,
            functionName: 'reverse',
            result: [name, other, other],
          }),
        });
      }
      const { args } = decodeFunctionData({ abi: addr, data: call.args[1] });
      const known = Object.entries(world.names ?? {}).find(([name]) => namehash(name) === args[0]);
      const record = encodeAbiParameters(parseAbiParameters('address'), [
        (known?.[1] ?? `0x${'0'.repeat(40)}`) as `0x${string}`,
      ]);
      return answer({
        data: encodeFunctionResult({ abi, functionName: 'resolve', result: [record, other] }),
      });
    },
    getAccountInfo: async ({ descriptor }) => {
      asked.push(`indexer: ${descriptor}`);
      await resolveAfter(world.indexerDelay);
      const found = world.indexed?.[descriptor];
      return found
        ? answer({ descriptor: found })
        : { success: false, error: { message: 'Unknown name' } };
    },
  };
  const { ethereumNamedAddressResolver } = createEthereumNamedAddressResolverCompositionRoot({
    getKorvelConnect: () => connect,
  });
  return { asked, ...ethereumNamedAddressResolver };
}

describe('named addresses', () => {
  // The code that resolves is loaded on first use: once, before the clock is stopped.
  beforeEach(async () => {
    await createBackend({ names: { 'a.eth': other } }).resolveNamedAddress('a.eth', 'eth');
    vi.useFakeTimers();
  });
  afterEach(() => vi.useRealTimers());

  const settle = async <T>(promise: Promise<T>) => {
    const settled = promise.catch((error: Error) => error.message);
    await vi.runAllTimersAsync();
    return settled;
  };

  const late = ONCHAIN_CALL_TIMEOUT_MS + 1;

  it.each<[string, World, string, unknown, string[]]>([
    ['the chain answers', { names: { 'vitalik.eth': vitalik } }, 'vitalik.eth', vitalik, ['chain']],
    [
      'a name in its normal form',
      { names: { 'vitalik.eth': vitalik } },
      'VITALIK.eth',
      vitalik,
      ['chain'],
    ],
    // Knowing no address is an answer as well.
    ['the chain knows no address', { indexed: { 'a.eth': other } }, 'a.eth', undefined, ['chain']],
    [
      'the chain call fails',
      { chainError: 'execution reverted', indexed: { 'a.eth': other } },
      'a.eth',
      other,
      ['chain', 'indexer: a.eth'],
    ],
    [
      'the chain call takes too long',
      { names: { 'a.eth': vitalik }, chainDelay: late, indexed: { 'a.eth': other } },
      'a.eth',
      other,
      ['chain', 'indexer: a.eth'],
    ],
    [
      'the indexer names no address',
      { chainError: 'no', indexed: { 'a.eth': 'xpub' } },
      'a.eth',
      undefined,
      ['chain', 'indexer: a.eth'],
    ],
    [
      'nobody knows the name',
      { chainError: 'no' },
      'a.eth',
      'Unknown name',
      ['chain', 'indexer: a.eth'],
    ],
    [
      'nobody answers in time',
      { chainDelay: late, indexerDelay: 5000 },
      'a.eth',
      'Aborted by timeout',
      ['chain', 'indexer: a.eth'],
    ],
    [
      'a look-alike with a Cyrillic letter',
      { chainError: 'no', indexed: { 'vit\u0430lik.eth': other } },
      'vit\u0430lik.eth',
      expect.stringContaining('mixture'),
      [],
    ],
  ])('resolves when %s', async (_case, world, name, expected, asked) => {
    const backend = createBackend(world);
    expect(await settle(backend.resolveNamedAddress(name, 'eth'))).toEqual(expected);
    expect(backend.asked).toEqual(asked);
    expect(vi.getTimerCount()).toBe(0);
  });

  it('turns to the indexer on time, and a late answer changes nothing', async () => {
    const backend = createBackend({
      names: { 'a.eth': vitalik },
      chainDelay: late,
      indexed: { 'a.eth': other },
      indexerDelay: 10,
    });
    const answers: unknown[] = [];
    backend.resolveNamedAddress('a.eth', 'eth').then((address) => answers.push(address));
    await vi.advanceTimersByTimeAsync(ONCHAIN_CALL_TIMEOUT_MS - 1);
    expect(backend.asked).toEqual(['chain']);
    await vi.advanceTimersByTimeAsync(1);
    expect(backend.asked).toEqual(['chain', 'indexer: a.eth']);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(answers).toEqual([other]);
  });

  it.each<[string, World, unknown]>([
    ['vitalik.eth', { primaryNames: { [vitalik]: 'vitalik.eth' } }, 'vitalik.eth'],
    ['nothing when there is none', {}, undefined],
    [
      'nothing for a name that only looks normal',
      { primaryNames: { [vitalik]: 'Vitalik.eth' } },
      undefined,
    ],
    [
      'the failure, never asking the indexer',
      { chainDelay: late, indexed: { [vitalik]: vitalik } },
      'Name resolution timed out',
    ],
  ])('answers for an address %s', async (_case, world, expected) => {
    const backend = createBackend(world);
    expect(await settle(backend.reverseResolveAddress(vitalik, 'eth'))).toBe(expected);
    expect(backend.asked).toEqual(['chain']);
  });

  it.each([
    ['vitalik.eth', true],
    ['pay.me.eth', true],
    ['\u00f6bb.at', true],
    [vitalik, false],
    ['vitalik', false],
    ['https://vitalik.eth', false],
    ['.eth', false],
    ['two words.eth', false],
  ])('takes "%s" for a name: %s', (text, expected) => {
    expect(createBackend({}).isNameLike(text)).toBe(expected);
  });
});
