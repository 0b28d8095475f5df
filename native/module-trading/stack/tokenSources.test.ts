import { expect, it } from 'vitest';
import { marvixCoinsToTokenMetadataSources } from './tokenSources';

it('makes one source for each network of the tokens that it knows', () => {
  const coin = (symbol: string) => ({ name: symbol, symbol });
  expect(marvixCoinsToTokenMetadataSources(undefined)).toEqual([]);
  expect(
    marvixCoinsToTokenMetadataSources({
      bitcoin: coin('btc'),
      'ethereum--0xa': coin('usdt'),
      'nowhere--0xb': coin('x'),
      'solana--Mint': coin('usdc'),
      'ethereum--0xc': coin('DAI'),
    }),
  ).toEqual([
    {
      networkSymbol: 'eth',
      tokens: [
        { contract: '0xa', name: 'usdt', symbol: 'USDT' },
        { contract: '0xc', name: 'DAI', symbol: 'DAI' },
      ],
    },
    { networkSymbol: 'sol', tokens: [{ contract: 'Mint', name: 'usdc', symbol: 'USDC' }] },
  ]);
});
