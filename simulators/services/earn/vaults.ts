// The maker's worker hands on the catalogue of vaults (https://docs.yield.xyz, "Yields") and the rewards that
// they pay (https://docs.merkl.xyz, "User rewards").

import { getNetwork } from '@velto-common/wallet-config';
import type { NetworkSymbol } from '@velto-networks/core';
import {
  type Chains,
  createRewardTree,
  DISTRIBUTOR,
  MORPHO_TOKEN,
  publishRewards,
  type Reward,
  type SimulatedVault,
  VAULTS,
} from '@velto-simulators/chains';
import type { Abi } from 'viem';
import {
  decodeFunctionResult,
  encodeFunctionData,
  formatUnits,
  getAddress,
  type Hex,
  parseAbi,
} from 'viem';

const abi = parseAbi([
  'function convertToAssets(uint256 shares) view returns (uint256)',
  'function claimed(address user, address token) view returns (uint256)',
]);

/** Rates are fractions: 0.04567 is 4.57 %. */
const RATES = [0.04567, 0.0391, 0.0212, 0.0519];

function ask(
  chains: Chains,
  chain: string,
  to: string,
  functionName: 'convertToAssets' | 'claimed',
  args: readonly unknown[],
): bigint | undefined {
  try {
    const { data } = chains
      .evm(chain)
      .ledger.try({ to, data: encodeFunctionData({ abi: abi as Abi, functionName, args }) });
    return decodeFunctionResult({ abi, functionName, data }) as bigint;
  } catch {
    return undefined;
  }
}

const toToken = ({ contract, ...token }: SimulatedVault['asset']) => ({
  ...token,
  address: contract,
});

function describe(chains: Chains, vault: SimulatedVault, rate: number) {
  const { chain, contract, name, asset } = vault;
  const { yieldCatalogId, chainId } = getNetwork(chain as NetworkSymbol);
  const token = { ...toToken(asset), network: yieldCatalogId };
  const shares = { address: contract, symbol: 'VLT', name, decimals: asset.decimals };
  // The price is asked for very many shares: the contract rounds down, and it has to fit large holdings as
  // well.
  const places = asset.decimals + 12;
  const worth = ask(chains, chain, contract, 'convertToAssets', [10n ** BigInt(places)]);
  const lent = Math.round(rate * 0.8 * 1e5) / 1e5;
  return {
    id: `${yieldCatalogId}-${asset.symbol.toLowerCase()}-${contract.toLowerCase()}-4626-vault`,
    network: yieldCatalogId,
    chainId: String(chainId),
    token,
    inputTokens: [token],
    outputToken: { ...shares, network: yieldCatalogId },
    providerId: 'morpho',
    rewardRate: {
      total: rate,
      rateType: 'APY',
      components: [
        { rate: lent, rateType: 'APY', token, yieldSource: 'lending' },
        {
          rate: Math.round((rate - lent) * 1e5) / 1e5,
          rateType: 'APY',
          token: { ...toToken(MORPHO_TOKEN), network: yieldCatalogId },
          yieldSource: 'protocol_incentive',
        },
      ],
    },
    status: { enter: true, exit: true },
    metadata: { name, underMaintenance: false, deprecated: false },
    state: {
      pricePerShareState: {
        price: worth === undefined ? 1 : Number(formatUnits(worth, places)),
        shareToken: shares,
        quoteToken: token,
      },
    },
  };
}
export type CatalogueEntry = ReturnType<typeof describe>;

type World = {
  chains: Chains;
  /** Tests change entries here before they are answered. */
  change: (entry: CatalogueEntry) => unknown;
  rewards: (Reward & { chain: string })[];
};

export function answerCatalogue(
  { chains, change }: World,
  { path, query }: { path: string; query: URLSearchParams },
): unknown {
  const entries = VAULTS.map((vault, place) => describe(chains, vault, RATES[place] ?? 0.03));
  const [, id] = path.split('/').slice(1);
  if (id) {
    const found = entries.find((entry) => entry.id === decodeURIComponent(id));
    return found && change(found);
  }
  const wanted = query.get('outputTokens')?.toLowerCase().split(',');
  const network = query.get('network');
  const items = entries.filter(
    (entry) =>
      (!wanted || wanted.includes(entry.outputToken.address.toLowerCase())) &&
      (!network || entry.network === network),
  );
  const offset = Number(query.get('offset') ?? 0);
  const limit = Number(query.get('limit') ?? 20);
  return {
    total: items.length,
    offset,
    limit,
    items: items.slice(offset, offset + limit).map(change),
  };
}

/** Lets a chain's distributor pay all rewards of that chain. */
export function distribute({ chains, rewards }: World, chain: string): void {
  const { root } = createRewardTree(rewards.filter((one) => one.chain === chain));
  chains.evm(chain).call(publishRewards(root));
}

export function answerRewards(
  { chains, rewards }: World,
  questions: readonly { address: string; chainId: number }[],
) {
  return questions.map(({ address, chainId }) => {
    const ofChain = rewards.filter(
      ({ chain }) => getNetwork(chain as NetworkSymbol).chainId === chainId,
    );
    const { root, proofs } = createRewardTree(ofChain);
    const own = ofChain.flatMap(({ chain, user, token, amount }, place) => {
      if (user.toLowerCase() !== address.toLowerCase()) return [];
      const args = [getAddress(user), getAddress(token)];
      const claimed = ask(chains, chain, DISTRIBUTOR, 'claimed', args) ?? 0n;
      const info = chains.evm(chain).ledger.tokenAt(getAddress(token));
      return {
        root,
        distributionChainId: chainId,
        recipient: getAddress(user),
        amount: String(amount),
        claimed: String(claimed),
        pending: '0',
        claimable: String(amount - claimed),
        proofs: proofs[place] as Hex[],
        token: {
          address: getAddress(token),
          chainId,
          symbol: info?.symbol ?? '',
          decimals: info?.decimals ?? 18,
        },
      };
    });
    const total = own.reduce((sum, { claimable }) => sum + BigInt(claimable), 0n);
    return { chainId, address, rewards: own, totalClaimable: String(total) };
  });
}
