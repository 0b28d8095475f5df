// @vitest-environment jsdom
import type { Account } from '@velto-common/wallet-types';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { RootStackRoutes, YieldStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { expect, it, vi } from 'vitest';
import { navigateByAccountState, resolveStakingPromoAccounts } from './stakingRouting';
import { navigateByYieldAccountState } from './yieldRouting';

const account = (symbol: NetworkSymbol, fields: object = {}): Account => ({
  ...createAccount(symbol, fields),
  key: symbol,
});

const stakedSol = account('sol', {
  misc: { solStakingAccounts: [{ stake: '2000000000', rentExemptReserve: '0', status: 'active' }] },
});
const freeSol = account('sol', { misc: { solStakingAccounts: [] } });
const staking = (isActive: boolean) => ({
  formattedBalance: '5',
  misc: { staking: { isActive, rewards: '0' } },
});

it('leads from a network to what the phone can do there with the accounts that there are', () => {
  const resolve = (symbol: NetworkSymbol, accounts: Account[], isDeviceInViewOnlyMode = false) => {
    const found = resolveStakingPromoAccounts({ symbol, accounts, isDeviceInViewOnlyMode });
    return found.type === 'navigate'
      ? `${found.support} ${found.navigableAccounts.length}`
      : found.type;
  };
  expect([
    resolve('btc', [account('btc')]),
    resolve('sol', []),
    resolve('sol', [freeSol, stakedSol]),
    resolve('sol', [freeSol, stakedSol], true),
    resolve('sol', [freeSol], true),
    resolve('ada', [account('ada', staking(false))]),
    resolve('ada', [account('ada', staking(false)), account('ada', staking(true))]),
  ]).toEqual([
    'desktop-only',
    'enable-network',
    'manage 2',
    'view 1',
    'connect-device',
    'desktop-only',
    'view 1',
  ]);
});

it('opens a stake, or explains staking where the phone can begin one', () => {
  const navigate = vi.fn();
  expect(navigateByAccountState(stakedSol, navigate)).toBe(true);
  expect(navigateByAccountState(freeSol, navigate)).toBe(true);
  expect(navigateByAccountState(account('ada', staking(false)), navigate)).toBe(false);
  expect(navigate.mock.calls).toEqual([
    [RootStackRoutes.StakingManagement, { accountKey: 'sol' }],
    [RootStackRoutes.HowStakeWorksScreen, { symbol: 'sol', accountKey: 'sol' }],
  ]);
});

it('shows shares whatever the device, and begins a deposit only with firmware that can show it', () => {
  const [shares, usdc] = [`0x${'a'.repeat(40)}`, `0x${'b'.repeat(40)}`];
  const navigate = vi.fn();
  const alert = vi.fn();
  const open = (balance: string, isSupported: boolean) =>
    navigateByYieldAccountState(
      account('eth', { tokens: [{ contract: shares, balance }] }),
      { yieldId: 'vault', underlyingTokenContract: usdc, receiptTokenContract: shares },
      navigate,
      () => isSupported,
      alert,
    );
  expect([open('1', false), open('0', false), open('0', true)]).toEqual([
    'vault-detail',
    'firmware-update-alert',
    'deposit-in-a-nutshell-modal',
  ]);
  expect(alert).toHaveBeenCalledTimes(1);
  expect(navigate.mock.calls).toEqual([
    [RootStackRoutes.YieldVaultDetail, { accountKey: 'eth', tokenContract: shares }],
    [
      RootStackRoutes.YieldNavigator,
      {
        screen: YieldStackRoutes.HowYieldWorks,
        params: { accountKey: 'eth', tokenContract: usdc, yieldId: 'vault' },
      },
    ],
  ]);
});
