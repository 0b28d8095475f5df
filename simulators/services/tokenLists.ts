import { MORPHO_TOKEN, VAULTS } from '@velto-simulators/chains';
import { answerJson, type Simulator } from '@velto-simulators/loopback';

const RANKED = [
  ['0xdac17f958d2ee523a2206206994597c13d831ec7', 'usdt', 'Tether', 140_000_000_000],
  ['0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48', 'usdc', 'USD Coin', 60_000_000_000],
].map(([address, symbol, name, marketCap]) => ({
  assetPlatformId: 'ethereum',
  address,
  symbol,
  name,
  marketCap,
}));

const SOLANA = {
  EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v: { name: 'USD Coin', symbol: 'USDC' },
};

const STELLAR = {
  'USDC-GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN': {
    name: 'USD Coin',
    home_domain: 'circle.com',
    rating: 9,
  },
  'AQUA-GBNZILSTVQZ4R7IKQDGHYGY2QXL5QOFJYQMXPKWRRM5PAV7Y4M67AQUA': {
    name: 'Aquarius',
    home_domain: 'aqua.network',
    rating: 7,
  },
};

const inVaults = (chain: string) =>
  VAULTS.filter((vault) => vault.chain === chain).flatMap(({ contract, asset }) => [
    contract.toLowerCase(),
    asset.contract.toLowerCase(),
  ]);

/** Known contracts, by the market's name of their network. */
const KNOWN: Record<string, readonly string[]> = {
  cardano: ['8db269c3ec630e06ae29f74bc39edd1f87c819f1056206e879a1cd61446a65644d6963726f555344'],
  base: inVaults('base'),
  ethereum: [
    '0xdac17f958d2ee523a2206206994597c13d831ec7',
    MORPHO_TOKEN.contract.toLowerCase(),
    ...inVaults('eth'),
  ],
  solana: Object.keys(SOLANA),
  stellar: Object.keys(STELLAR),
  tron: ['TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'],
};

/**
 * The maker's lists of tokens that are no fakes. Mount it at "/services/data/velto/definitions"; `lists`
 * may be changed, by names such as "ethereum.simple.coin".
 */
export function createTokenListsService() {
  const lists: Record<string, unknown> = {
    'ranked.coin': RANKED,
    'solana.advanced.coin': SOLANA,
    'stellar.advanced.coin': STELLAR,
  };
  for (const [network, contracts] of Object.entries(KNOWN))
    lists[`${network}.simple.coin`] = contracts;
  /** The names that were asked for. */
  const requests: string[] = [];

  const find = (name: string) => {
    requests.push(name);
    // A network without known tokens has a list all the same.
    return lists[name] ?? (/\.simple\.(coin|nft)$/.test(name) ? [] : undefined);
  };
  const simulator: Simulator = {
    http({ path }, response) {
      const [, name] = /^\/(?:stable|develop)\/(.+)\.definitions\.v1\.json$/.exec(path) ?? [];
      const list = name && find(name);
      response.setHeader('access-control-allow-origin', '*');
      answerJson(response, list ?? { error: 'not found' }, list ? 200 : 404);
    },
  };
  return { simulator, lists, requests };
}
