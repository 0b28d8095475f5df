import { createAccount, createAddress } from '@velto-common/wallet-utils/testing';
import { describe, expect, it } from 'vitest';
import {
  getFirstFreshAddress,
  getReceiveAddressForFlowEntry,
  getReceiveAddressToAdd,
} from './freshAddresses';

describe('receive addresses', () => {
  const path = (index: number) => `m/84'/0'/0'/0/${index}`;
  const unused = [8, 9, 10, 11].map((index) => createAddress(`a${index}`, path(index)));
  const account = createAccount('btc', { addresses: { used: [], unused, change: [] } });
  const state = {
    account,
    touchedAddresses: [],
    labeledUnusedAddresses: [],
    pendingAddresses: [],
    isAccountUtxoBased: true,
  };

  it('never offers one that lies before a revealed one', () => {
    // As text, "…/10" would come before "…/9".
    const first = (revealed: number[], skipped: string[] = []) =>
      getFirstFreshAddress(
        account,
        revealed.map((index) => ({ path: path(index) })),
        skipped,
        true,
      )?.address;
    expect([first([]), first([9]), first([9], ['a10']), first([11])]).toEqual([
      'a8',
      'a10',
      'a11',
      undefined,
    ]);
  });

  it('leaves out what is labelled or awaited, and has an address even when all are given out', () => {
    const entry = (changes: object) => getReceiveAddressForFlowEntry({ ...state, ...changes });
    expect(entry({ labeledUnusedAddresses: ['a8'], pendingAddresses: ['a9'] })?.address).toBe(
      'a10',
    );
    const touchedAddresses = unused.map(({ path }) => ({ path }));
    expect(entry({ touchedAddresses, pendingAddresses: ['a8'] })?.address).toBe('a9');
  });

  it('reveals one address after the other until the wallet would lose sight of them', () => {
    const touchedAddresses: { path: string; address: string }[] = [];
    const currentFreshAddress = getReceiveAddressForFlowEntry(state);
    for (;;) {
      const next = getReceiveAddressToAdd({ ...state, touchedAddresses, currentFreshAddress });
      if (!next) break;
      touchedAddresses.push(next);
    }
    expect(touchedAddresses.map(({ address }) => address)).toEqual(['a9', 'a10', 'a11']);
  });

  it('is the one address of an account without a list', () => {
    const ripple = createAccount('xrp', {
      descriptor: 'rMe',
      history: { total: 4, unconfirmed: 0 },
    });
    const all = { ...state, account: ripple, isAccountUtxoBased: false, pendingAddresses: ['rMe'] };
    expect(getReceiveAddressForFlowEntry(all)).toMatchObject({ address: 'rMe', transfers: 4 });
    expect(getReceiveAddressToAdd(all)).toBeUndefined();
  });
});
