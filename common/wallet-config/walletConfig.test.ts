import type { NetworkSymbol } from '@velto-networks/core';
import { describe, expect, it } from 'vitest';
import {
  getAssetName,
  getDisplaySymbol,
  getExplorerPageUrl,
  getNetwork,
  getNetworkByEvmChainId,
  getNetworkOptional,
  getParsedExplorerUrls,
  getStakingProviderByCardanoPoolId,
  getStakingProviderByEthereumPoolName,
  getStakingProviderBySolanaVoterPubkey,
  getStakingProviderByTronSrAddress,
  isAccountBasedNetwork,
  isNetworkSymbol,
  isSingleAccountType,
  isTestnet,
  LUGANODES_TRON_SRS,
  networksCollection,
  PROD_STAKING_SYMBOLS,
  STAKING_SYMBOLS,
  STAKING_TYPES,
} from '.';
import { getTestnetSymbols } from './lookups';
import { FIVE_BINARIES_POOLS } from './staking';

describe('lookups', () => {
  it.each<[Parameters<typeof getAssetName>[0], string]>([
    [{ symbol: 'eth', tokenName: null, tokenSymbol: 'USDC' }, 'USDC'],
    [{ symbol: 'eth', tokenName: 'USD Coin', tokenSymbol: 'USDC' }, 'USD Coin'],
    [{ symbol: 'eth', tokenName: null, tokenSymbol: null }, ''],
    [{ symbol: 'xlm' }, 'Stellar'],
    [{ symbol: 'txlm' }, 'Stellar Testnet'],
    [{ symbol: 'base' }, 'Ethereum'],
    [{ symbol: 'bsc' }, 'BNB'],
  ])('name %o "%s"', (asset, name) => {
    expect(getAssetName(asset)).toBe(name);
  });

  it('answer nothing for what they do not know', () => {
    // "constructor" is no network, though every record has it.
    for (const text of ['xyz', '', 'constructor', 'BTC']) {
      expect(isNetworkSymbol(text)).toBe(false);
      expect(getNetworkOptional(text)).toBeUndefined();
    }
    expect(isTestnet('xyz' as NetworkSymbol)).toBe(false);
    expect(getNetworkByEvmChainId(8453)?.symbol).toBe('base');
    expect(getNetworkByEvmChainId(7)).toBeUndefined();
  });

  it('tell symbols of coins from those of tokens', () => {
    expect(getDisplaySymbol('BSC')).toBe('BNB');
    expect(getDisplaySymbol('ARB', '0x912ce59144191c1204e64559fe8253a0e49e6548')).toBe('ARB');
    expect(getDisplaySymbol('USDC')).toBe('USDC');
  });

  it('tell how accounts are made', () => {
    expect(isSingleAccountType(getNetwork('sol'), 'root')).toBe(true);
    expect(isSingleAccountType(getNetwork('sol'), 'normal')).toBe(false);
    expect(
      ['btc', 'ada', 'eth', 'xrp'].map((symbol) => isAccountBasedNetwork(symbol as NetworkSymbol)),
    ).toEqual([false, false, true, true]);
  });

  it('list testnets and staking networks', () => {
    expect(getTestnetSymbols().every(isTestnet)).toBe(true);
    expect(getTestnetSymbols()).not.toContain('regtest');
    expect(STAKING_SYMBOLS).toEqual(['eth', 'thod', 'ada', 'sol', 'dsol', 'trx']);
    expect(PROD_STAKING_SYMBOLS).toEqual(['eth', 'ada', 'sol', 'trx']);
    expect(STAKING_TYPES).toEqual(['ethereum', 'cardano', 'solana', 'tron']);
  });
});

describe('explorers', () => {
  it.each<[NetworkSymbol, string]>([
    ['btc', 'https://mempool.space/tx/ab'],
    ['trx', 'https://tronscan.org/#/transaction/ab'],
    ['txlm', 'https://stellar.expert/explorer/testnet/tx/ab'],
    ['dsol', 'https://solscan.io/tx/ab?cluster=devnet'],
  ])('show a transaction on %s at %s', (symbol, url) => {
    const { explorer } = getNetwork(symbol);
    expect(getExplorerPageUrl(explorer, 'tx', 'ab')).toBe(url);
    // The settings keep links without the slash at their end, and a user types either form.
    expect(getExplorerPageUrl(getParsedExplorerUrls(explorer), 'tx', 'ab')).toBe(url);
  });

  it('are whole addresses', () => {
    for (const { symbol, explorer } of networksCollection)
      for (const { 0: kind, 1: url } of Object.entries(explorer))
        if (kind !== 'queryString') expect(URL.canParse(url), `${symbol} ${kind}`).toBe(true);
  });
});

it('knows staking providers by their exact ids alone', () => {
  expect(getStakingProviderByEthereumPoolName('Everstake')?.id).toBe('everstake');
  expect(getStakingProviderByEthereumPoolName('everstake')).toBeUndefined();
  expect(
    getStakingProviderBySolanaVoterPubkey('9QU2QSxhb24FUX3Tu2FpczXjpK3VYrvRudywSZaM29mF')?.id,
  ).toBe('everstake');
  expect(getStakingProviderByCardanoPoolId(FIVE_BINARIES_POOLS[0] ?? '')?.id).toBe('diravedividi');
  expect(getStakingProviderByTronSrAddress(LUGANODES_TRON_SRS[0] ?? '')?.id).toBe('luganodes');
  expect(getStakingProviderByTronSrAddress('TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t')).toBeUndefined();
});
