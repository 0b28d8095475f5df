import { scheduleAction } from '@korvel/utils';
import type { NamedAddressResolver, NetworkSymbol } from '@velto-networks/core';
import { isAddressLike } from '../addresses';
import { ONCHAIN_CALL_TIMEOUT_MS } from './callEnsUniversalResolver';
import type { NameDependencies, ResolveNamedAddress, ReverseResolveAddress } from './types';

/** Where the ENS contracts are. */
const SYMBOLS_WITH_NAMES: readonly NetworkSymbol[] = ['eth', 'tsep'];

/** Time for the indexer, when the chain gave no answer in its own. */
const FALLBACK_MS = 5000;

export const createResolveNamedAddressViaKestrix =
  ({ getKorvelConnect }: NameDependencies): ResolveNamedAddress =>
  async (name, coin, options) => {
    // Here too: a name that merely looks like another one must not reach the indexer.
    const { normalize } = await import('viem/ens');
    const answer = await getKorvelConnect().getAccountInfo({
      descriptor: normalize(name),
      coin,
      identity: options?.identity,
      details: 'basic',
    });
    if (!answer.success) throw new Error(answer.error.message);
    const { descriptor } = answer.payload;
    return isAddressLike(descriptor) ? descriptor : undefined;
  };

type Resolvers = {
  resolveNamedAddressOnchain: ResolveNamedAddress;
  resolveViaKestrix: ResolveNamedAddress;
};

/** Asks the chain; only when that fails, and not when it knows no address, asks the indexer. */
export const createResolveNamedAddress =
  ({ resolveNamedAddressOnchain, resolveViaKestrix }: Resolvers): ResolveNamedAddress =>
  (...question) =>
    scheduleAction(
      () => resolveNamedAddressOnchain(...question).catch(() => resolveViaKestrix(...question)),
      { attempts: 1, timeout: ONCHAIN_CALL_TIMEOUT_MS + FALLBACK_MS },
    );

type Workings = {
  resolveNamedAddress: ResolveNamedAddress;
  reverseResolveAddress: ReverseResolveAddress;
};

export const createEthereumNamedAddressResolver = (workings: Workings): NamedAddressResolver => ({
  supportsNamedAddress: (symbol) => SYMBOLS_WITH_NAMES.includes(symbol),
  // Something, a dot, and an ending: "velto.eth", and names of the old internet as well.
  isNameLike: (text) => /^[^\s/:@]+\.[^\s/:@.]{2,}$/.test(text),
  ...workings,
});

async function loadWorkings(dependencies: NameDependencies): Promise<Workings> {
  const [{ createCallEnsUniversalResolver }, onchain] = await Promise.all([
    import('./callEnsUniversalResolver'),
    import('./onchainNames'),
  ]);
  const callEnsUniversalResolver = createCallEnsUniversalResolver(dependencies);
  return {
    resolveNamedAddress: createResolveNamedAddress({
      resolveNamedAddressOnchain: onchain.createResolveNamedAddressViaEnsUniversalResolver({
        callEnsUniversalResolver,
      }),
      resolveViaKestrix: createResolveNamedAddressViaKestrix(dependencies),
    }),
    reverseResolveAddress: onchain.createReverseResolveAddressViaEnsUniversalResolver({
      callEnsUniversalResolver,
    }),
  };
}

export const createEthereumNamedAddressResolverCompositionRoot = (
  dependencies: NameDependencies,
): { ethereumNamedAddressResolver: NamedAddressResolver } => ({
  ethereumNamedAddressResolver: createEthereumNamedAddressResolver({
    resolveNamedAddress: async (...question) =>
      (await loadWorkings(dependencies)).resolveNamedAddress(...question),
    reverseResolveAddress: async (...question) =>
      (await loadWorkings(dependencies)).reverseResolveAddress(...question),
  }),
});
