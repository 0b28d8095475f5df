/*
 * Checks the vault helpers with plain objects in place of devices, catalogue entries and accounts:
 * firmware support, depositable balances, token matching, reward sums and the positions of an
 * account. The addresses below are shared by the cases, and their mixed case matters, because some
 * cases compare them with their lower-case form. No state is carried from one case to the next.
 */
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import type { Account, KorvelDevice } from '@velto-common/wallet-types';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { buildYieldClaimRewardTokens, isYieldSupported } from '..';
import { getYieldPositionItems } from '../positions/yieldPositions';
import { getYieldDepositableBalance } from './amounts';
import { doTokensMatch } from './vaults';

const WETH = '0xC02aaA39b223FE8D0A0e5C4F27eAD9083C756Cc2';
const USDC = '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48';
const SHARES = '0xBEEF01735c132Ada46AA9aA4c54623cAA92A64CB';

it('asks for the firmware that can show the transaction; the oldest model shows all as it is', () => {
  // The cast lets a few fields pass for a whole device. The mode is set only along with a version.
  const device = (model: string, version?: readonly number[]) => {
    const [major_version, minor_version, patch_version] = version ?? [];
    const features = { internal_model: model, major_version, minor_version, patch_version };
    return { features, ...(version && { mode: 'normal' }) } as KorvelDevice;
  };
  // Each result is a pair: deposit first, claim second.
  const flows = (one: KorvelDevice | undefined) =>
    (['deposit', 'claim'] as const).map((flowType) => isYieldSupported(one, { flowType }));
  expect(flows(device('QE30', [2, 12, 0]))).toEqual([true, false]);
  // One patch version above the line before, and only the answer for the claim changes.
  expect(flows(device('QE30', [2, 12, 1]))).toEqual([true, true]);
  expect(flows(device('QE30', [2, 11, 9]))).toEqual([false, false]);
  // Version 1.13.0 is below the minimum of both flows, so only the model can make these true.
  expect(flows(device('QA10', [1, 13, 0]))).toEqual([true, true]);
  expect(flows(undefined)).toEqual([false, false]);
});

it('counts the coins that could be wrapped for a vault that takes them', () => {
  const balance = (vaultTokenAddress: string, matchedTokenBalance?: string) =>
    getYieldDepositableBalance({
      networkSymbol: 'eth',
      nativeFormattedBalance: '1',
      vaultTokenAddress,
      matchedTokenBalance,
    });
  // The native balance of 1 counts for the WETH vault alone: 1 + 0.2 is 1.2, and 1 remains when no
  // WETH is held. For USDC it is left out, so a missing token balance gives 0.
  expect([balance(WETH, '0.2'), balance(USDC, '0.2'), balance(USDC), balance(WETH)]).toEqual([
    '1.2',
    '0.2',
    '0',
    '1',
  ]);
});

it('tells tokens apart by contract, and by name only without one', () => {
  const match = (first: object, second: object) =>
    doTokensMatch({
      networkSymbol: 'eth',
      firstToken: { symbol: 'USDC', decimals: 6, ...first },
      secondToken: { symbol: 'usdc', decimals: 6, ...second },
    });
  // The two spellings differ only in case, so they must be normalised before they are compared.
  expect(match({ address: USDC }, { address: USDC.toLowerCase() })).toBe(true);
  // Symbol and decimals agree here, yet two different contracts settle it.
  expect(match({ address: USDC }, { address: WETH })).toBe(false);
  // One address is missing, so symbol and decimals decide, and the case of the symbol doesn't
  // matter.
  expect(match({ address: USDC }, {})).toBe(true);
  // The same symbol with 18 decimals instead of 6 is another token.
  expect(match({ address: USDC }, { decimals: 18 })).toBe(false);
});

it('joins the rewards of one token', () => {
  const token = { symbol: 'WETH', decimals: 18 };
  // The first and the third reward are the same contract in two spellings, with another token
  // between them. Their sum, 1 + 0.1, must come out in the first place. The bigints become
  // strings, the form in which the amounts are handed over.
  const rewards = [
    { claimable: 10n ** 18n, token: { ...token, address: WETH } },
    { claimable: 5n, token: { symbol: 'USDC', decimals: 6, address: USDC } },
    { claimable: 10n ** 17n, token: { ...token, address: WETH.toLowerCase() } },
  ].map((reward) => ({ ...reward, claimable: String(reward.claimable) }));
  expect(
    buildYieldClaimRewardTokens('eth', rewards).map(({ claimableAmount }) => claimableAmount),
  ).toEqual(['1.1', '0.000005']);
});

it('finds what an account holds in a vault, and never calls shares worthless for want of a price', () => {
  const [token, outputToken] = [
    { address: USDC, symbol: 'USDC', decimals: 6 },
    { address: SHARES, symbol: 'VLT', decimals: 6 },
  ];
  // Without a price the state is undefined, as for a vault whose rate is not known.
  const vault = (price?: number) =>
    ({
      ...{ id: 'v', network: 'ethereum', token, outputToken },
      state: price && {
        pricePerShareState: { price, shareToken: outputToken, quoteToken: token },
      },
    }) as YieldOpportunity;
  const account = (tokens: object[]) => createAccount('eth', { tokens });
  const holder = account([{ contract: SHARES, balance: '500' }]);
  const amounts = (one: Account, price?: number) =>
    getYieldPositionItems([one], ['eth'], [vault(price)]).map((item) => item.depositedAmount);
  // 500 shares at 1.03 are 515 of the asset.
  expect(amounts(holder, 1.03)).toEqual(['515']);
  // The position stays in the list with an unknown amount, because null can be told apart from a
  // real zero.
  expect(amounts(holder)).toEqual([null]);
  // Without any shares there is no position, even though the price is known.
  expect(amounts(account([]), 1.03)).toEqual([]);
});
