// A user who puts coins to work: stakes them, lends them to a vault, and claims what they earn.
import type { StakeType } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { failureOf, type User } from './user';
import type { World } from './world';

const VAULT = {
  token: {
    contractAddress: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
    symbol: 'USDC',
    decimals: 6,
  },
  receiptToken: {
    contractAddress: '0xBEEF01735c132Ada46AA9aA4c54623cAA92A64CB',
    symbol: 'shares',
    decimals: 18,
  },
};

type Call = ReturnType<World['app']['buildVaultCall']>;
type Wish = Parameters<World['app']['buildVaultCall']>[0];

export function createEarner(getWorld: () => World, user: User) {
  const { readFees, order, vary, want } = user;

  async function prepareCall(purpose: string, build: () => Call | Promise<Call>) {
    const { app, account: find } = getWorld();
    const account = find('eth');
    await readFees(account.symbol);
    const call = await build();
    const composing = app.composeVaultCallThunk({ accountKey: account.key, call });
    const composed = await app.dispatch(composing).unwrap();
    return order({ account, ...composed, details: { flow: 'vault', purpose } });
  }

  const prepareStep = (step: Wish['step'], amount: string) => () =>
    prepareCall(step, () => {
      const { app, account } = getWorld();
      const { descriptor: owner, symbol: networkSymbol } = account('eth');
      return app.buildVaultCall({ step, amount, owner, networkSymbol, vault: VAULT });
    });

  /** The form opens once the vault has paid: until then there are more shares than can be taken. */
  const checkPaid = () => {
    const { app, account } = getWorld();
    const { receiptToken } = VAULT;
    const isPayingOut = app
      .selectPendingPayments(app.getState(), account('eth').key)
      .some(({ details }) => details.vout[0]?.addresses?.includes(receiptToken.contractAddress));
    if (isPayingOut) throw new Error('the vault still pays');
  };

  const prepareWithdrawal = (amount: string) => async () => {
    checkPaid();
    return prepareStep('withdraw', amount)();
  };

  /** To the last share, which are worth more with each block. */
  const prepareLeaving = async () => {
    checkPaid();
    const { app, account } = getWorld();
    const { shares } = await app.readForWithdrawal(account('eth'), VAULT);
    if (!Number(shares)) throw new Error('there is nothing in the vault');
    return prepareStep('redeem', shares)();
  };

  const prepareRewards = () =>
    prepareCall('claim', async () => {
      const { app, account, readRewards } = getWorld();
      const owed = await app.findClaimableRewards(account('eth'), await readRewards());
      if (!owed.length) throw new Error('there are no rewards');
      return app.buildClaimCall(account('eth'), owed);
    });

  const prepareStake =
    (symbol: 'eth' | 'sol', stakeType: StakeType, amount: string) => async () => {
      const { app, account: find } = getWorld();
      await readFees(symbol);
      const selectedAccount = find(symbol);
      const accountKey = selectedAccount.key;
      const { levels, formState: transactionFormValues } = await app
        .dispatch(app.composeStakingThunk({ accountKey, stakeType, amount }))
        .unwrap();
      const { normal: precomposedTransaction } = levels;
      if (precomposedTransaction?.type !== 'final')
        throw new Error(JSON.stringify(precomposedTransaction));
      const details = { flow: 'stake', purpose: stakeType } as const;
      const enhanced = { selectedAccount, precomposedTransaction, transactionFormValues, details };
      const signStake =
        symbol === 'eth'
          ? app.signEthereumStakingTransactionThunk
          : app.signSolanaStakingTransactionThunk;
      const pushed = { accountKey, stakeType, isMevProtectionFeatureEnabled: true };
      return {
        sign: async () => {
          const transaction = await app
            .dispatch(app.enhancePrecomposedTransactionThunk(enhanced))
            .unwrap();
          const isFree = await app
            .dispatch(app.checkEarlierPaymentsThunk({ account: selectedAccount, transaction }))
            .unwrap();
          if (!isFree) return { errorCode: 'Method_Cancel' as const };
          return failureOf(await app.dispatch(signStake({ accountKey, stakeType })));
        },
        send: async () => failureOf(await app.dispatch(app.pushStakeTransactionThunk(pushed))),
      };
    };

  return {
    async stake(symbol: NetworkSymbol) {
      if (symbol !== 'eth' && symbol !== 'sol') return;
      const stakeType = user.getRandom().pick(['stake', 'stake', 'unstake', 'claim'] as const);
      const amount = vary(symbol === 'eth' ? 0.1 : 1.1);
      await want(symbol, `${stakeType} ${amount}`, [], prepareStake(symbol, stakeType, amount));
    },
    async lend(symbol: NetworkSymbol) {
      if (symbol !== 'eth') return;
      const steps = [
        'approve',
        'deposit',
        'withdraw',
        'redeem',
        'wrap',
        'unwrap',
        'claim',
      ] as const;
      const step = user.getRandom().pick(steps);
      const amount = vary(step.includes('wrap') ? 0.02 : 3);
      if (step === 'redeem') await want(symbol, 'leave the vault', [], prepareLeaving);
      else if (step === 'claim') await want(symbol, 'claim rewards', [], prepareRewards);
      else if (step === 'withdraw')
        await want(symbol, `${step} ${amount}`, [], prepareWithdrawal(amount));
      else await want(symbol, `${step} ${amount}`, [], prepareStep(step, amount));
    },
  };
}
export type Earner = ReturnType<typeof createEarner>;
