import { networksCollection } from '@velto-common/wallet-config';
import { getAvailableAccountTypes, getDerivationType } from '@velto-common/wallet-utils';
import type { AccountType } from '@velto-networks/core';
import { describe, expect, it } from 'vitest';
import { getCoinInfoOrThrow } from '../../data/coinInfo';
import { getHDPath, getSlip44ByPath } from '../../utils/paths';
import { ACCOUNT_TYPES, CARDANO_DERIVATIONS, substituteBip43Path } from './accountTypes';

// The app's record of a network and this library's own say some things twice.
describe.each(networksCollection)('$name', ({ symbol, decimals, chainId, backendOptions }) => {
  const coinInfo = getCoinInfoOrThrow(symbol);
  const rows = ACCOUNT_TYPES.filter((row) => row.symbol === symbol);

  it('has the same kinds of accounts, in the same order', () => {
    const known = getAvailableAccountTypes(symbol, { isDebug: true });
    expect(rows).toEqual(
      known.map(({ accountType: type, bip43Path: path }) => ({ symbol, type, path })),
    );
  });

  it('is the same coin', () => {
    for (const { path } of rows)
      expect(getSlip44ByPath(getHDPath(substituteBip43Path(path, 0)))).toBe(coinInfo.slip44);
    expect(coinInfo).toMatchObject({
      decimals,
      ...(chainId && { chainId }),
      blockchainLink: { type: backendOptions[0]?.type },
    });
  });
});

it('derives Cardano accounts as the app does when it adds one', () => {
  for (const [type, derivation] of Object.entries(CARDANO_DERIVATIONS))
    expect(getDerivationType(type as AccountType)).toBe(derivation);
});
